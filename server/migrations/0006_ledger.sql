-- Until now nobody had a code of their own, so those that were kept name nobody.
DELETE FROM "invitations";--> statement-breakpoint
ALTER TABLE "invitations" ADD COLUMN "inviter_id" integer NOT NULL;--> statement-breakpoint
ALTER TABLE "invitations" ADD CONSTRAINT "invitations_inviter_id_users_id_fk" FOREIGN KEY ("inviter_id") REFERENCES "public"."users"("id") ON DELETE cascade ON UPDATE no action;--> statement-breakpoint
CREATE INDEX "invitations_inviter_id_index" ON "invitations" USING btree ("inviter_id");--> statement-breakpoint
ALTER TABLE "invitations" DROP COLUMN "code";
