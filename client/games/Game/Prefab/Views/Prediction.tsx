/*
 * Builds the view that shows how near the next bomb is, as a number in a crystal ball. Reveal pops
 * in the ball, the title and the number, then loops. The number is drawn twice with both labels
 * under one reference, so the script must write the same text to each.
 */
import { prefab, sparkles, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { pop, Rays, Sparks, through } from "../../Blocks/motion";
import { Reveal } from "../../Blocks/reveal";
import { PredictionView } from "../../Scripts/Views/PredictionView";

const $ = wire(PredictionView);

/**
 * The echo rests at opacity 0 and appears only in the loop, fading from 110 to 0 in 0.5 seconds
 * while it grows. The ball bobs from its resting y of 30 and returns there.
 */
export default prefab(
  PredictionView,
  {},
  <node name="Prediction">
    <Reveal
      view="PredictionView"
      enter={{ CrystalBall: pop(0, 0.35), title: pop(0.1), "CrystalBall/Number": pop(0.35, 0.3) }}
      loop={[
        "prediction02",
        {
          CrystalBall: { y: through(0, 2, 30, 46, 30) },
          "CrystalBall/echo": {
            scale: [
              [0, 1],
              [0.8, 1.7, "quadOut"],
            ],
            opacity: [
              [0, 110],
              [0.5, 0],
            ],
          },
        },
      ]}
      close={$.hide}
    />
    <Rays reach={440} color={0xc9a0ff} y={70} />
    <Picture name="CrystalBall" frame="Game|Texture/Effect/ball" y={30}>
      <Sparks size={[440, 440]} style={sparkles} />
      <Text name="echo" title fontSize={88} y={44} opacity={0} label={$.labels} />
      <Text name="Number" title color={0xffe95c} fontSize={88} y={44} label={$.labels} />
    </Picture>
    <Picture name="title" frame="Common|Texture/ribbon_blue" sliced size={[560, 104]} y={340}>
      <Text name="text" title text="最近的炸弹在" fontSize={46} y={8} />
    </Picture>
  </node>,
);
