/** The course without its book and screens: what the main process and the service need of it. */
export * from "./course/course-types";
export * from "./course/curriculum";
export * from "./course/gating-screen";
export * from "./course/lesson-specs";
export * from "./course/validate";
export * from "./grading/grade-attempt";
export * from "./grading/key-readings";
export * from "./progress/course-progress";
export * from "./theory/chapters";
