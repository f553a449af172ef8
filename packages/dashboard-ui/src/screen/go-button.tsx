import type { AnalyticsControl } from "@quillfield/analytics";
import { type ScreenId, useUi } from "@quillfield/app-state";
import { Button, Icon } from "@quillfield/design-system";

interface GoButtonProps {
  label: string;
  screen: ScreenId;
  analyticsId: AnalyticsControl;
}

/** Leads from a card of the dashboard to the screen that it is about. */
export function GoButton({ label, screen, analyticsId }: GoButtonProps) {
  const setActiveScreen = useUi((state) => state.setActiveScreen);
  return (
    <Button
      variant="outline"
      size="sm"
      className="self-start"
      analyticsId={analyticsId}
      onClick={() => setActiveScreen(screen)}
    >
      {label}
      <Icon name="next" size="sm" />
    </Button>
  );
}
