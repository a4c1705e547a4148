ALTER TABLE "replies" RENAME COLUMN "correction" TO "latest";--> statement-breakpoint
ALTER TABLE "replies" ADD COLUMN "asked" text;