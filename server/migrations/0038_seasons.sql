ALTER TABLE "stages" ADD COLUMN "year_day" integer;--> statement-breakpoint
ALTER TABLE "standards" ADD COLUMN "season" text DEFAULT '' NOT NULL;