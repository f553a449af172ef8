/*
 * Puts Electron's Notification on top of one notifier, shared by all instances and made at load
 * with the app's name. show() passes on the texts as they are at that moment; the notifier's
 * callbacks and promise come back as events.
 */
import { EventEmitter } from "node:events";
import type Electron from "electron";
import { createNotifier } from "../system/notifier";
import { appPackage } from "./runtime";

const notifier = createNotifier(appPackage.name);

interface NotificationEvents {
  show: [];
  click: [];
  close: [];
  failed: [event: object, error: string];
}

export class Notification
  extends EventEmitter<NotificationEvents>
  implements Pick<Electron.Notification, "title" | "body" | "silent" | "show" | "close">
{
  static isSupported = (): boolean => notifier.isSupported();

  title: string;
  body: string;
  silent: boolean;
  readonly #sound: string | undefined;
  #close: (() => void) | null = null;

  constructor(options: Electron.NotificationConstructorOptions = {}) {
    super();
    this.title = options.title ?? "";
    this.body = options.body ?? "";
    this.silent = options.silent ?? false;
    this.#sound = options.sound;
  }

  show(): void {
    const { title, body, silent } = this;
    notifier
      .show(
        { title, body, sound: silent ? undefined : this.#sound, silent },
        { clicked: () => void this.emit("click"), closed: () => void this.emit("close") },
      )
      .then(
        (close) => {
          this.#close = close;
          this.emit("show");
        },
        (error: unknown) => void this.emit("failed", {}, String(error)),
      );
  }

  /**
   * Does nothing until the notifier has answered show(), which supplies the function called here.
   * The "close" event comes from the notifier's closed callback, not from this method.
   */
  close(): void {
    this.#close?.();
  }
}
