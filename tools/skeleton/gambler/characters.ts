/*
 * Describes the four card players as plain data: the colours of the coat, drawn clothes, and a
 * movement for idle moments. `limbsOf` turns coat and clothes into limbs, while `show` is made
 * with `act` like the shared actions and names the same limbs. The drawings are SVG text put
 * together when the module loads, and the table at the end finds a player by id.
 */
import { ink, tones } from "../../art/kit/palette";
import { box, circle, outlined, path, paw, starPath } from "../../art/kit/shapes";
import { picture, type Picture } from "../../art/picture";
import type { Coat } from "../cat";
import type { Movement } from "../recipe";
import { act, mood, sway } from "./actions";

/** What makes one card player differ from the next. */
export interface Character {
  /**
   * Handed to `cat`, which draws the body in these colours.
   */
  coat: Coat;
  /**
   * Has no joint of its own, so it turns around its middle. Extra room on one side of the drawing
   * would shift that point.
   */
  hat: Picture;
  collar: Picture;
  /** Worn over the eyes. */
  eyewear?: Picture;
  /** What it does when it is bored. */
  show: Movement;
}

/**
 * Only `svg` gets the outline of 6. `over` is painted afterwards and lies on top, so small details
 * stay free of the thick line or bring a thinner one, as the star does with 3.
 */
const lined = (width: number, height: number, svg: string, over = "") =>
  picture(width, height, outlined(svg, 6) + over);
const stroke = (d: string, color: string, width: number) =>
  path(d, "none", `stroke="${color}" stroke-width="${width}" stroke-linecap="round"`);

/**
 * The hat is posed at rest at 0.3, so it stays on the head until the paw is up. Its turn ends at
 * 360, which looks like 0, and is named again at 1.8: otherwise `act` would add a turn of 0 there
 * and the hat would spin all the way back. Its move is not named at 1.8 and gets its rest from
 * `act`.
 */
const sheriff: Character = {
  coat: { fur: ["#ffc45c", "#ff9f2e", "#e97c14"], pale: "#fff3d9" },
  hat: lined(
    260,
    130,
    path("M78 86C76 40 90 12 108 14Q130 28 152 14C170 12 184 40 182 86Z", tones.brown.light) +
      path(
        "M10 66Q50 92 130 84Q210 92 250 66C246 108 190 120 130 120C70 120 14 108 10 66Z",
        tones.brown.body,
      ),
    box(79, 68, 102, 17, 3, tones.dark.shade) +
      outlined(path(starPath(130, 62, 20, 10), tones.yellow.body), 3),
  ),
  collar: lined(
    160,
    90,
    path("M12 12Q80 34 148 12Q132 56 80 80Q28 56 12 12Z", tones.red.body),
    [56, 80, 104].map((x, i) => circle(x, 42 + (i % 2) * 16, 5, "#fff")).join(""),
  ),
  // Throws his hat up.
  show: act(1.8, mood("happy", "laugh"), [
    [0.3, { leftPaw: { move: [-70, 240] }, hat: { move: [0, 0], turn: 0 } }],
    [0.75, { hat: { move: [0, 90], turn: 180 }, head: { turn: -6 } }],
    [1.2, { hat: { move: [0, 0], turn: 360 }, leftPaw: { move: [-30, 60] }, head: { turn: 4 } }],
    [1.8, { hat: { turn: 360 } }],
  ]),
};

/**
 * Hat and head wait at rest until 0.4, when the paw has arrived. The equal poses at 0.9 and 1.4
 * hold the bow for half a second, and `act` brings everything back by 2. The glass has an alpha of
 * 55 in hex, a third, so the eye shows through. Its centre at 172 lies 52 right of the middle of
 * 240, just as the right eye at 142 does in a picture 180 wide.
 */
