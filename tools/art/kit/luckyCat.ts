/*
 * Draws a waving cat with a coin from shapes placed by hand. Fur and collar take the tones asked
 * for, while the pink of ears and cheeks and the gold of the coin are fixed. The shapes are listed
 * from back to front, and the character is laid over them last.
 */
import { at, picture, stack, type Picture } from "../picture";
import { ink, tones, type Color } from "./palette";
import { box, circle, outlined, path } from "./shapes";
import { words } from "./words";

/** A cat that waves luck in, with one character on its coin. 160 × 160. */
export function luckyCat(fur: Color, collar: Color, character: string): Picture {
  const { light, body, shade } = tones[fur];
  const line = (d: string, width = 3.5) =>
    path(d, "none", `stroke="${ink}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`);
  const trunk = path("M42 84Q26 124 36 146Q40 154 54 154H106Q120 154 124 146Q134 124 118 84Z", body);
  const paw = path("M112 104Q150 98 150 56Q150 42 138 42Q126 42 125 58Q124 76 110 82Z", body);
  const head = path("M34 46L32 10L60 24Q78 19 96 24L124 10L122 46Q134 92 78 94Q22 92 34 46Z", body);
  // Trunk and paw share one outline, so no dark line cuts the shoulder. The collar comes before
  // the head, whose chin then covers part of its upper edge.
  const svg = [
    outlined(trunk + paw, 4),
    circle(138, 55, 6, "#ff9db4"),
    outlined(box(40, 84, 78, 17, 8, tones[collar].body), 3),
    outlined(head, 4),
    path("M39 20L53 27L40 38ZM117 20L103 27L116 38Z", "#ff9db4"),
    path("M66 23L70 38L74 22ZM82 22L86 38L90 23Z", shade),
    `<ellipse cx="78" cy="74" rx="24" ry="16" fill="${light}"/>`,
    circle(46, 70, 8, "#ff7f96", `fill-opacity="0.6"`) + circle(110, 70, 8, "#ff7f96", `fill-opacity="0.6"`),
    line("M49 58Q57 47 65 58M91 58Q99 47 107 58", 4.5),
    line("M66 72Q72 80 78 70Q84 80 90 72", 3),
    path("M73 64H83L78 70Z", ink),
    outlined(circle(46, 146, 10, light) + circle(114, 146, 10, light), 3),
    outlined(circle(80, 126, 24, tones.yellow.shade), 3),
    circle(80, 125, 20, tones.yellow.body),
  ];
  // Offsets count from the centre, so 80 + 45 = 125 puts the character in the middle of the coin's
  // face.
  return stack(picture(160, 160, svg.join("")), at(0, 45, words(character, 28, tones.red.shade, 0)));
}
