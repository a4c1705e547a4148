ALTER TABLE "articles" ADD COLUMN "name" text;--> statement-breakpoint
UPDATE "articles" SET "name" = coalesce(substring("picture" FROM '^article-(.+)\.jpg$'), "title");--> statement-breakpoint
ALTER TABLE "articles" ALTER COLUMN "name" SET NOT NULL;--> statement-breakpoint
ALTER TABLE "articles" ADD CONSTRAINT "articles_name_unique" UNIQUE("name");
