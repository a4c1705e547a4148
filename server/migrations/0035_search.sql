ALTER TABLE "articles" ADD COLUMN "source" text DEFAULT '' NOT NULL;--> statement-breakpoint
CREATE INDEX "offers_search" ON "offers" USING gin (string_to_array(lower("name"), NULL));--> statement-breakpoint
CREATE INDEX "dealers_search" ON "dealers" USING gin (string_to_array(lower(("name" || ' ' || "address" || ' ' || "scope" || ' ' || "legal_person")), NULL));--> statement-breakpoint
CREATE INDEX "posts_search" ON "posts" USING gin (string_to_array(lower((coalesce("crop", '') || ' ' || "text")), NULL));