ALTER TABLE "plantings" ADD COLUMN "request_id" text;--> statement-breakpoint
ALTER TABLE "plantings" ADD CONSTRAINT "plantings_userId_requestId_unique" UNIQUE("user_id","request_id");
