export * from "./help-calls";
export * from "./help-documents";
export * from "./help-videos";
