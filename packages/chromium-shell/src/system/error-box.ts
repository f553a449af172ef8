import { spawnSync } from "node:child_process";
import { powerShellCall } from "./run";

/** Says what is wrong and waits until the user has read it, where the system has a program for that. */
export function showErrorBox(title: string, content: string): void {
  for (const { program, args, input } of boxes(title, content)) {
    const { error } = spawnSync(program, args, { input, stdio: ["pipe", "ignore", "ignore"] });
    if (!error) return;
  }
}

interface Box {
  program: string;
  args: string[];
  input?: string;
}

function boxes(title: string, content: string): Box[] {
  switch (process.platform) {
    case "darwin": {
      const script = `on run {theTitle, theContent}
        display alert theTitle message theContent as critical
      end run`;
      return [{ program: "osascript", args: ["-e", script, title, content] }];
    }
    case "win32": {
      const script = `Add-Type -AssemblyName System.Windows.Forms
        [System.Windows.Forms.MessageBox]::Show($content.content, $content.title, 'OK', 'Error')`;
      return [{ program: "powershell", ...powerShellCall(script, { title, content }) }];
    }
    default:
      return [
        {
          program: "zenity",
          args: ["--error", "--no-markup", "--width=400", `--title=${title}`, `--text=${content}`],
        },
        { program: "kdialog", args: ["--title", title, "--error", content] },
        { program: "xmessage", args: ["-center", "-title", title, content] },
      ];
  }
}
