export {
  EmptyState as ReplayEmpty,
  type EmptyStateProps as ReplayEmptyProps,
} from "@quillfield/design-system";
