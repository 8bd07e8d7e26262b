/*
 * Draws the poster of the prayer activity and the textures of its lanterns and floating wishes.
 * One lantern picture for each kind is built first and then used three times: as the lantern
 * texture, small on the wish strip, and, for the first kind, as the hero of the poster. Texture
 * names count kinds from 1, while the arrays here count from 0.
 */
import * as kit from "tools/art/kit";
import { box, circle, outlined, path } from "tools/art/kit/shapes";

const { at, icon, picture, stack, tones, words } = kit;

/** 150 × 180: a body of paper between its cord and its tassel, with a light in it. */
function lantern(body: kit.Picture): kit.Picture {
  // The cord reaches from y 6 to 30 and the tassel from 140 to 174, both centred on x 75, the
  // middle of the 150 wide picture.
  const fittings = box(72, 6, 6, 24, 3, tones.red.shade) + path("M75 140L64 174H86Z", tones.red.body);
  const caps = box(53, 22, 44, 16, 6, tones.yellow.body) + box(55, 126, 40, 16, 6, tones.yellow.body);
  return stack(picture(150, 180, outlined(fittings, 3) + outlined(caps, 3)), at(0, -8, body));
}

function globe(): kit.Picture {
  // The ribs share the centre of the paper and differ only in width, which makes the flat ellipse
  // look round.
  const rib = (width: number) =>
    `<ellipse cx="68" cy="52" rx="${width}" ry="46" fill="none" stroke="#ffd15c" stroke-width="2.5"/>`;
  const paper = outlined(`<ellipse cx="68" cy="52" rx="62" ry="47" fill="${tones.red.body}"/>`, 4);
  return stack(
    picture(136, 104, paper + rib(46) + rib(26) + circle(68, 52, 26, "#ffd93b")),
    words("福", 36, tones.red.shade, 0),
  );
}

/**
 * Lanterns and papers are matched by index, so the two lists must keep the same order and length.
 */
const lanterns = [lantern(globe()), lantern(icon("lotus", 124)), lantern(icon("rabbit-face", 118))];
const papers = [tones.orange, tones.pink, tones.purple];

/** The three pieces of the strip that a floating wish is written on, cut from one band. */
function strip(kind: number): kit.Art {
  const { light, body } = papers[kind]!;
  // Each piece shows a window onto a band that is wider than itself. The left one sees 0 to 76 of
  // a band 160 wide, so only the left end is rounded. The middle starts the band at -60 and sees
  // neither end. The right band runs from -60 to 176, just where its picture stops, so only the
  // right end is rounded.
  const band = (x: number, width: number) =>
    box(x, 0, width, 70, 35, body) + box(x + 4, 4, width - 8, 62, 31, light);
  // The small lantern is placed right of the centre, and only the right piece carries it.
  const hanging = at(54, 0, kit.resized(58, lanterns[kind]!));
  return {
    [`Texture/Wish/left_${kind + 1}`]: picture(76, 70, band(0, 160)),
    [`Texture/Wish/mid_${kind + 1}`]: picture(16, 70, band(-60, 160), [4, 0, 4, 0]),
    [`Texture/Wish/right_${kind + 1}`]: stack(picture(176, 70, band(-60, 236)), hanging),
    [`Texture/lantern_${kind + 1}`]: lanterns[kind]!,
  };
}

export default {
  ...kit.poster({
    title: "花灯祈愿",
    slogan: "放一盏花灯 许一个心愿",
    sky: ["#1b1446", "#d1544a"],
    ground: "#4a1d4f",
    color: "red",
    horizon: "roofs",
    air: "stars",
    light: "moon",
    hero: lanterns[0]!,
    ornaments: ["lotus", "rabbit-face"],
  }),
  ...strip(0),
  ...strip(1),
  ...strip(2),
  "Texture/Wish/own": picture(
    100,
    90,
    box(3, 3, 94, 84, 42, "#ffd93b", `fill-opacity="0.45" stroke="#fff08a" stroke-width="4"`),
    [46, 0, 46, 0],
  ),
  "Texture/night": kit.nightPlate("#241650", tones.orange.body),
  "Texture/chosen": kit.panel("yellow"),
} satisfies kit.Art;
