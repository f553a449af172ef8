/*
 * Offers two ways to sign in through the same bridge: a button that asks for the browser, and a
 * form that submits a code pasted from it. Neither path handles a successful result here; what the
 * card shows of the outcome is the error held in the session store. The button's busy state lives
 * in a hook of its own and ends by a timer, not by the result of the sign-in.
 */
import { AnalyticsControl, AnalyticsEvent, analytics } from "@quillfield/analytics";
import { getSignInBridge, useSession } from "@quillfield/app-state";
import {
  Alert,
  AlertDescription,
  Button,
  Card,
  CardContent,
  CardDescription,
  CardFooter,
  CardHeader,
  CardTitle,
  cn,
  Input,
} from "@quillfield/design-system";
import { type FormEvent, useEffect, useRef, useState } from "react";
import { BrandMark } from "../brand-mark";
import { EnvBadge } from "./env-badge";

const CODE_REJECTED =
  "Code rejected — click “Sign in with browser” first, then paste the code it shows.";

/** How long the button stays busy once the browser has been asked for. */
const GRACE_MS = 4_000;

export function SignInScreen({ embedded = false }: { embedded?: boolean }) {
  const error = useSession((state) => state.error);
  const [code, setCode] = useState("");
  const { waiting, signIn } = useBrowserSignIn();
  const primary = useRef<HTMLButtonElement>(null);
  // Focus starts on the browser button, so Enter alone begins the sign-in.
  useEffect(() => primary.current?.focus(), []);

  const submitCode = (event: FormEvent) => {
    event.preventDefault();
    // Spaces caught up in the paste are dropped. Spaces alone count as no code, by the same rule
    // that disables the button.
    const token = code.trim();
    if (token === "") return;
    // Any rejection shows the same message, whatever its cause.
    getSignInBridge()
      .authenticate({ token })
      .catch(() => useSession.getState().setError(CODE_REJECTED));
  };

  // Embedded, the screen fills its parent; alone, it is at least as tall as the viewport.
  return (
    <main className={cn("grid place-items-center p-6", embedded ? "size-full" : "min-h-dvh")}>
      <Card className="w-full max-w-96 gap-6 py-7 shadow-sm">
        <CardHeader className="px-7">
          <div className="mb-4">
            <BrandMark size={40} />
          </div>
          <CardTitle className="font-display text-xl tracking-tight">
            <h1>Sign in to Quillfield</h1>
          </CardTitle>
          <CardDescription>
            Sign-in happens in your browser. Approve the request there and you'll be brought back
            automatically.
          </CardDescription>
        </CardHeader>
        <CardContent className="flex flex-col gap-6 px-7">
          <Button
            ref={primary}
            size="lg"
            className="w-full"
            disabled={waiting}
            analyticsId={AnalyticsControl.SignInWithBrowser}
            onClick={signIn}
          >
            {waiting ? "Waiting for browser…" : "Sign in with browser"}
          </Button>
          <form className="flex flex-col gap-3 border-t pt-6" onSubmit={submitCode}>
            <p className="text-muted-foreground text-sm">
              Didn't come back automatically? Paste the code shown in the browser:
            </p>
            <div className="flex gap-2">
              <Input
                aria-label="Authorization code"
                placeholder="Paste authorization code"
                autoComplete="off"
                spellCheck={false}
                value={code}
                onChange={(event) => setCode(event.target.value)}
              />
              <Button
                type="submit"
                variant="outline"
                disabled={code.trim() === ""}
                analyticsId={AnalyticsControl.SignInUseCode}
              >
                Use code
              </Button>
            </div>
          </form>
          {error !== null && (
            <Alert variant="destructive">
              <AlertDescription>{error}</AlertDescription>
            </Alert>
          )}
        </CardContent>
        <CardFooter className="px-7 empty:hidden">
          <EnvBadge />
        </CardFooter>
      </Card>
    </main>
  );
}

/**
 * Waiting turns true on the click and false GRACE_MS after requestAuth settles, whether that
 * succeeded or failed. If the call takes 1 second, the button is busy for about 5.
 */
function useBrowserSignIn() {
  const [waiting, setWaiting] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Clears a timer that is running at unmount. clearTimeout ignores undefined, so leaving before
  // the first click needs no check.
  useEffect(() => () => clearTimeout(timer.current), []);

  const signIn = async () => {
    analytics.track(AnalyticsEvent.SignInStarted, { method: "browser" });
    // Set before the await, so the button is already disabled while the request is under way.
    setWaiting(true);
    // The sign-in client reports a failure by itself.
    await getSignInBridge()
      .requestAuth()
      .catch(() => {});
    timer.current = setTimeout(() => setWaiting(false), GRACE_MS);
  };
  return { waiting, signIn };
}
