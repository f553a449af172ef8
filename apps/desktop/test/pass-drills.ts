// Files passed drills without end, for a test that kills it. Tells each drill that was filed.
// Argument: the file of the database.
import { openDatabase } from "@quillfield/db";
import { plan, planDrill } from "@quillfield/validators/testing";
import { createRoadmapStore } from "../src/main/roadmap/roadmap-store";

const store = createRoadmapStore(openDatabase(process.argv[2] ?? ""));

while (true) {
  const drills = Array.from({ length: 20 }, () => planDrill());
  store.replaceCurrent("user", "personal", plan(drills));
  for (const { id: drillId } of drills) {
    store.recordDrillAttempt({
      userId: "user",
      contextId: "personal",
      drillId,
      typingSessionId: "run",
      passed: true,
      metrics: { wpmNet: 40, accuracy: 97 },
      now: Date.now(),
    });
    console.log(drillId);
  }
}
