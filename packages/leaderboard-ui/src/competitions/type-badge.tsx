/*
 * Shows the competition's type as a badge; whatever isn't "weekly" reads "Special".
 */
import { Badge } from "@quillfield/design-system";
import type { CompetitionSummary } from "@quillfield/validators/competitions";

export const TypeBadge = ({ type }: Pick<CompetitionSummary, "type">) =>
  type === "weekly" ? <Badge variant="secondary">Weekly</Badge> : <Badge>Special</Badge>;
