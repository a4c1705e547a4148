ALTER TABLE "replies" ADD COLUMN "correction" integer DEFAULT 0 NOT NULL;
