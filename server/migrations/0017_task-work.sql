ALTER TABLE "farm_tasks" ADD COLUMN "hours" real;--> statement-breakpoint
ALTER TABLE "farm_tasks" ADD COLUMN "cycle" integer;--> statement-breakpoint
ALTER TABLE "farm_tasks" ADD COLUMN "machine" text;
