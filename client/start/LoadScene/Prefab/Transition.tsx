/*
 * Builds the screen that covers a change of scene. TransitionUtil gets a player with two clips:
 * one loops while the game loads, the other fades and enlarges the picture to uncover what is
 * behind. MatchFound, a second component in the same tree, gets the logo, the hidden banner and
 * the confetti. The clips find their nodes by path, so track keys and node names must change
 * together.
 */
import {
  BlockInput,
  clip,
  ClipPlayer,
  confetti,
  Particles,
  prefab,
  Widget,
  wire,
  type Content,
} from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import EnterProgress from "client/FirstScene/Prefab/EnterProgress";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { MatchFound } from "client/Scripts/Component/MatchFound";
import { TransitionUtil } from "client/Scripts/Component/TransitionUtil";

const $ = wire(TransitionUtil);
/**
 * Two components are wired in one tree, so a ref must come from the right one: $ fills
 * TransitionUtil, $found fills MatchFound.
 */
const $found = wire(MatchFound);

/** A fan behind the fox, from left to right. */
const CARDS = ["card_wand", "card_shield", "card_bomb", "card_ball", "card_gift"];
/**
 * The index of the centre card: 2 for five cards.
 */
const MIDDLE = (CARDS.length - 1) / 2;
const SPREAD = 25;

const fan: Record<string, { angle: [number, number, "sineInOut"?][] }> = {};
for (const [index, card] of CARDS.entries()) {
  // Degrees from upright, positive to the left: 50, 25, 0, -25 and -50 for the five cards.
  const open = (MIDDLE - index) * SPREAD;
  // The fan breathes between 86 and 108 percent of that: the first card goes from 43 to 54 degrees
  // and back, while the middle one stays at 0. First and last values are equal, so the loop has no
  // jump.
  fan[`middle/fan/${card}`] = {
    angle: [
      [0, open * 0.86],
      [1.2, open * 1.08, "sineInOut"],
      [2.4, open * 0.86, "sineInOut"],
    ],
  };
}

/**
 * The opacity and scale tracks hold one value each: they undo the opacity 0 and scale 1.25 at
 * which loadingHide ends. The rays stop at -30 and start again from 0, which goes unnoticed only
 * if their picture repeats every 30 degrees.
 */
const loadingLoop = clip({
  duration: 2.4,
  loop: true,
  tracks: {
    "": { opacity: [[0, 255]] },
    middle: { scale: [[0, 1]] },
    "middle/rays": {
      angle: [
        [0, 0],
        [2.4, -30],
      ],
    },
    "middle/fox": {
      y: [
        [0, 0],
        [0.6, 22, "sineInOut"],
        [1.2, 0, "sineInOut"],
        [1.8, 22, "sineInOut"],
        [2.4, 0, "sineInOut"],
      ],
      angle: [
        [0, -3],
        [1.2, 3, "sineInOut"],
        [2.4, -3, "sineInOut"],
      ],
    },
    ...fan,
  },
});

/** The new scene shows through. */
const loadingHide = clip({
  duration: 0.5,
  tracks: {
    "": {
      opacity: [
        [0, 255],
        [0.1, 255],
        [0.5, 0, "quadOut"],
      ],
    },
    middle: {
      scale: [
        [0, 1],
        [0.5, 1.25, "quadIn"],
      ],
    },
  },
});

/**
 * The cards turn about a point below their lower edge, which is what spreads them into a fan.
 * Their zIndex falls from 0 in the middle to -2 at the ends, so the middle card lies on top.
 */
export default prefab(
  TransitionUtil,
  {},
  <node name="Transition" size={[750, 1334]}>
    <ClipPlayer ref={$.animation} clips={{ loadingLoop, loadingHide }} />
    <node ref={$.shield} name="shield" size={[2000, 3000]}>
      <BlockInput />
    </node>
    <Picture name="background" frame="FirstScene|Texture/background" size={[750, 1624]}>
      <CoverScreen />
    </Picture>
    <node name="middle" y={-10}>
      <Picture name="rays" frame="Common|Texture/rays" size={[1100, 1100]} />
      <node name="fan" y={-150}>
        {CARDS.map((card, index): Content => (
          <Picture
            name={card}
            frame={`LoadScene|Texture/Transition/${card}`}
            anchor={[0.5, -0.45]}
            zIndex={-Math.abs(MIDDLE - index)}
          />
        ))}
      </node>
      <node name="fox">
        <Picture frame="FirstScene|Texture/fox" y={-150} />
      </node>
    </node>
    <node name="head" y={330}>
      <MatchFound fanfare="Common|Sound/success" />
      <Picture ref={$found.logo} name="logo" frame="FirstScene|Texture/logo" />
      <node ref={$found.banner} name="found" active={false}>
        <node name="confetti" size={[300, 10]} y={-60}>
          <Particles ref={$found.confetti} frame="Common|Texture/dash" style={confetti} playOnLoad={false} />
        </node>
        <Picture name="ribbon" frame="Common|Texture/ribbon" sliced size={[620, 130]}>
          <Text text="匹配成功" title fontSize={78} y={10} />
        </Picture>
      </node>
    </node>
    <node name="bottom" size={[640, 130]}>
      <Widget bottom={190} centerX={0} />
      <EnterProgress ref={$.enterProgress} />
    </node>
    <Text name="version" title fontSize={24} text="版本号" label={$.versionLabel} />
    <TextButton
      ref={$.contactNode}
      name="contact"
      frame="FirstScene|Texture/pill"
      x={-275}
      size={[150, 60]}
      fontSize={26}
      text="联系客服"
      click={$.onClickContact}
    />
  </node>,
);
