/*
 * Draws the find-mate textures: one progress picture for each entry of `STEPS`, then the stage,
 * tag, speech bubble, arrow, frame of a choice and hearts. The progress pictures are named
 * `step_0` to `step_3` by index, so the order of `STEPS` decides which picture shows which step.
 */
import * as kit from "tools/art/kit";
import { box, circle, path } from "tools/art/kit/shapes";

const { at, faded, grey, icon, picture, stack, tones } = kit;

const STEPS = ["studio-microphone", "memo", "wrapped-gift", "revolving-hearts"];
const STEP_GAP = 76;

/** The four steps on a line: those done, the present one on a bright disc, and the rest faint. */
function steps(present: number): kit.Picture {
  // Offsets from the centre: step 0 is at -1.5 * 76 = -114 and step 3 at 114. They meet the discs
  // below, since 32 - 292 / 2 is -114 too. The 1.5 holds for four steps.
  const xOf = (step: number) => (step - 1.5) * STEP_GAP;
  const line =
    box(32, 29, 3 * STEP_GAP, 6, 3, "#6b5a9e") +
    box(32, 29, present * STEP_GAP, 6, 3, tones.pink.body) +
    STEPS.map((_, step) => {
      const fill = step > present ? "#4a3a80" : tones.pink.body;
      const x = 32 + step * STEP_GAP;
      return step === present
        ? circle(x, 32, 27, fill, `stroke="#fff" stroke-width="4"`)
        : circle(x, 32, 20, fill);
    }).join("");
  const signs = STEPS.map((name, step) => {
    const sign = icon(name, step === present ? 38 : 26);
    return at(xOf(step), 0, step > present ? faded(0.6, grey(sign)) : sign);
  });
  return stack(picture(3 * STEP_GAP + 64, 64, line), ...signs);
}

const rim = `fill-opacity="0.16" stroke="${tones.pink.light}" stroke-opacity="0.7" stroke-width="3"`;
/**
 * The box starts at x 12 to leave room for the tail, whose tip is at 0 and whose base runs 2 under
 * the box.
 */
const speech = box(12, 0, 68, 68, 22, "#fff") + path("M14 24L0 34L14 44Z", "#fff");
/**
 * Half of the stroke of 8 falls outside the box, so the frame just fills 150 by 240 without being
 * cut.
 */
const chosen = box(4, 4, 142, 232, 24, "none", `stroke="${tones.pink.shade}" stroke-width="8"`);

export default {
  ...Object.fromEntries(STEPS.map((_, step) => [`Texture/FindMate/step_${step}`, steps(step)])),
  "Texture/FindMate/stage": picture(80, 80, box(2, 2, 76, 76, 32, tones.pink.body, rim), [36, 36, 36, 36]),
  "Texture/FindMate/tag": kit.pill("pink", 132, 40),
  "Texture/FindMate/speech": picture(80, 68, speech, [36, 22, 22, 22]),
  "Texture/FindMate/arrow": kit.glyph("next", 26, tones.pink.shade, 0),
  "Texture/FindMate/chosen": stack(
    kit.room(150, 288),
    picture(150, 240, chosen),
    at(0, 118, kit.signButton("check", "pink", 44)),
  ),
  "Texture/FindMate/heart": icon("sparkling-heart", 150),
  "Texture/FindMate/petal": icon("red-heart", 30, 0),
} satisfies kit.Art;
