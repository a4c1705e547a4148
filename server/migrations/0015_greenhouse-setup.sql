ALTER TABLE "greenhouses" ADD COLUMN "address" text DEFAULT '' NOT NULL;--> statement-breakpoint
ALTER TABLE "greenhouses" ADD COLUMN "longitude" double precision;--> statement-breakpoint
ALTER TABLE "greenhouses" ADD COLUMN "latitude" double precision;
