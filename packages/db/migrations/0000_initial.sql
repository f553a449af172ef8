CREATE TABLE `academy_attempt` (
	`id` text PRIMARY KEY NOT NULL,
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`lesson_ordinal` integer NOT NULL,
	`screen_ordinal` integer NOT NULL,
	`typing_session_id` text,
	`wpm_net` real NOT NULL,
	`wpm_gross` real NOT NULL,
	`accuracy` real NOT NULL,
	`consistency` real,
	`duration_ms` real NOT NULL,
	`total_keystrokes` integer NOT NULL,
	`correct_keystrokes` integer NOT NULL,
	`uncorrected_errors` integer NOT NULL,
	`passed` integer NOT NULL,
	`verdict` text NOT NULL,
	`keyboard_layout` text NOT NULL,
	`key_readings` text DEFAULT '[]' NOT NULL,
	`attempted_at` integer NOT NULL,
	`graded_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `academy_attempt_user_lesson_idx` ON `academy_attempt` (`user_id`,`context_id`,`lesson_ordinal`,`graded_at`);--> statement-breakpoint
CREATE TABLE `academy_chapter_progress` (
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`chapter_id` text NOT NULL,
	`completed_at` integer,
	`quiz_correct` integer,
	`quiz_total` integer,
	`resume_step` integer,
	`updated_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	PRIMARY KEY(`user_id`, `context_id`, `chapter_id`),
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE TABLE `academy_lesson_progress` (
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`lesson_ordinal` integer NOT NULL,
	`passed_screens` text DEFAULT '[]' NOT NULL,
	`attempt_count` integer DEFAULT 0 NOT NULL,
	`best_wpm_net` real,
	`best_accuracy` real,
	`first_passed_at` integer,
	`last_attempt_at` integer,
	`theory_completed_at` integer,
	`quiz_correct` integer,
	`quiz_total` integer,
	`resume_step` integer,
	`updated_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	PRIMARY KEY(`user_id`, `context_id`, `lesson_ordinal`),
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE TABLE `account` (
	`id` text PRIMARY KEY NOT NULL,
	`account_id` text NOT NULL,
	`provider_id` text NOT NULL,
	`user_id` text NOT NULL,
	`access_token` text,
	`refresh_token` text,
	`id_token` text,
	`access_token_expires_at` integer,
	`refresh_token_expires_at` integer,
	`scope` text,
	`password` text,
	`created_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	`updated_at` integer NOT NULL,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `account_userId_idx` ON `account` (`user_id`);--> statement-breakpoint
CREATE TABLE `invitation` (
	`id` text PRIMARY KEY NOT NULL,
	`organization_id` text NOT NULL,
	`email` text NOT NULL,
	`role` text,
	`status` text DEFAULT 'pending' NOT NULL,
	`expires_at` integer NOT NULL,
	`created_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	`inviter_id` text NOT NULL,
	FOREIGN KEY (`organization_id`) REFERENCES `organization`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`inviter_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `invitation_organizationId_idx` ON `invitation` (`organization_id`);--> statement-breakpoint
CREATE INDEX `invitation_email_idx` ON `invitation` (`email`);--> statement-breakpoint
CREATE TABLE `member` (
	`id` text PRIMARY KEY NOT NULL,
	`organization_id` text NOT NULL,
	`user_id` text NOT NULL,
	`role` text DEFAULT 'member' NOT NULL,
	`created_at` integer NOT NULL,
	FOREIGN KEY (`organization_id`) REFERENCES `organization`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `member_organizationId_idx` ON `member` (`organization_id`);--> statement-breakpoint
CREATE INDEX `member_userId_idx` ON `member` (`user_id`);--> statement-breakpoint
CREATE TABLE `organization` (
	`id` text PRIMARY KEY NOT NULL,
	`name` text NOT NULL,
	`slug` text NOT NULL,
	`logo` text,
	`created_at` integer NOT NULL,
	`metadata` text
);
--> statement-breakpoint
CREATE UNIQUE INDEX `organization_slug_unique` ON `organization` (`slug`);--> statement-breakpoint
CREATE UNIQUE INDEX `organization_slug_uidx` ON `organization` (`slug`);--> statement-breakpoint
CREATE TABLE `session` (
	`id` text PRIMARY KEY NOT NULL,
	`expires_at` integer NOT NULL,
	`token` text NOT NULL,
	`created_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	`updated_at` integer NOT NULL,
	`ip_address` text,
	`user_agent` text,
	`user_id` text NOT NULL,
	`active_organization_id` text,
	`impersonated_by` text,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE UNIQUE INDEX `session_token_unique` ON `session` (`token`);--> statement-breakpoint
CREATE INDEX `session_userId_idx` ON `session` (`user_id`);--> statement-breakpoint
CREATE TABLE `user` (
	`id` text PRIMARY KEY NOT NULL,
	`name` text NOT NULL,
	`email` text NOT NULL,
	`email_verified` integer DEFAULT false NOT NULL,
	`image` text,
	`created_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	`updated_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	`role` text,
	`banned` integer DEFAULT false,
	`ban_reason` text,
	`ban_expires` integer
);
--> statement-breakpoint
CREATE UNIQUE INDEX `user_email_unique` ON `user` (`email`);--> statement-breakpoint
CREATE TABLE `user_preference` (
	`user_id` text NOT NULL,
	`key` text NOT NULL,
	`value` text NOT NULL,
	`updated_at` integer DEFAULT (unixepoch()) NOT NULL,
	PRIMARY KEY(`user_id`, `key`),
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE TABLE `verification` (
	`id` text PRIMARY KEY NOT NULL,
	`identifier` text NOT NULL,
	`value` text NOT NULL,
	`expires_at` integer NOT NULL,
	`created_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	`updated_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL
);
--> statement-breakpoint
CREATE INDEX `verification_identifier_idx` ON `verification` (`identifier`);--> statement-breakpoint
CREATE TABLE `ad` (
	`id` text PRIMARY KEY NOT NULL,
	`kind` text NOT NULL,
	`status` text DEFAULT 'draft' NOT NULL,
	`badge_label` text,
	`title` text NOT NULL,
	`subtitle` text,
	`message` text NOT NULL,
	`cta_label` text NOT NULL,
	`cta_url` text NOT NULL,
	`created_by` text,
	`updated_by` text,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	`updated_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`created_by`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE set null,
	FOREIGN KEY (`updated_by`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE set null
);
--> statement-breakpoint
CREATE INDEX `ad_status_idx` ON `ad` (`status`);--> statement-breakpoint
CREATE TABLE `ad_asset` (
	`id` text PRIMARY KEY NOT NULL,
	`ad_id` text NOT NULL,
	`variant` text NOT NULL,
	`creative_set` integer DEFAULT 1 NOT NULL,
	`object_key` text NOT NULL,
	`hash` text NOT NULL,
	`mime_type` text NOT NULL,
	`width` integer NOT NULL,
	`height` integer NOT NULL,
	`size_bytes` integer NOT NULL,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`ad_id`) REFERENCES `ad`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE UNIQUE INDEX `ad_asset_ad_variant_idx` ON `ad_asset` (`ad_id`,`creative_set`,`variant`);--> statement-breakpoint
CREATE TABLE `ad_placement` (
	`id` text PRIMARY KEY NOT NULL,
	`ad_id` text NOT NULL,
	`placement` text NOT NULL,
	`layout` text NOT NULL,
	`creative_set` integer DEFAULT 1 NOT NULL,
	FOREIGN KEY (`ad_id`) REFERENCES `ad`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `ad_placement_ad_idx` ON `ad_placement` (`ad_id`);--> statement-breakpoint
CREATE UNIQUE INDEX `ad_placement_ad_placement_idx` ON `ad_placement` (`ad_id`,`placement`);--> statement-breakpoint
CREATE TABLE `ad_slot` (
	`id` text PRIMARY KEY NOT NULL,
	`ad_id` text NOT NULL,
	`start_day` text NOT NULL,
	`end_day` text NOT NULL,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`ad_id`) REFERENCES `ad`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `ad_slot_range_idx` ON `ad_slot` (`start_day`,`end_day`);--> statement-breakpoint
CREATE INDEX `ad_slot_ad_idx` ON `ad_slot` (`ad_id`);--> statement-breakpoint
CREATE TABLE `badge_award` (
	`id` text PRIMARY KEY NOT NULL,
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`badge_id` text NOT NULL,
	`context` text,
	`earned_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `badge_award_user_idx` ON `badge_award` (`user_id`,`context_id`);--> statement-breakpoint
CREATE UNIQUE INDEX `badge_award_user_badge_unique` ON `badge_award` (`user_id`,`context_id`,`badge_id`);--> statement-breakpoint
CREATE TABLE `badge_counter` (
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`metric` text NOT NULL,
	`value` integer DEFAULT 0 NOT NULL,
	PRIMARY KEY(`user_id`, `context_id`, `metric`),
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE TABLE `user_badge_stats` (
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`stats` text NOT NULL,
	`computed_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	PRIMARY KEY(`user_id`, `context_id`),
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE TABLE `competition` (
	`id` text PRIMARY KEY NOT NULL,
	`type` text NOT NULL,
	`title` text NOT NULL,
	`text_group_id` text NOT NULL,
	`starts_at` integer NOT NULL,
	`ends_at` integer NOT NULL,
	`status` text DEFAULT 'scheduled' NOT NULL,
	`created_by` text,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`created_by`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE set null
);
--> statement-breakpoint
CREATE INDEX `competition_status_ends_idx` ON `competition` (`status`,`ends_at`);--> statement-breakpoint
CREATE INDEX `competition_text_group_idx` ON `competition` (`text_group_id`,`ends_at`);--> statement-breakpoint
CREATE TABLE `competition_attempt` (
	`id` text PRIMARY KEY NOT NULL,
	`competition_id` text NOT NULL,
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`language` text NOT NULL,
	`text_id` text NOT NULL,
	`session_id` text NOT NULL,
	`wpm` integer NOT NULL,
	`accuracy` real NOT NULL,
	`difficulty_multiplier` real NOT NULL,
	`score` real NOT NULL,
	`submitted_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`competition_id`) REFERENCES `competition`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`language`) REFERENCES `language`(`code`) ON UPDATE no action ON DELETE no action,
	FOREIGN KEY (`text_id`) REFERENCES `text_variant`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `competition_attempt_board_idx` ON `competition_attempt` (`competition_id`,`language`,`score`);--> statement-breakpoint
CREATE INDEX `competition_attempt_overall_idx` ON `competition_attempt` (`language`,`score`);--> statement-breakpoint
CREATE INDEX `competition_attempt_user_idx` ON `competition_attempt` (`competition_id`,`user_id`,`context_id`);--> statement-breakpoint
CREATE TABLE `competition_weekly_config` (
	`id` text PRIMARY KEY NOT NULL,
	`text_source` text DEFAULT 'random_from_library' NOT NULL,
	`level` text,
	`category` text,
	`custom_text_group_id` text,
	`updated_by` text,
	`updated_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`updated_by`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE set null
);
--> statement-breakpoint
CREATE TABLE `feature_flag` (
	`id` text PRIMARY KEY NOT NULL,
	`key` text NOT NULL,
	`override_value` text,
	`staff_override_value` text,
	`status` text DEFAULT 'active' NOT NULL,
	`archived_at` integer,
	`updated_by` text,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	`updated_at` integer DEFAULT (unixepoch()) NOT NULL
);
--> statement-breakpoint
CREATE UNIQUE INDEX `feature_flag_key_unique` ON `feature_flag` (`key`);--> statement-breakpoint
CREATE INDEX `feature_flag_status_key_idx` ON `feature_flag` (`status`,`key`);--> statement-breakpoint
CREATE TABLE `game` (
	`id` text PRIMARY KEY NOT NULL,
	`title` text NOT NULL,
	`version` text NOT NULL,
	`bundle_key` text NOT NULL,
	`content_hash` text NOT NULL,
	`size_bytes` integer NOT NULL,
	`slug` text,
	`description` text,
	`sdk_version` text DEFAULT '0' NOT NULL,
	`thumbnail_key` text,
	`thumbnail_hash` text,
	`thumbnail_mime` text,
	`thumbnail_width` integer,
	`thumbnail_height` integer,
	`thumbnail_size_bytes` integer,
	`updated_at` integer DEFAULT (unixepoch()) NOT NULL,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL
);
--> statement-breakpoint
CREATE TABLE `game_save` (
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`game_id` text NOT NULL,
	`data` text NOT NULL,
	`updated_at` integer DEFAULT (unixepoch()) NOT NULL,
	PRIMARY KEY(`user_id`, `context_id`, `game_id`),
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`game_id`) REFERENCES `game`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE TABLE `game_score` (
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`game_id` text NOT NULL,
	`score` real NOT NULL,
	`wpm` real,
	`accuracy` real,
	`session_id` text,
	`achieved_at` integer DEFAULT (unixepoch()) NOT NULL,
	PRIMARY KEY(`user_id`, `context_id`, `game_id`),
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`game_id`) REFERENCES `game`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `game_score_game_score_idx` ON `game_score` (`game_id`,`score`);--> statement-breakpoint
CREATE TABLE `league` (
	`id` text PRIMARY KEY NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`name` text NOT NULL,
	`description` text,
	`ranking_metric` text DEFAULT 'placement_points' NOT NULL,
	`created_by` text NOT NULL,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`created_by`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE TABLE `league_member` (
	`id` text PRIMARY KEY NOT NULL,
	`league_id` text NOT NULL,
	`user_id` text NOT NULL,
	`role` text DEFAULT 'member' NOT NULL,
	`joined_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`league_id`) REFERENCES `league`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `league_member_user_idx` ON `league_member` (`user_id`);--> statement-breakpoint
CREATE UNIQUE INDEX `league_member_unique` ON `league_member` (`league_id`,`user_id`);--> statement-breakpoint
CREATE TABLE `language` (
	`id` text PRIMARY KEY NOT NULL,
	`code` text NOT NULL,
	`name` text NOT NULL,
	`active` integer DEFAULT true NOT NULL,
	`sort_order` integer DEFAULT 0 NOT NULL,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	`updated_at` integer DEFAULT (unixepoch()) NOT NULL
);
--> statement-breakpoint
CREATE UNIQUE INDEX `language_code_unique` ON `language` (`code`);--> statement-breakpoint
CREATE INDEX `language_active_sort_idx` ON `language` (`active`,`sort_order`);--> statement-breakpoint
CREATE TABLE `library_category` (
	`id` text PRIMARY KEY NOT NULL,
	`name` text NOT NULL,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	`updated_at` integer DEFAULT (unixepoch()) NOT NULL
);
--> statement-breakpoint
CREATE TABLE `library_recent` (
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`group_id` text NOT NULL,
	`language` text NOT NULL,
	`opened_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	PRIMARY KEY(`user_id`, `context_id`, `group_id`, `language`),
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `library_recent_user_opened_idx` ON `library_recent` (`user_id`,`context_id`,`opened_at`);--> statement-breakpoint
CREATE TABLE `text_group` (
	`id` text PRIMARY KEY NOT NULL,
	`name` text NOT NULL,
	`level` text NOT NULL,
	`category` text NOT NULL,
	`status` text DEFAULT 'draft' NOT NULL,
	`weekly_queue_position` integer,
	`created_by` text NOT NULL,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	`updated_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`created_by`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `text_group_status_idx` ON `text_group` (`status`);--> statement-breakpoint
CREATE INDEX `text_group_level_category_idx` ON `text_group` (`level`,`category`);--> statement-breakpoint
CREATE UNIQUE INDEX `text_group_weekly_queue_idx` ON `text_group` (`weekly_queue_position`) WHERE weekly_queue_position IS NOT NULL;--> statement-breakpoint
CREATE TABLE `text_variant` (
	`id` text PRIMARY KEY NOT NULL,
	`group_id` text NOT NULL,
	`language` text NOT NULL,
	`body` text NOT NULL,
	`word_count` integer NOT NULL,
	`difficulty_multiplier` real DEFAULT 1 NOT NULL,
	`source` text DEFAULT 'manual' NOT NULL,
	`created_by` text NOT NULL,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	`updated_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`language`) REFERENCES `language`(`code`) ON UPDATE no action ON DELETE no action,
	FOREIGN KEY (`created_by`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `text_variant_group_idx` ON `text_variant` (`group_id`);--> statement-breakpoint
CREATE UNIQUE INDEX `text_variant_group_language_idx` ON `text_variant` (`group_id`,`language`);--> statement-breakpoint
CREATE TABLE `notification` (
	`id` text PRIMARY KEY NOT NULL,
	`kind` text NOT NULL,
	`level` text NOT NULL,
	`title` text NOT NULL,
	`body` text,
	`data` text,
	`audience` text NOT NULL,
	`audience_kind` text,
	`created_by` text,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`created_by`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE set null
);
--> statement-breakpoint
CREATE INDEX `notification_kind_created_idx` ON `notification` (`kind`,`created_at`);--> statement-breakpoint
CREATE INDEX `notification_audience_kind_created_idx` ON `notification` (`audience_kind`,`created_at`);--> statement-breakpoint
CREATE TABLE `notification_recipient` (
	`notification_id` text NOT NULL,
	`user_id` text NOT NULL,
	`read_at` integer,
	PRIMARY KEY(`notification_id`, `user_id`),
	FOREIGN KEY (`notification_id`) REFERENCES `notification`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `notification_recipient_user_read_idx` ON `notification_recipient` (`user_id`,`read_at`);--> statement-breakpoint
CREATE TABLE `throwdown` (
	`id` text PRIMARY KEY NOT NULL,
	`creator_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`title` text DEFAULT '' NOT NULL,
	`league_id` text,
	`source_text_group_id` text,
	`join_code` text NOT NULL,
	`text_body` text NOT NULL,
	`word_count` integer NOT NULL,
	`language` text NOT NULL,
	`text_source` text NOT NULL,
	`max_players` integer DEFAULT 4 NOT NULL,
	`attempts` integer DEFAULT 1 NOT NULL,
	`is_public` integer DEFAULT false NOT NULL,
	`status` text DEFAULT 'waiting' NOT NULL,
	`start_behaviour` text DEFAULT 'manual' NOT NULL,
	`scheduled_start_at` integer,
	`start_policy` text,
	`mode` text DEFAULT 'wait_for_all' NOT NULL,
	`round_duration_ms` integer,
	`reminder_sent_at` integer,
	`started_at` integer,
	`completed_at` integer,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`creator_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`source_text_group_id`) REFERENCES `text_group`(`id`) ON UPDATE no action ON DELETE set null,
	FOREIGN KEY (`language`) REFERENCES `language`(`code`) ON UPDATE no action ON DELETE no action
);
--> statement-breakpoint
CREATE INDEX `throwdown_status_scheduled_idx` ON `throwdown` (`status`,`scheduled_start_at`);--> statement-breakpoint
CREATE INDEX `throwdown_creator_idx` ON `throwdown` (`creator_id`);--> statement-breakpoint
CREATE UNIQUE INDEX `throwdown_join_code_idx` ON `throwdown` (`join_code`);--> statement-breakpoint
CREATE TABLE `throwdown_invite` (
	`id` text PRIMARY KEY NOT NULL,
	`throwdown_id` text NOT NULL,
	`email` text NOT NULL,
	`invited_user_id` text,
	`token` text NOT NULL,
	`status` text DEFAULT 'pending' NOT NULL,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	`responded_at` integer,
	FOREIGN KEY (`throwdown_id`) REFERENCES `throwdown`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `throwdown_invite_throwdown_idx` ON `throwdown_invite` (`throwdown_id`);--> statement-breakpoint
CREATE UNIQUE INDEX `throwdown_invite_token_idx` ON `throwdown_invite` (`token`);--> statement-breakpoint
CREATE TABLE `throwdown_participant` (
	`id` text PRIMARY KEY NOT NULL,
	`throwdown_id` text NOT NULL,
	`user_id` text NOT NULL,
	`display_name` text NOT NULL,
	`wpm` integer,
	`accuracy` real,
	`finish_rank` integer,
	`started_at` integer,
	`finished_at` integer,
	`joined_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`throwdown_id`) REFERENCES `throwdown`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE UNIQUE INDEX `throwdown_participant_unique` ON `throwdown_participant` (`throwdown_id`,`user_id`);--> statement-breakpoint
CREATE TABLE `help_video` (
	`id` text PRIMARY KEY NOT NULL,
	`status` text DEFAULT 'draft' NOT NULL,
	`title` text NOT NULL,
	`description` text DEFAULT '' NOT NULL,
	`url` text NOT NULL,
	`provider` text DEFAULT 'other' NOT NULL,
	`duration_seconds` integer,
	`category` text,
	`related_doc_slug` text,
	`sort_order` integer DEFAULT 0 NOT NULL,
	`thumb_object_key` text,
	`thumb_hash` text,
	`thumb_mime_type` text,
	`thumb_width` integer,
	`thumb_height` integer,
	`thumb_size_bytes` integer,
	`created_by` text,
	`updated_by` text,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	`updated_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`created_by`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE set null,
	FOREIGN KEY (`updated_by`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE set null
);
--> statement-breakpoint
CREATE INDEX `help_video_status_sort_idx` ON `help_video` (`status`,`sort_order`);--> statement-breakpoint
CREATE TABLE `resource` (
	`id` text PRIMARY KEY NOT NULL,
	`title` text NOT NULL,
	`description` text DEFAULT '' NOT NULL,
	`file_name` text,
	`object_key` text,
	`content_hash` text,
	`mime_type` text,
	`size_bytes` integer,
	`created_by` text,
	`updated_at` integer DEFAULT (unixepoch()) NOT NULL,
	`created_at` integer DEFAULT (unixepoch()) NOT NULL,
	FOREIGN KEY (`created_by`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE set null
);
--> statement-breakpoint
CREATE TABLE `roadmap` (
	`id` text PRIMARY KEY NOT NULL,
	`roadmap_session_id` text NOT NULL,
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`status` text DEFAULT 'building' NOT NULL,
	`title` text NOT NULL,
	`overview` text NOT NULL,
	`weeks` text NOT NULL,
	`targets` text NOT NULL,
	`language` text NOT NULL,
	`keyboard_layout` text NOT NULL,
	`created_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	`completed_at` integer,
	`archived_at` integer,
	FOREIGN KEY (`roadmap_session_id`) REFERENCES `roadmap_session`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`language`) REFERENCES `language`(`code`) ON UPDATE no action ON DELETE no action
);
--> statement-breakpoint
CREATE INDEX `roadmap_user_created_idx` ON `roadmap` (`user_id`,`context_id`,`created_at`);--> statement-breakpoint
CREATE UNIQUE INDEX `roadmap_roadmap_session_unique` ON `roadmap` (`roadmap_session_id`);--> statement-breakpoint
CREATE TABLE `roadmap_attempt` (
	`id` text PRIMARY KEY NOT NULL,
	`roadmap_session_id` text NOT NULL,
	`ordinal` integer NOT NULL,
	`passage` text NOT NULL,
	`passage_skills` text NOT NULL,
	`typing_session_id` text,
	`metrics` text,
	`skill_stats` text,
	`analysis` text,
	`analysis_status` text DEFAULT 'pending' NOT NULL,
	`submitted_at` integer,
	`created_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	FOREIGN KEY (`roadmap_session_id`) REFERENCES `roadmap_session`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`typing_session_id`) REFERENCES `typing_session`(`session_id`) ON UPDATE no action ON DELETE no action
);
--> statement-breakpoint
CREATE UNIQUE INDEX `roadmap_attempt_session_ordinal_unique` ON `roadmap_attempt` (`roadmap_session_id`,`ordinal`);--> statement-breakpoint
CREATE TABLE `roadmap_drill` (
	`id` text PRIMARY KEY NOT NULL,
	`roadmap_id` text NOT NULL,
	`week` integer NOT NULL,
	`day` integer NOT NULL,
	`title` text NOT NULL,
	`skills` text NOT NULL,
	`minutes` integer NOT NULL,
	`instructions` text NOT NULL,
	`passage` text,
	`passage_status` text DEFAULT 'pending' NOT NULL,
	`completed_at` integer,
	`typing_session_id` text,
	`pass_wpm` real,
	`pass_accuracy` real,
	`attempt_count` integer DEFAULT 0 NOT NULL,
	`best_wpm_net` real,
	`best_accuracy` real,
	`last_attempt_at` integer,
	FOREIGN KEY (`roadmap_id`) REFERENCES `roadmap`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`typing_session_id`) REFERENCES `typing_session`(`session_id`) ON UPDATE no action ON DELETE no action
);
--> statement-breakpoint
CREATE INDEX `roadmap_drill_roadmap_idx` ON `roadmap_drill` (`roadmap_id`);--> statement-breakpoint
CREATE UNIQUE INDEX `roadmap_drill_week_day_unique` ON `roadmap_drill` (`roadmap_id`,`week`,`day`);--> statement-breakpoint
CREATE TABLE `roadmap_session` (
	`id` text PRIMARY KEY NOT NULL,
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`status` text DEFAULT 'assessing' NOT NULL,
	`profile` text NOT NULL,
	`language` text NOT NULL,
	`keyboard_layout` text NOT NULL,
	`attempt_count` integer DEFAULT 0 NOT NULL,
	`created_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	`updated_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`language`) REFERENCES `language`(`code`) ON UPDATE no action ON DELETE no action
);
--> statement-breakpoint
CREATE INDEX `roadmap_session_user_created_idx` ON `roadmap_session` (`user_id`,`context_id`,`created_at`);--> statement-breakpoint
CREATE TABLE `session_ai_review` (
	`session_id` text PRIMARY KEY NOT NULL,
	`user_id` text NOT NULL,
	`status` text DEFAULT 'pending' NOT NULL,
	`review` text,
	`model` text,
	`attempts` integer DEFAULT 1 NOT NULL,
	`requested_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	`generated_at` integer,
	FOREIGN KEY (`session_id`) REFERENCES `typing_session`(`session_id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE INDEX `session_ai_review_user_requested_idx` ON `session_ai_review` (`user_id`,`requested_at`);--> statement-breakpoint
CREATE TABLE `session_analysis` (
	`session_id` text PRIMARY KEY NOT NULL,
	`user_id` text NOT NULL,
	`source_text` text NOT NULL,
	`analysis` text NOT NULL,
	FOREIGN KEY (`session_id`) REFERENCES `typing_session`(`session_id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE TABLE `session_rollup_applied` (
	`session_id` text PRIMARY KEY NOT NULL,
	`applied_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL
);
--> statement-breakpoint
CREATE TABLE `typing_session` (
	`session_id` text PRIMARY KEY NOT NULL,
	`user_id` text NOT NULL,
	`organization_id` text,
	`schema_version` integer DEFAULT 1 NOT NULL,
	`mode` text NOT NULL,
	`input_policy` text NOT NULL,
	`language` text NOT NULL,
	`keyboard_layout` text,
	`wpm_gross` real NOT NULL,
	`wpm_net` real NOT NULL,
	`accuracy` real NOT NULL,
	`consistency` real,
	`duration_seconds` real NOT NULL,
	`total_keystrokes` integer NOT NULL,
	`correct_keystrokes` integer NOT NULL,
	`error_count` integer NOT NULL,
	`uncorrected_errors` integer NOT NULL,
	`mode_variant` text NOT NULL,
	`text_preview` text NOT NULL,
	`local_day` text,
	`text_ref` text,
	`text_hash` text,
	`game_id` text,
	`drill_type` text,
	`challenge_id` text,
	`is_baseline` integer DEFAULT false NOT NULL,
	`is_certification_attempt` integer DEFAULT false NOT NULL,
	`ai_feedback` text,
	`started_at` integer NOT NULL,
	`ended_at` integer NOT NULL,
	`created_at` integer DEFAULT (cast(unixepoch('subsecond') * 1000 as integer)) NOT NULL,
	`replay_synced_at` integer,
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`language`) REFERENCES `language`(`code`) ON UPDATE no action ON DELETE no action
);
--> statement-breakpoint
CREATE INDEX `typing_session_user_ended_idx` ON `typing_session` (`user_id`,`ended_at`);--> statement-breakpoint
CREATE INDEX `typing_session_user_org_ended_idx` ON `typing_session` (`user_id`,`organization_id`,`ended_at`);--> statement-breakpoint
CREATE INDEX `typing_session_user_variant_wpm_idx` ON `typing_session` (`user_id`,`mode_variant`,`wpm_net`);--> statement-breakpoint
CREATE INDEX `typing_session_user_challenge_idx` ON `typing_session` (`user_id`,`challenge_id`);--> statement-breakpoint
CREATE TABLE `user_daily_stats` (
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`day` text NOT NULL,
	`session_count` integer DEFAULT 0 NOT NULL,
	`total_keystrokes` integer DEFAULT 0 NOT NULL,
	`total_correct` integer DEFAULT 0 NOT NULL,
	`wpm_net_sum` real DEFAULT 0 NOT NULL,
	`best_wpm_net` real DEFAULT 0 NOT NULL,
	`total_seconds` integer DEFAULT 0 NOT NULL,
	PRIMARY KEY(`user_id`, `context_id`, `day`),
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE TABLE `user_key_stats` (
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`unit` text NOT NULL,
	`unit_type` text NOT NULL,
	`attempts` integer DEFAULT 0 NOT NULL,
	`errors` integer DEFAULT 0 NOT NULL,
	`latency_sum_ms` real DEFAULT 0 NOT NULL,
	`latency_count` integer DEFAULT 0 NOT NULL,
	PRIMARY KEY(`user_id`, `context_id`, `unit`, `unit_type`),
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
CREATE TABLE `user_personal_best` (
	`user_id` text NOT NULL,
	`context_id` text DEFAULT 'personal' NOT NULL,
	`mode_variant` text NOT NULL,
	`best_wpm_net` real NOT NULL,
	`best_accuracy` real NOT NULL,
	`session_id` text NOT NULL,
	`achieved_at` integer NOT NULL,
	PRIMARY KEY(`user_id`, `context_id`, `mode_variant`),
	FOREIGN KEY (`user_id`) REFERENCES `user`(`id`) ON UPDATE no action ON DELETE cascade,
	FOREIGN KEY (`session_id`) REFERENCES `typing_session`(`session_id`) ON UPDATE no action ON DELETE no action
);
