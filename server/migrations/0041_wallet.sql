ALTER TABLE "vip_orders" ADD COLUMN "payment_number" text;--> statement-breakpoint
UPDATE "vip_orders" SET "payment_number" = "paid"."number" FROM (
  SELECT DISTINCT ON ("payment_orders"."number") "payment_orders"."number", "vip_orders"."id"
  FROM "payment_orders" JOIN "vip_orders" USING ("user_id", "package_id")
  WHERE "settled_at" IS NOT NULL AND "vip_orders"."created_at" <= "payment_orders"."created_at"
  ORDER BY "payment_orders"."number", "vip_orders"."created_at" DESC, "vip_orders"."id" DESC
) AS "paid" WHERE "vip_orders"."id" = "paid"."id";--> statement-breakpoint
ALTER TABLE "withdrawals" ADD COLUMN "payee" text DEFAULT '' NOT NULL;--> statement-breakpoint
ALTER TABLE "withdrawals" ADD COLUMN "account" text DEFAULT '' NOT NULL;--> statement-breakpoint
ALTER TABLE "vip_orders" ADD CONSTRAINT "vip_orders_payment_number_payment_orders_number_fk" FOREIGN KEY ("payment_number") REFERENCES "public"."payment_orders"("number") ON DELETE no action ON UPDATE no action;--> statement-breakpoint
ALTER TABLE "vip_orders" ADD CONSTRAINT "vip_orders_paymentNumber_unique" UNIQUE("payment_number");