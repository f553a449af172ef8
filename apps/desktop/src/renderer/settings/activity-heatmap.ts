export { ActivityHeatmap as default } from "@quillfield/typing-ui";
