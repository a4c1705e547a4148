ALTER TABLE "cameras" ADD COLUMN "greenhouse_id" integer;--> statement-breakpoint
ALTER TABLE "cameras" ADD COLUMN "stream_address" text;--> statement-breakpoint
ALTER TABLE "cameras" ADD COLUMN "is_watching" boolean DEFAULT true NOT NULL;--> statement-breakpoint
ALTER TABLE "cameras" ADD COLUMN "watched_until" timestamp with time zone;--> statement-breakpoint
ALTER TABLE "cameras" ADD CONSTRAINT "cameras_greenhouse_id_greenhouses_id_fk" FOREIGN KEY ("greenhouse_id") REFERENCES "public"."greenhouses"("id") ON DELETE set null ON UPDATE no action;--> statement-breakpoint
CREATE INDEX "camera_alerts_camera_id_index" ON "camera_alerts" USING btree ("camera_id");--> statement-breakpoint
CREATE INDEX "cameras_user_id_index" ON "cameras" USING btree ("user_id");--> statement-breakpoint
CREATE INDEX "cameras_greenhouse_id_index" ON "cameras" USING btree ("greenhouse_id");
