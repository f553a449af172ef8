/*
 * Lays out the form controls side by side, with their variants, sizes and disabled forms. The
 * button and badge rows are mapped from lists of variant names, and the icon row from the keys of
 * the icon table, so a new icon turns up there by itself. Only the volume slider and the length
 * cards keep state here; the text inputs and the switches hold their own.
 */
import { useState } from "react";
import { Badge } from "../controls/badge";
import { Button } from "../controls/button";
import { Icon } from "../controls/icon";
import { type IconName, icons } from "../controls/icons";
import { Input } from "../controls/input";
import { Label } from "../controls/label";
import { RadioCard, RadioCardGroup } from "../controls/radio-card";
import { Slider } from "../controls/slider";
import { Switch } from "../controls/switch";
import { SectionCard } from "../widgets/section-card";

/**
 * The const assertion keeps each name a literal type, so the compiler checks it against the
 * variants that Button takes. Each name is also the React key and the visible text, so it may
 * appear only once.
 */
const VARIANTS = [
  "default",
  "secondary",
  "outline",
  "ghost",
  "link",
  "success",
  "warning",
  "destructive",
] as const;
/**
 * A separate list from the one for buttons: ghost and link are left out here.
 */
const BADGES = ["default", "secondary", "outline", "success", "warning", "destructive"] as const;

export function ControlsSection() {
  // An array because the slider takes and reports its value as a list, here with one entry. It has
  // to stay between the slider's min of 0 and max of 1; 0.4 is eight steps of 0.05.
  const [volume, setVolume] = useState([0.4]);
  // Kept as a string, since a radio input reports its value as text and the cards compare with
  // ===. A number 60 would leave both cards unchecked.
  const [length, setLength] = useState("60");
  // The length cards share one name, which makes them a single radio group for the browser. The
  // "off" card is disabled and has no change handler, so length stays "30" or "60". Each Label
  // finds its Input through a matching id, while the inputs without a Label carry an aria-label
  // instead.
  return (
    <SectionCard title="Controls">
      <div className="flex flex-wrap items-center gap-3">
        {VARIANTS.map((variant) => (
          <Button key={variant} variant={variant}>
            {variant}
          </Button>
        ))}
        <Button disabled>disabled</Button>
      </div>
      <div className="flex flex-wrap items-center gap-3">
        <Button size="xs">xs</Button>
        <Button size="sm">
          <Icon name="play" size="sm" /> sm
        </Button>
        <Button>default</Button>
        <Button size="lg">lg</Button>
        <Button size="icon" variant="outline" aria-label="Settings">
          <Icon name="settings" size="sm" />
        </Button>
        <Button size="icon-sm" variant="outline" aria-label="Copy">
          <Icon name="copy" size="sm" />
        </Button>
        <Button size="icon-xs" variant="outline" aria-label="Close">
          <Icon name="close" size="sm" />
        </Button>
      </div>
      <div className="flex flex-wrap gap-2">
        {BADGES.map((variant) => (
          <Badge key={variant} variant={variant}>
            <Icon name="award" size={12} /> {variant}
          </Badge>
        ))}
      </div>
      <div className="grid grid-cols-2 gap-4">
        <div className="flex flex-col gap-2">
          <Label htmlFor="gallery-name">Display name</Label>
          <Input id="gallery-name" placeholder="Ada Lovelace" />
        </div>
        <div className="flex flex-col gap-2">
          <Label htmlFor="gallery-code">Race code</Label>
          <Input id="gallery-code" aria-invalid defaultValue="QF-12" />
        </div>
        <Input aria-label="Disabled" disabled defaultValue="Can’t be changed" />
        <Input aria-label="File" type="file" />
      </div>
      <RadioCardGroup columns={2} aria-label="Length">
        {["30", "60"].map((seconds) => (
          <RadioCard
            key={seconds}
            name="gallery-length"
            value={seconds}
            checked={length === seconds}
            onChange={(event) => setLength(event.target.value)}
            label={`${seconds} seconds`}
            description={seconds === "30" ? "A quick check" : "Enough to settle in"}
          />
        ))}
        <RadioCard name="gallery-length" value="off" disabled label="No limit" />
      </RadioCardGroup>
      <div className="flex items-center gap-4">
        <Switch aria-label="On" defaultChecked />
        <Switch aria-label="Off" />
        <Switch aria-label="Disabled" disabled defaultChecked />
        <Slider
          aria-label="Volume"
          min={0}
          max={1}
          step={0.05}
          value={volume}
          onValueChange={setVolume}
        />
        <Slider aria-label="Disabled volume" disabled value={[70]} />
      </div>
      <div className="flex flex-wrap gap-3 text-muted-foreground">
        {(Object.keys(icons) as IconName[]).map((name) => (
          <span key={name} title={name}>
            <Icon name={name} size={18} />
          </span>
        ))}
      </div>
    </SectionCard>
  );
}