const gentleman: Character = {
  coat: { fur: ["#c3d0e2", "#9aabc6", "#7385a6"], pale: "#f4f7fc" },
  hat: lined(
    200,
    150,
    path("M46 14Q100 2 154 14L144 112H56Z", "#3a3454") +
      `<ellipse cx="100" cy="118" rx="88" ry="20" fill="#3a3454"/>`,
    path("M53 82H147L144 108Q100 118 56 108Z", tones.red.body) + stroke("M66 26L70 68", "#6d6594", 8),
  ),
  collar: lined(
    130,
    80,
    path("M65 40L14 16V64ZM65 40L116 16V64Z", tones.red.shade),
    outlined(circle(65, 40, 12, tones.red.body), 4),
  ),
  eyewear: picture(
    240,
    150,
    stroke("M200 88Q222 116 206 142", tones.yellow.shade, 4) +
      circle(172, 75, 33, "#dff4ff55", `stroke="${tones.yellow.body}" stroke-width="8"`),
  ),
  // Lifts his hat and bows.
  show: act(2, mood("closed", "smile"), [
    [0.4, { leftPaw: { move: [-50, 270] }, hat: { move: [0, 0], turn: 0 }, head: { turn: 0 } }],
    [
      0.9,
      {
        leftPaw: { move: [-110, 250] },
        hat: { move: [-84, 30], turn: 32 },
        head: { turn: 12, move: [0, -14] },
      },
    ],
    [
      1.4,
      {
        leftPaw: { move: [-110, 250] },
        hat: { move: [-84, 30], turn: 32 },
        head: { turn: 12, move: [0, -14] },
      },
    ],
  ]),
};

/**
 * The beads leave out step 0, where the heart sits, and rise towards the ends as y grows
 * downwards: steps of 1 lie at 41.4, steps of 3 at 20.6. In the show the paw's seven poses run
 * from 0.3 to 1.62, and the two equal head poses keep the head tilted for about as long.
 */
const princess: Character = {
  coat: { fur: ["#ffffff", "#fff0ee", "#f6cfd2"], pale: "#ffffff" },
  hat: lined(
    150,
    130,
    path("M26 100L14 34L48 60L75 18L102 60L136 34L124 100Q75 112 26 100Z", tones.yellow.body),
    outlined(circle(75, 78, 11, tones.pink.shade), 3) +
      circle(44, 84, 6, tones.blue.body) +
      circle(106, 84, 6, tones.blue.body),
  ),
  collar: lined(
    170,
    90,
    [-3, -2, -1, 1, 2, 3]
      .map((step) => circle(85 + step * 21, 44 - step * step * 2.6, 10, tones.pink.light))
      .join(""),
    outlined(path("M85 78C54 58 66 34 85 48C104 34 116 58 85 78Z", tones.pink.shade), 4),
  ),
  eyewear: picture(240, 150, stroke("M52 62L38 52M52 72L35 68M188 62L202 52M188 72L205 68", ink, 5)),
  // Washes her face.
  show: act(2, mood("happy", "smile"), [
    [0.3, { head: { turn: 9 } }],
    ...sway(0.3, 0.22, 7, { leftPaw: { move: [-16, 150] } }, { leftPaw: { move: [-40, 190] } }),
    [1.6, { head: { turn: 9 } }],
  ]),
};

/**
 * The patch is opaque and centred at 172 like the gentleman's glass, so it hides the right eye
 * whatever picture the eyes show. The ten belly poses end at 1.37, inside the time from 0.2 to 1.5
 * in which head and paws are held still.
 */
const pirate: Character = {
  coat: { fur: ["#a58fc4", "#836cab", "#5f4c86"], pale: "#eadff7" },
  hat: lined(
    250,
    130,
    path("M10 96Q40 80 58 44Q125 -14 192 44Q210 80 240 96Q200 122 125 104Q50 122 10 96Z", "#2f2a3d"),
    stroke("M24 96Q60 110 125 95Q190 110 226 96", tones.yellow.body, 6) + paw(125, 56, 56, "#fff"),
  ),
  collar: lined(160, 90, path("M12 12Q80 36 148 12Q140 46 96 50L124 80L88 72L76 50Q22 46 12 12Z", "#2fc2b0")),
  eyewear: picture(
    240,
    150,
    stroke("M96 4L230 92", ink, 7) +
      `<ellipse cx="172" cy="76" rx="29" ry="28" fill="#2f2a3d" stroke="${ink}" stroke-width="4"/>`,
  ),
  // Laughs until his belly shakes.
  show: act(1.8, mood("happy", "laugh"), [
    [0.2, { head: { turn: -10 }, leftPaw: { move: [-6, 60] }, rightPaw: { move: [6, 60] } }],
    ...sway(0.2, 0.13, 10, { body: { scale: [1.06, 0.93] } }, { body: { scale: [0.98, 1.04] } }),
    [1.5, { head: { turn: -10 }, leftPaw: { move: [-6, 60] }, rightPaw: { move: [6, 60] } }],
  ]),
};

/** By skin id. */
export const characters: Record<string, Character> = {
  1001: sheriff,
  1002: gentleman,
  1003: princess,
  1004: pirate,
};
