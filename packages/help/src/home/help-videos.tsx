import { SectionCard } from "@quillfield/design-system";
import { followDocLink } from "../state/open-doc";
import { useHelp } from "../state/use-help";
import { HelpVideoCard } from "./help-video-card";

export function HelpVideos() {
  const videos = useHelp((state) => state.videos.videos);
  // Where nobody has made a video, the screen is whole without them.
  if (videos.length === 0) return null;
  return (
    <SectionCard title="Helper videos">
      <ul className="flex flex-col gap-6">
        {videos.map((video) => (
          <li key={video.id}>
            <HelpVideoCard video={video} onOpenDoc={followDocLink} />
          </li>
        ))}
      </ul>
    </SectionCard>
  );
}
