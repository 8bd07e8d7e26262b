/*
 * Builds the activity's pictures as one table from texture path to picture. The shared poster set
 * is spread first and the activity's own entries follow, so an own entry would win if both used
 * the same path.
 */
import * as kit from "tools/art/kit";

const { at, icon, ink, picture, stack } = kit;

const glass = picture(
  420,
  420,
  `<rect x="4" y="4" width="412" height="412" rx="150" fill="#d9f3ff" stroke="${ink}" stroke-width="7"/>
   <rect x="20" y="20" width="380" height="380" rx="136" fill="#f0fbff"/>`,
);
const gleam = picture(
  420,
  420,
  `<path d="M52 170Q56 66 160 50" fill="none" stroke="#fff" stroke-width="18" stroke-linecap="round"/>`,
);
/**
 * The shape is drawn in a box of 100 units and scaled, so size 38 gives a scale of 0.38. It is
 * drawn twice: the stroked copy lies below, and the filled copy hides the inner half of the stroke
 * and the seams between stems and heads.
 */
function note(size: number, fill: string): kit.Picture {
  const shape = `<path d="M32 22L86 10V70H76V32L42 40V80H32Z"/><ellipse cx="26" cy="80" rx="16" ry="13"/><ellipse cx="70" cy="70" rx="16" ry="13"/>`;
  const svg = `<g stroke="${ink}" stroke-width="9" stroke-linejoin="round">${shape}</g><g fill="${fill}">${shape}</g>`;
  return picture(size, size, `<g transform="scale(${size / 100})">${svg}</g>`);
}

/**
 * Position decides both path and motif: pink is ball_0 with a star, yellow is ball_1 with a note.
 * Reordering the colours therefore changes what each path shows.
 */
const balls = (["pink", "yellow", "blue", "green", "purple"] as const).map((color, index) => [
  `Texture/ball_${index}`,
  stack(kit.disc(color, 80), at(0, -2, index % 2 ? note(38, "#fff") : icon("star", 40))),
]);

export default {
  ...kit.poster({
    title: "新年音乐派对",
    slogan: "收集音符 奏响新岁乐章",
    sky: ["#241468", "#b04fd6"],
    ground: "#43248f",
    color: "purple",
    horizon: "city",
    air: "fireworks",
    hero: "guitar",
    ornaments: ["saxophone", "drum"],
  }),
  "Texture/icon_music": note(160, "#f47bfe"),
  "Texture/glass": glass,
  "Texture/gleam": gleam,
  "Texture/stand": kit.panel("red"),
  "Texture/trumpet": icon("trumpet", 120),
  "Texture/keys": icon("musical-keyboard", 110),
  ...Object.fromEntries(balls),
} satisfies kit.Art;
