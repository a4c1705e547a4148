ALTER TABLE "messages" ADD COLUMN "about" text;--> statement-breakpoint
ALTER TABLE "messages" ADD CONSTRAINT "messages_userId_kind_about_unique" UNIQUE("user_id","kind","about");