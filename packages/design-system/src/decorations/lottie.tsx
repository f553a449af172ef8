import { useEffect, useRef } from "react";

interface LottieProps {
  /** The animation document. */
  data: object;
  className?: string;
  loop?: boolean;
  speed?: number;
  /** Without it the last frame is shown, still. */
  autoplay?: boolean;
  /** Names the animation as an image; without one it is hidden from assistive technology. */
  label?: string;
}

export function Lottie({
  data,
  className,
  loop = true,
  speed = 1,
  autoplay = true,
  label,
}: LottieProps) {
  const host = useRef<HTMLDivElement>(null);

  useEffect(() => {
    let dispose: (() => void) | null = null;
    let gone = false;
    // On demand: the player is large, and drawn on few screens.
    import("lottie-web/build/player/lottie_light").then(({ default: player }) => {
      if (gone || !host.current) return;
      const animation = player.loadAnimation({
        container: host.current,
        renderer: "svg",
        loop,
        autoplay,
        // The player writes into the document it is given.
        animationData: structuredClone(data),
      });
      dispose = () => animation.destroy();
      animation.setSpeed(speed);
      if (!autoplay) animation.goToAndStop(animation.getDuration(true) - 1, true);
    });
    return () => {
      gone = true;
      dispose?.();
    };
  }, [data, loop, speed, autoplay]);

  return (
    <div
      ref={host}
      data-slot="lottie"
      className={className}
      {...(label ? { role: "img", "aria-label": label } : { "aria-hidden": true })}
    />
  );
}
