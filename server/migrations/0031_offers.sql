CREATE TABLE "offers" (
	"post_id" integer PRIMARY KEY NOT NULL,
	"name" text NOT NULL,
	"cargo_type" text NOT NULL,
	"price" numeric(8, 2) NOT NULL,
	"least_quantity" integer NOT NULL,
	"quantity" integer NOT NULL,
	"ships_from" text NOT NULL,
	"logistics" text NOT NULL,
	"first_day" date NOT NULL,
	"last_day" date NOT NULL,
	"phone" text NOT NULL
);
--> statement-breakpoint
ALTER TABLE "offers" ADD CONSTRAINT "offers_post_id_posts_id_fk" FOREIGN KEY ("post_id") REFERENCES "public"."posts"("id") ON DELETE cascade ON UPDATE no action;