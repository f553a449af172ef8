export * from "./typed-run";
