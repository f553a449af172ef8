/*
 * Lists the texts that a port has stored and lets the user run one again or delete it.
 * useSavedTexts owns the list and its loading, SavedTexts turns clicks into calls to the store or
 * the port, and SavedText draws a row and reports its clicks. A deleted row disappears at once,
 * before the port has answered, and the list is read again if the deletion fails.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { createAnswerGuard } from "@quillfield/app-state";
import {
  AnimatedList,
  AnimatedListItem,
  Button,
  Icon,
  Tooltip,
  TooltipContent,
  TooltipTrigger,
} from "@quillfield/design-system";
import type { SavedCustomText } from "@quillfield/validators/custom-texts";
import { countOf } from "@quillfield/validators/text";
import { type Ref, useCallback, useEffect, useId, useRef, useState } from "react";
import type { CustomTextPort } from "../ports/typing-ports";
import { useTyping } from "../store/typing-store-context";

const shortDate = new Intl.DateTimeFormat(undefined, { dateStyle: "medium" });

/** The texts that the user has practised before, to run again or to delete. */
export function SavedTexts({ port }: { port: CustomTextPort }) {
  const configure = useTyping((state) => state.configure);
  const start = useTyping((state) => state.start);
  const { texts, reload, drop } = useSavedTexts(port);
  // The text being run or deleted. It disables the buttons of that row alone, but while it is set
  // both handlers ignore clicks on the other rows too.
  const [busyId, setBusyId] = useState<string | null>(null);
  // Delete buttons by text id, so that the focus can move to another row after a deletion.
  const deleteButtons = useRef(new Map<string, HTMLButtonElement>());
  const headingId = useId();

  function retake({ id, body }: SavedCustomText) {
    if (busyId !== null) return;
    // It stays busy: the run takes this screen's place.
    setBusyId(id);
    // This has to come before start, which takes no text of its own and runs what is configured.
    configure({ mode: "custom", customText: body });
    void start();
  }

  async function remove({ id }: SavedCustomText, index: number) {
    if (busyId !== null || !texts) return;
    // Chosen while index still fits the list: the next row, or the previous one for the last row.
    // Of three texts, deleting index 1 picks index 2, and deleting index 2 picks index 1. A lone
    // text has no neighbour, and the focus is then not moved.
    const neighbour = texts[index + 1] ?? texts[index - 1];
    setBusyId(id);
    drop(id);
    // A rejection counts as a failed deletion, so the lines below run either way and the list
    // doesn't stay busy.
    const isRemoved = await port.remove(id).catch(() => false);
    setBusyId(null);
    // The row is already hidden, so after a failure the port is asked what it really holds. After
    // a success the focus moves on, because the clicked button goes away with its row.
    if (!isRemoved) reload();
    else if (neighbour) deleteButtons.current.get(neighbour.id)?.focus();
  }

  return (
    <section
      aria-labelledby={headingId}
      className="flex flex-col gap-3 rounded-xl border bg-card p-5"
    >
      <header className="flex items-baseline gap-2">
        <h3 id={headingId} className="font-semibold text-sm">
          Your saved texts
        </h3>
        {texts && texts.length > 0 && (
          <span className="text-muted-foreground text-sm tabular-nums">{texts.length}</span>
        )}
      </header>
      {texts?.length ? (
        <ul className="-my-1 flex flex-col divide-y">
          <AnimatedList>
            {texts.map((text, index) => (
              <AnimatedListItem key={text.id} as="li">
                <SavedText
                  text={text}
                  isBusy={text.id === busyId}
                  deleteRef={(button) => {
                    if (button) deleteButtons.current.set(text.id, button);
                    // React runs the returned function when the button goes or the callback is
                    // replaced, so the map keeps no button of a removed row.
                    return () => void deleteButtons.current.delete(text.id);
                  }}
                  onRetake={() => retake(text)}
                  onDelete={() => void remove(text, index)}
                />
              </AnimatedListItem>
            ))}
          </AnimatedList>
        </ul>
      ) : (
        <p className="text-muted-foreground text-sm">
          {texts
            ? "Nothing saved yet — the texts you practise here show up so you can run them again."
            : texts === null
              ? "Couldn’t load your saved texts."
              : "Loading…"}
        </p>
      )}
    </section>
  );
}

/** The port's list: undefined until its first answer, null when it couldn't be read. */
function useSavedTexts(port: CustomTextPort) {
  const [texts, setTexts] = useState<SavedCustomText[] | null>();
  // The initialiser runs once per mounted component, so all loads of this list share one guard.
  const [answers] = useState(createAnswerGuard);

  const reload = useCallback(async () => {
    // Dropped before expect, so that this affects earlier requests and not the one about to be
    // made. The list is then shown only if its request is still current when the answer comes.
    answers.drop();
    const isCurrent = answers.expect();
    // A rejected read becomes null, which shows the loading failure instead of an empty list.
    const list = await port.list().catch(() => null);
    if (isCurrent()) setTexts(list);
  }, [port, answers]);

  useEffect(() => {
    void reload();
    // Also runs when the port changes, so a list still awaited from the former port isn't shown.
    // The function is passed without its object and must work without it.
    return answers.drop;
  }, [reload, answers]);

  // Changes only what is shown; the port's own copy is deleted by remove.
  const drop = (id: string) => setTexts((shown) => shown?.filter((text) => text.id !== id));
  return { texts, reload, drop };
}

interface SavedTextProps {
  text: SavedCustomText;
  isBusy: boolean;
  deleteRef: Ref<HTMLButtonElement>;
  onRetake(): void;
  onDelete(): void;
}

function SavedText({ text, isBusy, deleteRef, onRetake, onDelete }: SavedTextProps) {
  const { id, preview, wordCount, charCount, lastUsedAt, runCount } = text;
  // The count appears from the second run on: 3 adds "3 runs", while 1 adds nothing.
  const runs = runCount > 1 ? ` · ${runCount} runs` : "";
  return (
    <div className="flex items-center gap-3 py-2.5">
      <div className="min-w-0 flex-1">
        <p className="truncate font-typing text-sm">{preview}</p>
        <p className="mt-0.5 text-muted-foreground text-xs tabular-nums">
          {`${countOf(wordCount, "word")} · ${countOf(charCount, "character")} · ${shortDate.format(lastUsedAt)}${runs}`}
        </p>
      </div>
      <Button
        variant="outline"
        size="xs"
        disabled={isBusy}
        analyticsId={AnalyticsControl.TypingSavedTextRetake}
        analyticsValue={id}
        onClick={onRetake}
      >
        <Icon name="refresh" size="xs" />
        Retake
      </Button>
      <Tooltip>
        <TooltipTrigger>
          <Button
            ref={deleteRef}
            variant="ghost"
            size="icon-xs"
            disabled={isBusy}
            aria-label={`Delete saved text: ${preview.slice(0, 40)}`}
            analyticsId={AnalyticsControl.TypingSavedTextDelete}
            analyticsValue={id}
            onClick={onDelete}
          >
            <Icon name="delete" size="sm" />
          </Button>
        </TooltipTrigger>
        <TooltipContent>Delete</TooltipContent>
      </Tooltip>
    </div>
  );
}
