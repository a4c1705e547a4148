-- Until now the servers made an index for each reference by themselves, under the reference's name.
DO $$ DECLARE old text; BEGIN
  FOR old IN SELECT indexrelid::regclass FROM pg_index JOIN pg_constraint ON contype = 'f' AND conrelid = indrelid
    AND conname = (SELECT relname FROM pg_class WHERE oid = indexrelid)
  LOOP EXECUTE 'DROP INDEX ' || old; END LOOP;
END $$;--> statement-breakpoint
CREATE INDEX "login_codes_openid_index" ON "login_codes" USING btree ("openid");--> statement-breakpoint
CREATE INDEX "follows_followed_id_index" ON "follows" USING btree ("followed_id");--> statement-breakpoint
CREATE INDEX "post_comments_author_id_index" ON "post_comments" USING btree ("author_id");--> statement-breakpoint
CREATE INDEX "post_likes_user_id_index" ON "post_likes" USING btree ("user_id");--> statement-breakpoint
CREATE INDEX "posts_expert_id_index" ON "posts" USING btree ("expert_id");--> statement-breakpoint
CREATE INDEX "fertigation_machines_greenhouse_id_index" ON "fertigation_machines" USING btree ("greenhouse_id");--> statement-breakpoint
CREATE INDEX "greenhouses_user_id_index" ON "greenhouses" USING btree ("user_id");--> statement-breakpoint
CREATE INDEX "watering_rules_user_id_index" ON "watering_rules" USING btree ("user_id");--> statement-breakpoint
CREATE INDEX "articles_product_id_index" ON "articles" USING btree ("product_id");--> statement-breakpoint
CREATE INDEX "quotes_market_id_index" ON "quotes" USING btree ("market_id");--> statement-breakpoint
CREATE INDEX "quotes_product_id_index" ON "quotes" USING btree ("product_id");--> statement-breakpoint
CREATE INDEX "enterprises_owner_id_index" ON "enterprises" USING btree ("owner_id");--> statement-breakpoint
CREATE INDEX "farm_goods_enterprise_id_index" ON "farm_goods" USING btree ("enterprise_id");--> statement-breakpoint
CREATE INDEX "crop_classes_parent_id_index" ON "crop_classes" USING btree ("parent_id");--> statement-breakpoint
CREATE INDEX "products_class_id_index" ON "products" USING btree ("class_id");--> statement-breakpoint
CREATE INDEX "products_ref_id_index" ON "products" USING btree ("ref_id");--> statement-breakpoint
CREATE INDEX "stages_ref_id_index" ON "stages" USING btree ("ref_id");--> statement-breakpoint
CREATE INDEX "standards_ref_id_index" ON "standards" USING btree ("ref_id");--> statement-breakpoint
CREATE INDEX "field_package_subscriptions_product_id_index" ON "field_package_subscriptions" USING btree ("product_id");--> statement-breakpoint
CREATE INDEX "field_stations_user_id_index" ON "field_stations" USING btree ("user_id");--> statement-breakpoint
CREATE INDEX "vip_orders_package_id_index" ON "vip_orders" USING btree ("package_id");--> statement-breakpoint
CREATE INDEX "vip_orders_user_id_index" ON "vip_orders" USING btree ("user_id");--> statement-breakpoint
CREATE INDEX "withdrawals_user_id_index" ON "withdrawals" USING btree ("user_id");
