export * from "./cards/course-progress-card";
export { foldDashboardStats } from "./data/fold-dashboard-stats";
export { useDashboard } from "./data/use-dashboard";
export { DashboardScreen } from "./screen/dashboard-screen";
export { GoButton } from "./screen/go-button";
export { useMissingText } from "./screen/missing";
