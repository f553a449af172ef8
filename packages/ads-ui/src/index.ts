export * from "./ad-card";
export * from "./ad-creative";
export * from "./open-cta";
export * from "./sidebar-ad-slot";
export * from "./use-viewable-impression";
