export { RoadmapAssessmentOverlay } from "./assessment/assessment-overlay";
export { useRoadmap } from "./assessment/use-roadmap";
export { RoadmapHistoryScreen } from "./history/roadmap-history-screen";
export { planState } from "./plan/plan-state";
export { useRoadmapPlan } from "./plan/use-roadmap-plan";
export { DrillPracticeOverlay } from "./practice/drill-practice-overlay";
export { closeDrillPractice, useDrillPractice } from "./practice/use-drill-practice";
export { roadmapLinks } from "./roadmap-links";
export { RoadmapScreen } from "./screen/roadmap-screen";
