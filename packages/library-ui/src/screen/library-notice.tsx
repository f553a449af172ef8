import { Alert, AlertTitle } from "@quillfield/design-system";
import { useLibrary } from "../practise/use-library";

export function LibraryNotice() {
  const notice = useLibrary((state) => state.notice);
  if (!notice) return null;
  return (
    // Stays in sight: the text that couldn't be had may stand far down in the list.
    <Alert variant="destructive" className="sticky top-0 z-20 shadow-md">
      <AlertTitle>{notice.message}</AlertTitle>
    </Alert>
  );
}
