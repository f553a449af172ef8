import { expect, test } from "vitest";
import { AdminStatsResponse } from ".";

const recent = { month: 1, "3m": 2, "6m": 2, "1y": 3 };
const stats = {
  asOf: "2025-03-03",
  platform: {
    users: 6,
    usersByRole: { customers: 4, staff: 1, admins: 1 },
    newUsersThisMonth: 1,
    organizations: 1,
    sessionsToday: 0,
  },
  queue: { draftTextGroups: 2, gamesWithoutArt: 0, competitionsLive: 1, adsLive: 1, adsDraft: 0 },
  customerGrowth: [{ day: "2025-03-01", count: 1 }],
  activeCustomers: { ...recent, all: 4 },
};

test.each([
  ["every figure", {}, true],
  ["no sign-ups", { customerGrowth: [] }, true],
  ["a day that only looks like one", { asOf: "2024-02-30" }, true],
  ["a day without its zeros", { asOf: "2024-2-3" }, false],
  ["a range missing", { activeCustomers: recent }, false],
  ["an unknown range", { activeCustomers: { ...stats.activeCustomers, week: 1 } }, false],
  ["a count below 0", { queue: { ...stats.queue, adsLive: -1 } }, false],
  ["half a sign-up", { customerGrowth: [{ day: "2025-03-01", count: 0.5 }] }, false],
])("the administration's overview with %s", (_name, changes, isTaken) => {
  expect(AdminStatsResponse.safeParse({ ...stats, ...changes }).success).toBe(isTaken);
});
