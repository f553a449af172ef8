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
    "Your runs come back from your account. Runs that it did not have yet, and texts that you saved, are in the old file.",
  "auth-storage.json": "It kept you signed in: sign in again.",
  "analytics.json": "It held your answer about usage data: choose again in the settings.",
};

const TOLD_KEY = "qf.damage.told";

const consequenceOf = (path: string) => CONSEQUENCES[path.split(/[\\/]/).at(-1) ?? ""];

/** Says once of each damaged file where it is now. */
export function DamageNotice() {
  const [paths, setPaths] = useState<readonly string[]>([]);

  useEffect(() => {
    const told = localStorage.getItem(TOLD_KEY)?.split("\n") ?? [];
    getApi()
      .app.filesSetAside()
      .then((all) => setPaths(all.filter((path) => consequenceOf(path) && !told.includes(path))))
      .catch(() => {});
  }, []);

  const close = () => {
    const told = localStorage.getItem(TOLD_KEY);
    localStorage.setItem(TOLD_KEY, [...(told ? [told] : []), ...paths].join("\n"));
    setPaths([]);
  };

  return (
    <Dialog open={paths.length > 0} onOpenChange={close}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle>Quillfield found a damaged file</DialogTitle>
          <DialogDescription>It was moved, and the app began a new one.</DialogDescription>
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
