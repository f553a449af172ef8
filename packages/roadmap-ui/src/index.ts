export { RoadmapAssessmentOverlay } from "./assessment/assessment-overlay";
export { useRoadmap } from "./assessment/use-roadmap";
export { RoadmapHistoryScreen } from "./history/roadmap-history-screen";
export { DrillPracticeOverlay } from "./practice/drill-practice-overlay";
export { closeDrillPractice } from "./practice/use-drill-practice";
export { RoadmapBackground } from "./roadmap-background";
export { roadmapLinks } from "./roadmap-links";
export { RoadmapScreen } from "./screen/roadmap-screen";
