-- Stations that were bound earlier warn of both frost and heat, too.
INSERT INTO "field_warning_settings" ("station_id", "reading", "is_below", "limit", "set_at")
SELECT station."id", 'awd', missing."is_below", missing."limit", now()
FROM "field_stations" station
CROSS JOIN (VALUES (true, 0), (false, 35)) AS missing ("is_below", "limit")
WHERE station."user_id" IS NOT NULL AND NOT EXISTS (
  SELECT FROM "field_warning_settings" setting
  WHERE setting."station_id" = station."id" AND setting."reading" = 'awd' AND setting."is_below" = missing."is_below"
);
