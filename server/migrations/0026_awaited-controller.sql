ALTER TABLE "greenhouses" ADD COLUMN "awaited_controller" text;--> statement-breakpoint
ALTER TABLE "greenhouses" ADD CONSTRAINT "greenhouses_userId_awaitedController_unique" UNIQUE("user_id","awaited_controller");
