CREATE TABLE "fertigation_machines" (
	"code" text PRIMARY KEY NOT NULL,
	"greenhouse_id" integer,
	"name" text DEFAULT '' NOT NULL
);
--> statement-breakpoint
ALTER TABLE "fertigation_machines" ADD CONSTRAINT "fertigation_machines_greenhouse_id_greenhouses_id_fk" FOREIGN KEY ("greenhouse_id") REFERENCES "public"."greenhouses"("id") ON DELETE set null ON UPDATE no action;
