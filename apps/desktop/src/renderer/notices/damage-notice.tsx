import { getApi } from "@quillfield/app-state";
import {
  Button,
  Dialog,
  DialogClose,
  DialogContent,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
} from "@quillfield/design-system";
import { useEffect, useState } from "react";

/** What it means for the user that a file is gone. The others hold nothing that they would miss. */
const CONSEQUENCES: Readonly<Record<string, string>> = {
  "quillfield.db":
    "Your runs and lessons come back from your account. Those that had not been sent to it yet, and texts that you saved, are in the old file:",
  "auth-storage.json": "You have to sign in again, since this file kept you signed in:",
  "analytics.json":
    "Choose again in the settings whether to share usage data. Your answer was in this file:",
  "onboarding.json":
    "You lose nothing by this one, which remembered how far you had come in the first run:",
};

const TOLD_KEY = "qf.damage.told";

const readTold = () => localStorage.getItem(TOLD_KEY)?.split("\n") ?? [];

const consequenceOf = (path: string) => CONSEQUENCES[path.split(/[\\/]/).at(-1) ?? ""];

/** Says once of each damaged file where it is now. */
export function DamageNotice() {
  const [paths, setPaths] = useState<readonly string[]>([]);
  const [isOpen, setOpen] = useState(false);

  useEffect(() => {
    getApi()
      .app.filesSetAside()
      .then((all) => {
        const told = readTold();
        const news = all.filter((path) => consequenceOf(path) && !told.includes(path));
        setPaths(news);
        setOpen(news.length > 0);
      })
      .catch(() => {});
  }, []);

  const close = () => {
    localStorage.setItem(TOLD_KEY, [...readTold(), ...paths].join("\n"));
    setOpen(false);
  };

  return (
    <Dialog open={isOpen} onOpenChange={close}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle>Some of your data was damaged</DialogTitle>
          <DialogDescription>
            Quillfield has moved it out of the way and goes on with new files.
          </DialogDescription>
        </DialogHeader>
        {paths.map((path) => (
          <div key={path} className="flex flex-col gap-2 text-sm leading-relaxed">
            <p>{consequenceOf(path)}</p>
            <code className="select-text break-all rounded-md bg-muted px-3 py-2 text-xs">
              {path}
            </code>
          </div>
        ))}
        <DialogFooter>
          <DialogClose asChild>
            <Button>OK</Button>
          </DialogClose>
        </DialogFooter>
      </DialogContent>
    </Dialog>
  );
}
