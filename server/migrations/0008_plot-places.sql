ALTER TABLE "plots" ADD COLUMN "address" text DEFAULT '' NOT NULL;--> statement-breakpoint
ALTER TABLE "plots" ADD COLUMN "latitude" double precision;--> statement-breakpoint
ALTER TABLE "plots" ADD COLUMN "longitude" double precision;
