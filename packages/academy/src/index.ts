export * from "./course/course-types";
export * from "./theory/book-types";
