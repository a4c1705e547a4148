CREATE TABLE "replies" (
	"digest" text PRIMARY KEY NOT NULL,
	"reply" json,
	"session" text,
	"given_at" timestamp with time zone NOT NULL
);
--> statement-breakpoint
ALTER TABLE "replies" ADD CONSTRAINT "replies_session_sessions_digest_fk" FOREIGN KEY ("session") REFERENCES "public"."sessions"("digest") ON DELETE cascade ON UPDATE cascade;--> statement-breakpoint
CREATE INDEX "replies_session_index" ON "replies" USING btree ("session");--> statement-breakpoint
CREATE INDEX "replies_given_at_index" ON "replies" USING btree ("given_at");
