/*
 * Draws an Edit and a Delete button side by side and changes nothing itself. Clicks go to the
 * caller's callbacks and the analytics ids come from the caller too, which lets leagues and races
 * share it.
 */
import type { AnalyticsControl } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";

interface CreatorActionsProps {
  /**
   * Goes to analytics only. The callbacks get no id, so the caller must bind them to this same
   * item.
   */
  id: string;
  /** What the buttons change, for those who can't see where they stand. */
  name: string;
  editId: AnalyticsControl;
  deleteId: AnalyticsControl;
  onEdit: () => void;
  onDelete: () => void;
}

export const CreatorActions = ({
  id,
  name,
  editId,
  deleteId,
  onEdit,
  onDelete,
}: CreatorActionsProps) => (
  <div className="-me-2.5 flex shrink-0 justify-end gap-1">
    <Button
      variant="ghost"
      size="xs"
      aria-label={`Edit ${name}`}
      analyticsId={editId}
      analyticsValue={id}
      onClick={onEdit}
    >
      Edit
    </Button>
    <Button
      variant="ghost"
      size="xs"
      className="text-destructive"
      aria-label={`Delete ${name}`}
      analyticsId={deleteId}
      analyticsValue={id}
      onClick={onDelete}
    >
      Delete
    </Button>
  </div>
);
