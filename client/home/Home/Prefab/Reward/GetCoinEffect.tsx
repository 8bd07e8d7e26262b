/*
 * A half-second burst of rays and glow, played by the ClipPlayer at the root.
 */
import { clip, ClipPlayer, prefab } from "engine";
import { Picture } from "client/Common/Blocks/picture";

/** A counter lights up as coins arrive in it. */
const rewardCoin = clip({
  duration: 0.5,
  tracks: {
    glow: {
      scale: [
        [0, 0.3],
        [0.2, 1, "backOut"],
        [0.5, 1.15],
      ],
      opacity: [
        [0, 0],
        [0.1, 255],
        [0.5, 0, "sineIn"],
      ],
    },
    rays: {
      scale: [
        [0, 0.2],
        [0.5, 1, "sineOut"],
      ],
      angle: [
        [0, 0],
        [0.5, 40],
      ],
      opacity: [
        [0, 220],
        [0.25, 220],
        [0.5, 0],
      ],
    },
  },
});

/**
 * The tracks find their nodes by name, so "rays" and "glow" have to match the clip. Both start and
 * end at opacity 0, which leaves nothing on screen before or after a run.
 */
export default prefab(
  ClipPlayer,
  { clips: { rewardCoin } },
  <node name="GetCoinEffect">
    <Picture name="rays" frame="Common|Texture/rays" size={[190, 190]} opacity={0} />
    <Picture name="glow" frame="Common|Texture/glow" size={[130, 130]} opacity={0} />
  </node>,
);
