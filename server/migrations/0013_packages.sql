CREATE TABLE "field_package_subscriptions" (
	"station_id" integer NOT NULL,
	"product_id" integer NOT NULL,
	CONSTRAINT "field_package_subscriptions_station_id_product_id_pk" PRIMARY KEY("station_id","product_id")
);
--> statement-breakpoint
ALTER TABLE "field_package_subscriptions" ADD CONSTRAINT "field_package_subscriptions_station_id_field_stations_id_fk" FOREIGN KEY ("station_id") REFERENCES "public"."field_stations"("id") ON DELETE cascade ON UPDATE no action;--> statement-breakpoint
ALTER TABLE "field_package_subscriptions" ADD CONSTRAINT "field_package_subscriptions_product_id_products_id_fk" FOREIGN KEY ("product_id") REFERENCES "public"."products"("id") ON DELETE cascade ON UPDATE no action;
