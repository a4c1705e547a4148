ALTER TABLE "plantings" ADD COLUMN "planned_by" text DEFAULT '' NOT NULL;--> statement-breakpoint
ALTER TABLE "plantings" ADD COLUMN "goes_on" boolean DEFAULT false NOT NULL;--> statement-breakpoint
ALTER TABLE "standards" ADD COLUMN "version" text DEFAULT '' NOT NULL;--> statement-breakpoint
UPDATE "plantings" SET "plot_name" = "plots"."name", "plot_area" = "plots"."area" FROM "plots" WHERE "plots"."id" = "plot_id" AND "finished_at" IS NULL AND "deleted_at" IS NULL;