/*
 * Draws the chat toolbar's buttons and plates; the microphone and ear share one function for their
 * three states.
 */
import * as kit from "tools/art/kit";

const { at, disc, icon, penSign, pill, stack, tones, voiceStrokes } = kit;

function looks(device: "mic" | "ear"): kit.Art {
  const sign = at(0, -1, penSign(voiceStrokes[device], 42));
  // The slash comes last so that it crosses the sign. The disabled look is made from this picture,
  // greyed and faded, so it keeps the slash too.
  const off = stack(disc("dark", 68), sign, penSign(voiceStrokes.slash, 42, tones.red.light));
  return {
    [`Texture/ChatToolbar/${device}_on`]: stack(disc("green", 68), sign),
    [`Texture/ChatToolbar/${device}_off`]: off,
    [`Texture/ChatToolbar/${device}_disabled`]: kit.faded(0.5, kit.grey(off)),
  };
}

export default {
  ...looks("mic"),
  ...looks("ear"),
  /** On a prop card that is chosen. It is seen in the lobby, where this sheet is loaded anyway. */
  "Texture/check_green": kit.signButton("check", "green", 40),
  "Texture/ChatToolbar/gift": stack(disc("orange"), at(0, -2, icon("wrapped-gift", 54))),
  "Texture/ChatToolbar/message": stack(disc("blue"), icon("speech-balloon", 54)),
  "Texture/ChatToolbar/channel": pill("green", 74, 40),
  "Texture/ChatToolbar/scope_all": pill("dark", 270, 68),
  "Texture/ChatToolbar/scope_team": pill("blue", 270, 68),
  "Texture/ChatToolbar/scope_knob": pill("orange", 130, 56),
} satisfies kit.Art;
