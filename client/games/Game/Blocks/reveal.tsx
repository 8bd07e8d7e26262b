import { clip, ClipPlayer, type Clip, type Content } from "engine";
import { TextButton, type Click } from "client/Common/Blocks/buttons";
import { Shade } from "client/Common/Blocks/popup";
import { fadeIn, pop } from "./motion";

interface RevealProps {
  /** The view's class name: it hears when the entrance is over. */
  view: string;
  enter: Clip["tracks"];
  /** The name and the tracks of the clip that goes on afterwards, in rounds of two seconds. */
  loop: [name: string, tracks: Clip["tracks"]];
  close: Click;
}

/** The frame of a view that shows the player a secret: the table darkens, and a button closes it. */
export function Reveal({ view, enter, loop: [name, tracks], close }: RevealProps): Content {
  const clips = {
    enter: clip({
      duration: 0.7,
      tracks: { mask: fadeIn(0, 0.15, 220), btn_confirm: pop(0.3), ...enter },
      events: [[0.7, `${view}.onEnterAnimationCompleted`]],
    }),
    [name]: clip({ duration: 2, loop: true, tracks }),
  };
  return [
    <ClipPlayer playOnLoad clips={clips} />,
    <Shade />,
    <TextButton name="btn_confirm" text="知道了" size={[280, 96]} y={-390} zIndex={1} click={close} />,
  ];
}
