ALTER TABLE "replies" ADD COLUMN "fields" text;--> statement-breakpoint
ALTER TABLE "replies" ADD COLUMN "added" integer;
