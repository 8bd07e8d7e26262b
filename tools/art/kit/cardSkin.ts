import { at, picture, resized, room, stack, turned, type Picture } from "../picture";
import { actionCard } from "./actionCard";
import { foxHead } from "./heads";
import { icon } from "./icon";
import { tones, type Tone } from "./palette";
import { circle, outlined, path, shaded, starPath } from "./shapes";
import { twinkle } from "./riches";

/** `emblem` and `trim` name flat emoji. */
export interface SkinLook {
  tone: Tone;
  emblem: string;
  trim: string;
}

/** A card of the classic game in a skin. The golden margin tells it from a plain one in any hand. */
export function skinnedCard(name: string, { tone, emblem, trim }: SkinLook, isDouble = false): Picture {
  const one = icon(emblem, 100);
  const two = stack(room(100, 100), at(-13, -13, resized(74, one)), at(13, 13, resized(74, one)));
  const figure = stack(foxHead(["happy", "laugh"]), at(70, -92, turned(18, icon(trim, 118))));
  return stack(
    actionCard({ name, tone, emblem: isDouble ? two : one, figure, rim: tones.yellow.body }),
    at(64, -100, twinkle(26)),
    at(-14, 8, twinkle(20)),
  );
}

/** What a skin's emblem stands on. */
export function skinBadge({ light, body, shade }: Tone): Picture {
  const rosette = outlined(path(starPath(140, 140, 134, 116, 16), tones.yellow.body), 4);
  const ground = shaded([light, body], (fill) =>
    circle(140, 140, 106, fill, `stroke="${shade}" stroke-width="7"`),
  );
  return picture(280, 280, rosette + ground);
}
