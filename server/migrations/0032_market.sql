DROP INDEX "quotes_product_id_index";--> statement-breakpoint
ALTER TABLE "markets" ADD COLUMN "place" text DEFAULT '' NOT NULL;--> statement-breakpoint
ALTER TABLE "markets" ADD COLUMN "thumb" text DEFAULT '' NOT NULL;--> statement-breakpoint
ALTER TABLE "markets" ADD COLUMN "description" text DEFAULT '' NOT NULL;--> statement-breakpoint
ALTER TABLE "markets" ADD COLUMN "longitude" double precision;--> statement-breakpoint
ALTER TABLE "markets" ADD COLUMN "latitude" double precision;--> statement-breakpoint
CREATE INDEX "quotes_product_id_day_index" ON "quotes" USING btree ("product_id","day");