/*
 * Builds the opening of a game from three separate layers: a countdown, a banner about the
 * randomly chosen starter, and a cursor that runs round the corners to that player. Each layer is
 * wired to the popup, whose component starts them, as nothing here plays on load. Words and banner
 * are transparent and the cursor inactive until then.
 */
import { clip, ClipPlayer, prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { GOLD } from "../../Blocks/center";
import { VEzevDrawAnim } from "../../Scripts/Anim/VEzevDrawAnim";
import { VEzevGameStartPopup } from "../../Scripts/Popup/VEzevGameStartPopup";
import VEzevHeadSelected from "../Anim/VEzevHeadSelected";

const $ = wire(VEzevGameStartPopup);

/**
 * Each word's index is used three times: in its node name, in its track name and for its start
 * time. Adding a word therefore extends the countdown without other changes.
 */
const WORDS = ["3", "2", "1", "游戏开始"];
/** Seconds that each word is shown. */
const BEAT = 0.6;

/**
 * Keys for one word that begins at the given second. It shrinks from 2.2 to 1 in 0.2 s and is gone
 * exactly one beat later. For the third word, from is 1.2: fully visible at 1.3, fading from 1.7,
 * gone at 1.8, when the fourth begins.
 */
const stamp = (from: number) =>
  ({
    scale: [
      [from, 2.2],
      [from + 0.2, 1, "backOut"],
    ],
    opacity: [
      [from, 0],
      [from + 0.1, 255],
      [from + BEAT - 0.1, 255],
      [from + BEAT, 0],
    ],
  }) as const;

/**
 * Runs 4 * 0.6 = 2.4 s. The track names word0 to word3 must match the node names below.
 */
const countDown = clip({
  duration: WORDS.length * BEAT,
  tracks: Object.fromEntries(WORDS.map((_, index) => [`word${index}`, stamp(index * BEAT)])),
});

/**
 * The icon drops in from three times its size and bounces to rest, while the text rises 15 units.
 * Both fade out together between 1 and 1.167 s.
 */
const banner = clip({
  duration: 1.167,
  tracks: {
    icon: {
      opacity: [
        [0, 0],
        [0.167, 255],
        [1, 255],
        [1.167, 0],
      ],
      scale: [
        [0, 3],
        [0.167, 0.75],
        [0.25, 1.1],
        [0.333, 0.94],
        [0.416, 1],
      ],
    },
    text: {
      opacity: [
        [0, 0],
        [0.25, 255, "sineInOut"],
        [1, 255],
        [1.167, 0],
      ],
      y: [
        [0, -75],
        [0.25, -60, "sineInOut"],
      ],
    },
  },
});

/**
 * Words of more than one character use the smaller font so that they fit. All words lie at the
 * same spot, which works because their clips do not overlap in time. VEzevDrawAnim switches the
 * cursor on by itself when it plays.
 */
export default prefab(
  VEzevGameStartPopup,
  {},
  <node name="VEzevGameStartPopup">
    <node name="animRoot">
      <ClipPlayer ref={$.animRoot} clips={{ countDown }} />
      {WORDS.map((text, index) => (
        <Text
          name={`word${index}`}
          text={text}
          title
          fontSize={text.length > 1 ? 76 : 190}
          color={GOLD}
          opacity={0}
        />
      ))}
    </node>
    <node name="toastLayer">
      <ClipPlayer ref={$.toastLayer} clips={{ banner }} />
      <Picture
        name="icon"
        frame="DiziVive|Texture/Game/dice6"
        size={[110, 115]}
        y={44}
        opacity={0}
        sprite={$.sprIcon}
      />
      <Text name="text" text="系统随机选择开始方" title fontSize={35} opacity={0} label={$.labDes} />
    </node>
    <node name="lightLayer">
      <VEzevDrawAnim ref={$.lightLayer} headSelectedPrefab={VEzevHeadSelected} />
      <Picture
        ref={wire(VEzevDrawAnim).iconSelect}
        name="iconSelect"
        frame="DiziVive|Texture/Center/cursor"
        active={false}
      />
    </node>
  </node>,
);
