/*
 * Demonstrates whatever opens over or within the page: dialogs, tooltip, popover, toasts, selects,
 * tabs and a reveal. The dialogs, the layout select and the reveal are controlled by state held
 * here, while the tooltip, the popover and the tabs manage themselves. The first dialog can open
 * the second on top of itself, which exercises the guard that keeps a covered dialog open.
 */
import { useState } from "react";
import { Button } from "../controls/button";
import {
  Dialog,
  DialogContent,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
} from "../overlays/dialog";
import { Popover, PopoverContent, PopoverTrigger } from "../overlays/popover";
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from "../overlays/select";
import { Tabs, TabsContent, TabsList, TabsTrigger } from "../overlays/tabs";
import { toast } from "../overlays/toaster";
import { Tooltip, TooltipContent, TooltipTrigger } from "../overlays/tooltip";
import { Reveal } from "../surfaces/reveal";
import { SectionCard } from "../widgets/section-card";

export function OverlaysSection() {
  // One flag for each dialog, because both can be open at once: "Pick a text" sets picking and
  // leaves leaving true. With a single "which dialog" value the first would close as the second
  // opened.
  const [leaving, setLeaving] = useState(false);
  const [picking, setPicking] = useState(false);
  // Must equal the value of one of the SelectItems below, as that is how the select finds its
  // current choice.
  const [layout, setLayout] = useState("qwerty");
  const [showMore, setShowMore] = useState(false);
  // Each dialog gets its setter as onOpenChange, so Escape, a press outside and the close button
  // all end in the same state as the footer's buttons. "Keep racing" and "Leave" do the same thing
  // here, as there is no race to leave. The two dialogs are siblings, not nested; the guard goes
  // by the order in which surfaces enter the document. The Language select has a fixed value and
  // no change handler, so a choice made in it isn't stored.
  return (
    <SectionCard title="Overlays">
      <div className="flex flex-wrap gap-3">
        <Button variant="outline" onClick={() => setLeaving(true)}>
          Open dialog
        </Button>
        <Tooltip>
          <TooltipTrigger>
            <Button variant="outline">Tooltip</Button>
          </TooltipTrigger>
          <TooltipContent>Leagues & Throwdowns</TooltipContent>
        </Tooltip>
        <Popover>
          <PopoverTrigger>
            <Button variant="outline">Popover</Button>
          </PopoverTrigger>
          <PopoverContent aria-label="Notifications" className="w-64 p-4 text-sm">
            You're all caught up.
          </PopoverContent>
        </Popover>
        <Button
          variant="outline"
          onClick={() => {
            // One press raises all four kinds, so that they can be compared as a stack.
            toast.success("🎉 New badge: Early bird");
            // The infinite duration keeps this toast from timing out, which leaves time to look at
            // its description and action. The action's handler is empty: the button is there for
            // its looks.
            toast.info("A race is about to start", {
              description: "Friday sprint, in two minutes.",
              duration: Number.POSITIVE_INFINITY,
              action: { label: "Join now", onClick: () => {} },
            });
            // Passes only a message, so the error and the warning show the plain form, without a
            // description or an action.
            toast.error("The league couldn’t be saved. Try again in a moment.");
            toast.warning("You’re offline. Runs are kept and sent later.");
          }}
        >
          Show toasts
        </Button>
        <Button variant="outline" onClick={() => setShowMore((shown) => !shown)}>
          Toggle reveal
        </Button>
      </div>
      <Reveal show={showMore}>
        <p className="rounded-md border p-4 text-sm">Only for the custom length.</p>
      </Reveal>
      <div className="grid grid-cols-2 gap-4">
        <Select value={layout} onValueChange={setLayout}>
          <SelectTrigger aria-label="Keyboard layout">
            <SelectValue />
          </SelectTrigger>
          <SelectContent>
            <SelectItem value="qwerty">QWERTY</SelectItem>
            <SelectItem value="azerty">AZERTY</SelectItem>
            <SelectItem value="dvorak">Dvorak</SelectItem>
            <SelectItem value="colemak" disabled>
              Colemak
            </SelectItem>
          </SelectContent>
        </Select>
        <Select value="">
          <SelectTrigger aria-label="Language">
            <SelectValue placeholder="Choose a language" />
          </SelectTrigger>
          <SelectContent>
            <SelectItem value="en">English</SelectItem>
          </SelectContent>
        </Select>
      </div>
      <Tabs defaultValue="standings">
        <TabsList>
          <TabsTrigger value="standings">Standings</TabsTrigger>
          <TabsTrigger value="progress">Progress</TabsTrigger>
          <TabsTrigger value="closed" disabled>
            Closed
          </TabsTrigger>
        </TabsList>
        <TabsContent value="standings" className="text-muted-foreground text-sm">
          Ada leads by two points.
        </TabsContent>
        <TabsContent value="progress" className="text-muted-foreground text-sm">
          Three races so far.
        </TabsContent>
      </Tabs>
      <Dialog open={leaving} onOpenChange={setLeaving}>
        <DialogContent>
          <DialogHeader>
            <DialogTitle>Leave the race?</DialogTitle>
            <DialogDescription>What you’ve typed in this race isn’t counted.</DialogDescription>
          </DialogHeader>
          <DialogFooter>
            <Button variant="outline" className="sm:me-auto" onClick={() => setPicking(true)}>
              Pick a text
            </Button>
            <Button variant="ghost" onClick={() => setLeaving(false)}>
              Keep racing
            </Button>
            <Button variant="destructive" onClick={() => setLeaving(false)}>
              Leave
            </Button>
          </DialogFooter>
        </DialogContent>
      </Dialog>
      <Dialog open={picking} onOpenChange={setPicking}>
        <DialogContent className="max-w-sm">
          <DialogTitle>Library</DialogTitle>
          <Button variant="outline">The lighthouse</Button>
        </DialogContent>
      </Dialog>
    </SectionCard>
  );
}
