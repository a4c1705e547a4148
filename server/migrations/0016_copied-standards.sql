ALTER TABLE "stages" ADD COLUMN "ref_id" integer;--> statement-breakpoint
ALTER TABLE "standards" ADD COLUMN "ref_id" integer;--> statement-breakpoint
ALTER TABLE "stages" ADD CONSTRAINT "stages_ref_id_stages_id_fk" FOREIGN KEY ("ref_id") REFERENCES "public"."stages"("id") ON DELETE set null ON UPDATE no action;--> statement-breakpoint
ALTER TABLE "standards" ADD CONSTRAINT "standards_ref_id_standards_id_fk" FOREIGN KEY ("ref_id") REFERENCES "public"."standards"("id") ON DELETE set null ON UPDATE no action;--> statement-breakpoint
ALTER TABLE "standards" ADD CONSTRAINT "standards_productId_refId_unique" UNIQUE("product_id","ref_id");--> statement-breakpoint
-- What was copied before goes by the names that it still has.
UPDATE "stages" SET "ref_id" = "source"."id" FROM "products", "stages" "source" WHERE "products"."id" = "stages"."product_id" AND "source"."product_id" = "products"."ref_id" AND "source"."name" = "stages"."name";--> statement-breakpoint
UPDATE "standards" SET "ref_id" = "source"."id" FROM "products", "standards" "source" WHERE "products"."id" = "standards"."product_id" AND "source"."product_id" = "products"."ref_id" AND "source"."name" = "standards"."name";
