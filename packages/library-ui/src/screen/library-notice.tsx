import { useLibrary } from "../practise/use-library";

export function LibraryNotice() {
  const notice = useLibrary((state) => state.notice);
  if (!notice) return null;
  return (
    <p
      role="alert"
      className="rounded-xl border border-destructive/40 bg-destructive/10 px-5 py-3 text-destructive text-sm"
    >
      {notice.message}
    </p>
  );
}
