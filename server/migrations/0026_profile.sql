ALTER TABLE "profiles" DROP COLUMN "farm_name";--> statement-breakpoint
ALTER TABLE "profiles" DROP COLUMN "contact";--> statement-breakpoint
ALTER TABLE "profiles" DROP COLUMN "weixin";--> statement-breakpoint
ALTER TABLE "profiles" DROP COLUMN "bank_number";