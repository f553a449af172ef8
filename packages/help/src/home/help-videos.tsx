/*
 * Lists the videos of the help store, or a line of text while there are none. It subscribes to the
 * store, so a refreshed list appears by itself. Its cards get followDocLink and can therefore
 * offer the related article.
 */
import { SectionCard } from "@quillfield/design-system";
import { followDocLink } from "../state/open-doc";
import { useHelp } from "../state/use-help";
import { HelpVideoCard } from "./help-video-card";

export function HelpVideos() {
  const videos = useHelp((state) => state.videos.videos);
  return (
    <SectionCard title="Helper videos">
      {videos.length === 0 ? (
        <p className="text-muted-foreground text-sm">
          No videos yet. When we publish one it appears here on its own.
        </p>
      ) : (
        <ul className="flex flex-col gap-6">
          {videos.map((video) => (
            <li key={video.id}>
              <HelpVideoCard video={video} onOpenDoc={followDocLink} />
            </li>
          ))}
        </ul>
      )}
    </SectionCard>
  );
}
