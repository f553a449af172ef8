import { z } from "zod";
import { CompetitionSummary } from "../competitions";
import { ThrowdownFeedEntry } from "../throwdowns";

/** A null section is one that the dashboard shows without its figure. */
export const DashboardSummaryResult = z.object({
  competitions: z.array(CompetitionSummary).nullable(),
  throwdowns: z.array(ThrowdownFeedEntry).nullable(),
  badgeCount: z.number().nullable(),
  gameCount: z.number().nullable(),
  libraryCount: z.number().nullable(),
});
export type DashboardSummaryResult = z.infer<typeof DashboardSummaryResult>;
