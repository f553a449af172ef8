// Only the web service's administration uses these records: nothing in this project does.
import { z } from "zod";
import { DayShape } from "../fields";

export const GROWTH_RANGES = ["month", "3m", "6m", "1y", "all"] as const;
export const GrowthRange = z.enum(GROWTH_RANGES);
export type GrowthRange = z.infer<typeof GrowthRange>;

export const Count = z.int().min(0);
export const Day = DayShape;

export const AdminStatsResponse = z.object({
  /** The service's UTC day of the figures: every chart ends here. */
  asOf: Day,
  platform: z.object({
    users: Count,
    usersByRole: z.object({ customers: Count, staff: Count, admins: Count }),
    newUsersThisMonth: Count,
    organizations: Count,
    sessionsToday: Count,
  }),
  queue: z.object({
    draftTextGroups: Count,
    gamesWithoutArt: Count,
    competitionsLive: Count,
    adsLive: Count,
    adsDraft: Count,
  }),
  customerGrowth: z.array(z.object({ day: Day, count: Count })),
  activeCustomers: z.record(GrowthRange, Count),
});
export type AdminStatsResponse = z.infer<typeof AdminStatsResponse>;
