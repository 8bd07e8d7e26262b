/*
 * A yellow ring that drops onto a head from double size, bounces once and fades out.
 */
import { clip, ClipPlayer, prefab } from "engine";
import { Picture } from "client/Common/Blocks/picture";

/**
 * The empty key animates the player's own node. Opacity ends at 0.
 */
const mark = clip({
  duration: 0.8,
  tracks: {
    "": {
      scale: [
        [0, 2],
        [0.2, 1, "backOut"],
        [0.4, 1.2],
        [0.6, 1],
      ],
      opacity: [
        [0, 0],
        [0.15, 255],
        [0.6, 255],
        [0.8, 0],
      ],
    },
  },
});

export default prefab(
  ClipPlayer,
  { clips: { mark } },
  <Picture name="VEzevHeadSelected" frame="RoomGame|Texture/countdown" size={[108, 108]} color={0xfff35c} />,
);
