import { useLibrary } from "../practise/use-library";

export function LibraryNotice() {
  const notice = useLibrary((state) => state.notice);
  if (!notice) return null;
  return (
    // Stays in sight: the text that couldn't be had may stand far down in the list.
    <div role="alert" className="sticky top-0 z-20 rounded-xl bg-background shadow-md">
      <p className="rounded-xl border border-destructive/40 bg-destructive/10 px-5 py-3 text-destructive text-sm">
        {notice.message}
      </p>
    </div>
  );
}
