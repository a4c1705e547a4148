DROP TABLE "promotion_activities" CASCADE;
