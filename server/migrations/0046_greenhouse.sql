CREATE TABLE "relay_stops" (
	"controller" text NOT NULL,
	"actuator" integer NOT NULL,
	"sent_at" timestamp with time zone NOT NULL,
	CONSTRAINT "relay_stops_controller_actuator_pk" PRIMARY KEY("controller","actuator")
);
--> statement-breakpoint
ALTER TABLE "relay_stops" ADD CONSTRAINT "relay_stops_controller_controllers_code_fk" FOREIGN KEY ("controller") REFERENCES "public"."controllers"("code") ON DELETE cascade ON UPDATE no action;