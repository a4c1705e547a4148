ALTER TABLE "plantings" DROP CONSTRAINT "plantings_userId_requestId_unique";--> statement-breakpoint
ALTER TABLE "plantings" DROP COLUMN "request_id";