import { spawnSync } from "node:child_process";
import type Electron from "electron";
import { showMessageWindow } from "../chromium/message-window";
import { powerShellCall } from "../system/run";

export const dialog = {
  /** Waits until the user has closed it. Where nothing can show it, the console has to do. */
  showErrorBox(title, content) {
    boxes(title, content).some((show) => show());
  },
} satisfies Pick<Electron.Dialog, "showErrorBox">;

/** The ways to show an error, the best one first. Each answers false where it isn't to be had. */
function boxes(title: string, content: string): (() => boolean)[] {
  switch (process.platform) {
    case "darwin": {
      const script = `on run {theTitle, theContent}
        display alert theTitle message theContent as critical
      end run`;
      return [() => runToEnd("osascript", ["-e", script, title, content])];
    }
    case "win32": {
      const script = `Add-Type -AssemblyName System.Windows.Forms
        [System.Windows.Forms.MessageBox]::Show($content.content, $content.title, 'OK', 'Error')`;
      const { args, input } = powerShellCall(script, { title, content });
      return [() => runToEnd("powershell", args, input)];
    }
    default: {
      const texts = [`--title=${title}`, `--text=${content}`];
      return [
        () => runToEnd("zenity", ["--error", "--no-markup", "--width=400", ...texts]),
        () => runToEnd("kdialog", ["--title", title, "--error", content]),
        () => showMessageWindow(title, content),
        () => runToEnd("xmessage", ["-center", "-title", title, content]),
      ];
    }
  }
}

/** Answers false when there is no such program. */
function runToEnd(program: string, args: string[], input?: string): boolean {
  const stdio = ["pipe", "ignore", "ignore"] as const;
  return !spawnSync(program, args, { input, stdio: [...stdio], windowsHide: true }).error;
}
