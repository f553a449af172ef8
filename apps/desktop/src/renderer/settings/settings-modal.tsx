/*
 * Shows the settings dialog, with the navigation on the left and the chosen section on the right.
 * The UI store holds both the open state and the section id, so the two halves share no props for
 * them: a click in the navigation writes the id, and the content pane reads it and picks the
 * component. The one thing passed down is a ref to the current navigation button, which the dialog
 * focuses when it opens.
 */
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { type SettingsSectionId, useUi } from "@quillfield/app-state";
import {
  Button,
  cn,
  Dialog,
  DialogContent,
  DialogTitle,
  FOCUS_RING,
  Icon,
  ThemeSwitcher,
  Tooltip,
  TooltipContent,
  TooltipTrigger,
} from "@quillfield/design-system";
import { type ComponentType, type RefObject, useRef } from "react";
import { SettingsAccounts } from "./settings-accounts";
import { SettingsCaret } from "./settings-caret";
import { SettingsDeveloper } from "./settings-developer";
import { GROUPS, ITEMS } from "./settings-groups";
import { SettingsNotifications } from "./settings-notifications";
import { SettingsPreferences } from "./settings-preferences";
import { SettingsSound } from "./settings-sound";
import { SettingsTyping } from "./settings-typing";

/**
 * The `Record` over `SettingsSectionId` makes the compiler demand an entry for each id, so a new
 * section can't be added without a component. The components are rendered without props and must
 * get their data from stores.
 */
const SECTIONS: Readonly<Record<SettingsSectionId, ComponentType>> = {
  accounts: SettingsAccounts,
  preferences: SettingsPreferences,
  theme: ThemeSwitcher,
  typing: SettingsTyping,
  caret: SettingsCaret,
  sound: SettingsSound,
  notifications: SettingsNotifications,
  developer: SettingsDeveloper,
};

/** All of the user's settings. Mounted once; the UI store opens it. */
export function SettingsModal() {
  const isOpen = useUi((state) => state.settingsOpen);
  // Also serves as the dialog's change handler. The dialog is controlled, so Escape only changes
  // the store, and the dialog disappears because `settingsOpen` turned false.
  const closeSettings = useUi((state) => state.closeSettings);
  // Filled by the navigation and read by the dialog, which puts the initial focus on the section
  // in view instead of on the first button.
  const currentButton = useRef<HTMLButtonElement>(null);
  return (
    <Dialog open={isOpen} onOpenChange={closeSettings}>
      <DialogContent
        analyticsSheet={AnalyticsSheet.Settings}
        showCloseButton={false}
        initialFocus={currentButton}
        className="h-[min(80vh,800px)] max-w-5xl grid-cols-[11rem_minmax(0,1fr)] grid-rows-[minmax(0,1fr)] gap-0 overflow-hidden p-0"
      >
        <DialogTitle className="sr-only">Settings</DialogTitle>
        <Navigation currentButton={currentButton} />
        <Content />
      </DialogContent>
    </Dialog>
  );
}

/**
 * Marks the button whose id equals the stored section and gives it the ref; the others get
 * `undefined`, so they can't overwrite it.
 */
function Navigation({ currentButton }: { currentButton: RefObject<HTMLButtonElement | null> }) {
  const section = useUi((state) => state.settingsSection);
  const setSettingsSection = useUi((state) => state.setSettingsSection);
  return (
    <nav
      aria-label="Settings"
      className="flex flex-col gap-5 overflow-y-auto border-e bg-sidebar px-2.5 py-5 text-sidebar-foreground"
    >
      {GROUPS.map(({ label, items }) => {
        // "General" gives `settings-nav-group-general`, which ties the list to its heading. Labels
        // must stay distinct and free of spaces, as `aria-labelledby` reads a space as a separator
        // between ids. The inner `map` below has its own `label`, which hides this one.
        const headingId = `settings-nav-group-${label.toLowerCase()}`;
        return (
          <div key={label}>
            <h3 id={headingId} className="px-2.5 pb-1.5 font-medium text-muted-foreground text-xs">
              {label}
            </h3>
            <ul aria-labelledby={headingId} className="flex flex-col gap-0.5">
              {items.map(({ id, label, icon }) => (
                <li key={id}>
                  <button
                    ref={id === section ? currentButton : undefined}
                    type="button"
                    aria-current={id === section}
                    data-analytics={AnalyticsControl.SettingsSectionSelect}
                    data-analytics-value={id}
                    onClick={() => setSettingsSection(id)}
                    className={cn(
                      "flex h-9 w-full items-center gap-2.5 rounded-md px-2.5 text-start text-sm",
                      "text-sidebar-foreground/80 transition-colors hover:bg-sidebar-accent/60 hover:text-sidebar-foreground",
                      "aria-[current=true]:bg-sidebar-accent aria-[current=true]:font-medium aria-[current=true]:text-sidebar-accent-foreground",
                      FOCUS_RING,
                    )}
                  >
                    <Icon name={icon} size="sm" className="text-muted-foreground" />
                    {label}
                  </button>
                </li>
              ))}
            </ul>
          </div>
        );
      })}
    </nav>
  );
}

function Content() {
  const section = useUi((state) => state.settingsSection);
  const closeSettings = useUi((state) => state.closeSettings);
  // The stored id may name a section this build doesn't offer. With "developer" stored but
  // filtered out, the lookup finds nothing and the first item, Accounts, is shown.
  const active = ITEMS.find(({ id }) => id === section) ?? ITEMS[0];
  if (!active) return null;
  // Capitalised because JSX takes a lower-case name for an HTML tag. The scrolling container below
  // is keyed by the section id, so a switch remounts it: the new section starts at the top and
  // with fresh local state.
  const Section = SECTIONS[active.id];
  return (
    <div className="flex min-h-0 flex-col">
      <div className="flex shrink-0 items-center justify-between ps-8 pe-5 pt-5 pb-4">
        <h2 className="font-display font-semibold text-xl tracking-tight">{active.label}</h2>
        <Tooltip>
          <TooltipTrigger>
            <Button
              variant="ghost"
              size="icon-sm"
              aria-label="Close"
              analyticsId={AnalyticsControl.SettingsClose}
              onClick={closeSettings}
              className="rounded-full"
            >
              <Icon name="close" size={18} />
            </Button>
          </TooltipTrigger>
          <TooltipContent>Close</TooltipContent>
        </Tooltip>
      </div>
      <div
        key={active.id}
        className="flex min-h-0 flex-1 flex-col gap-7 overflow-y-auto px-8 pt-2 pb-8 [scrollbar-gutter:stable]"
      >
        <Section />
      </div>
    </div>
  );
}
