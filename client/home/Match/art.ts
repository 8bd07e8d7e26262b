/*
 * Draws the pictures of the lobby and its rooms in code. The export maps the name of each texture
 * to a picture put together from the kit's shapes, icons and words. The table and the radar are
 * composed once when the module loads, while place and stamp are patterns for the seats and the
 * marks on them.
 */
import { catHead } from "client/games/Zoz/cat.skeletons";
import * as kit from "tools/art/kit";
import { circle, glowing, path, paw, shaded } from "tools/art/kit/shapes";

const { ink, tones } = kit;

/** The lobby's table, with a green cloth and a picture in its middle. */
const table = (() => {
  const size = 400;
  const middle = size / 2;
  const cloth = shaded(["#8fd6a0", "#5fb680", "#3f9a6c"], (fill) => circle(middle, middle - 4, 158, fill));
  // Six paws on a ring of radius 116. As y grows downwards, angle 0 is at the bottom, at (200,
  // 312), and angle 180 at the top, at (200, 80).
  const prints = [0, 60, 120, 180, 240, 300].map((angle) => {
    const turn = (angle * Math.PI) / 180;
    return paw(middle + Math.sin(turn) * 116, middle - 4 + Math.cos(turn) * 116, 40, "#fff", `opacity="0.2"`);
  });
  // Painted from back to front: the shadow, then discs that shrink from 188 to 163 so that each
  // leaves a rim of the one before, then the cloth of 158 with its glow and the paws.
  const board = kit.picture(
    size,
    size,
    `<ellipse cx="${middle}" cy="${middle + 16}" rx="196" ry="184" fill="#3b2a52" fill-opacity="0.22"/>` +
      circle(middle, middle, 188, ink) +
      circle(middle, middle, 182, tones.brown.shade) +
      circle(middle, middle - 6, 180, tones.brown.body) +
      circle(middle, middle - 9, 172, tones.brown.light) +
      circle(middle, middle - 4, 163, tones.brown.shade) +
      cloth +
      glowing("#eaffd6", 0.6, (fill) => circle(middle, middle - 20, 140, fill)) +
      prints.join(""),
  );
  const card = kit.resized(74, kit.cardBack());
  // Later pictures cover earlier ones, so the upright card lies over the two that are turned by 16
  // degrees.
  return kit.stack(
    board,
    kit.at(-38, 2, kit.turned(-16, card)),
    kit.at(38, 2, kit.turned(16, card)),
    kit.at(0, -4, card),
  );
})();

/** An empty seat: a dashed ring with a sign in it. */
function place(sign: kit.Picture, ground: string, edge: string): kit.Picture {
  const size = 160;
  const middle = size / 2;
  // The ring's stroke reaches from 70 to 76 and so ends flush with the ground. Its round caps add
  // 3 at both ends of a dash, so 22 and 14 look like 28 and 8.
  const svg =
    circle(middle, middle, 76, ground) +
    `<circle cx="${middle}" cy="${middle}" r="73" fill="none" stroke="${edge}" stroke-width="6" stroke-dasharray="22 14" stroke-linecap="round"/>`;
  return kit.stack(kit.picture(size, size, svg), sign);
}

/** A mark on the corner of a seat. */
const stamp = (text: string, color: kit.Color) =>
  kit.stack(kit.pill(color, 40 + text.length * 26, 44), kit.at(0, 1, kit.words(text, 24, "#fff", 2.5)));

/** The radar that turns during the matching. */
const radar = (() => {
  const size = 112;
  const middle = size / 2;
  const rings = [39, 22].map(
    (radius) =>
      `<circle cx="${middle}" cy="${middle}" r="${radius}" fill="none" stroke="#7fe0c2" stroke-opacity="0.6" stroke-width="3"/>`,
  );
  // A sector of 60 degrees: from the centre (56, 56) up to (56, 7), along an arc of radius 49 to
  // (98.4, 31.5). It stays within the screen's radius of 50.
  const beam = path(`M${middle} ${middle}V7A49 49 0 0 1 98.4 31.5Z`, "#b9ec5e", `opacity="0.85"`);
  const screen = circle(middle, middle, 56, ink) + circle(middle, middle, 50, "#1f5a63");
  return kit.picture(size, size, `${screen}${rings.join("")}${beam}`);
})();

/** The faces that cycle on empty seats during the matching. */
const strangers: [face: string, color: kit.Color][] = [
  ["panda", "green"],
  ["fox", "blue"],
  ["tiger-face", "yellow"],
  ["rabbit-face", "purple"],
  ["frog", "pink"],
  ["koala", "orange"],
  ["lion", "green"],
  ["penguin", "yellow"],
];

/**
 * The order of the strangers gives their names, from face_0 for the panda to face_7 for the
 * penguin. A stamp's width follows its text: three characters make 40 + 3 * 26 = 118.
 */
export default {
  "Texture/table": table,
  "Texture/bomb": kit.icon("bomb", 104),
  "Texture/cat": catHead("glare", "hiss", 132),
  "Texture/strength": kit.icon("high-voltage", 56),
  "Texture/radar": radar,
  ...Object.fromEntries(
    strangers.map(([face, color], index) => [`Texture/face_${index}`, kit.avatar(face, color, 128)]),
  ),
  "Texture/seat_empty": place(kit.glyph("plus", 84, "#ff9d2e", 0), "#fff6de", "#ffb14a"),
  "Texture/seat_foe": place(kit.glyph("question", 84, "#fff", 0), "#7a4a72", "#e9b3d0"),
  "Texture/frame_red": kit.framed("red"),
  "Texture/frame_green": kit.framed("green"),
  "Texture/notice": kit.pill("dark", 150, 124),
  "Texture/together": kit.icon("handshake", 96),
  "Texture/versus": kit.stack(kit.room(170, 120), kit.words("VS", 84, "#ffe14d", 8)),
  "Texture/owner": kit.icon("crown", 68),
  "Texture/ready": stamp("已准备", "green"),
  "Texture/in_game": stamp("游戏中", "blue"),
  "Texture/kick": kit.signButton("close", "red", 60),
  "Texture/exchange": kit.signButton("refresh", "blue", 60),
} satisfies kit.Art;
