/*
 * Draws the pictures of the profile page and the profile alert as a table from texture paths to
 * pictures. Small helpers give badges of one sort the same build, while the table chooses their
 * colours, texts and signs.
 */
import * as kit from "tools/art/kit";
import { box, circle, paw, shaded } from "tools/art/kit/shapes";

/**
 * Taken out of the kit because the table uses them so often; the rarer helpers keep their `kit.`
 * prefix.
 */
const { at, faded, icon, picture, stack, tones, words } = kit;

/** Light enough for a nickname of any colour. */
const banner = picture(
  702,
  212,
  shaded(["#cdeeff", "#fff"], (fill) => box(0, 0, 702, 212, 26, fill)) +
    paw(560, 60, 70, "#fff", `opacity="0.7"`) +
    paw(470, 150, 54, tones.blue.light, `opacity="0.2"`),
);

/**
 * Draws a white sign on a disc that fills the 36 by 36 picture. `sign` is SVG path data in those
 * coordinates, for instance a ring of radius 5.5 around (15.5, 20.5) for the male one.
 */
function sex(color: kit.Color, sign: string): kit.Picture {
  // Without `fill="none"` SVG would fill the ring of the sign black.
  const stroke = `fill="none" stroke="#fff" stroke-width="3.4" stroke-linecap="round" stroke-linejoin="round"`;
  return picture(36, 36, `${circle(18, 18, 18, tones[color].body)}<path d="${sign}" ${stroke}/>`);
}

/**
 * The width is not measured from the text, so a longer text needs a larger one: 72 for 月卡, 112 for
 * 至尊月卡.
 */
const mark = (color: kit.Color, text: string, width: number) =>
  stack(kit.pill(color, width, 40), at(0, 0, words(text, 21, "#fff", 2.5)));

/**
 * In `level` the four 19s repeat the corner radius, which leaves 2 of the 40 pixels between the
 * corners. `vacant` keeps a margin of 2 around its circle, 54 less 52.
 */
export default {
  "Texture/Profile/banner": banner,
  "Texture/Profile/tab_off": kit.tab("white"),
  "Texture/Profile/uid_bg": kit.pill("dark", 80, 48),
  "Texture/Profile/vip_uid_bg": kit.pill("orange", 80, 48),
  "Texture/Profile/level": picture(40, 40, box(0, 0, 40, 40, 19, tones.green.shade), [19, 19, 19, 19]),
  "Texture/Profile/edit": kit.signButton("edit", "blue", 60),
  "Texture/Profile/more": kit.signButton("more", "blue", 60),
  "Texture/Profile/place": icon("round-pushpin", 30),
  "Texture/Profile/down": kit.glyph("down", 32, "#846751", 0),
  "Texture/Profile/next": kit.glyph("next", 32, "#846751", 0),
  "Texture/Profile/monthly": mark("blue", "月卡", 72),
  "Texture/Profile/supreme": mark("purple", "至尊月卡", 112),
  "Texture/Profile/pass": stack(kit.pill("pink", 84, 40), at(-22, -1, icon("star", 30))),
  "Texture/Profile/nest": stack(kit.disc("pink", 96), at(0, -3, picture(76, 76, circle(38, 38, 38, "#fff")))),
  "Texture/Profile/no_ring": faded(0.75, kit.grey(icon("ring", 58))),
  "Texture/Profile/vacant": stack(
    picture(108, 108, circle(54, 54, 52, "#fff")),
    kit.glyph("person", 60, tones.grey.body, 0),
  ),
  "Texture/Profile/place_1": kit.row("yellow"),
  "Texture/Profile/place_2": kit.row("grey"),
  "Texture/Profile/place_3": kit.row("orange"),
  "Texture/Profile/no_likes": faded(0.6, icon("thumbs-up", 120)),
  "Texture/PersonalProfileAlert/male": sex(
    "blue",
    "M15.5 26a5.5 5.5 0 1 0 0-11a5.5 5.5 0 0 0 0 11M20 16L26 10M20.5 10H26V15.5",
  ),
  "Texture/PersonalProfileAlert/female": sex(
    "pink",
    "M18 19.5a5.5 5.5 0 1 0 0-11a5.5 5.5 0 0 0 0 11M18 20V29M14 25H22",
  ),
  "Texture/PersonalProfileAlert/liked": icon("thumbs-up", 44),
  "Texture/PersonalProfileAlert/unlike": kit.grey(icon("thumbs-up", 44)),
} satisfies kit.Art;
