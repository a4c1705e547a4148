ALTER TABLE "trace_messages" DROP COLUMN "place";--> statement-breakpoint
ALTER TABLE "trace_settings" DROP COLUMN "looked_at";
