/*
 * Draws a whole poster from the heading on a plain white setting, then takes just the crest and
 * the title from its pictures and stacks them.
 */
import { at, poster, room, stack, type Picture, type PosterLook } from "./kit";

export type Heading = Pick<PosterLook, "title" | "slogan" | "color" | "hero" | "ornaments">;

/** A poster's title under its crest, without the scenery: 720 × 340. */
export function crestedTitle(heading: Heading): Picture {
  const art = poster({
    sky: ["#ffffff", "#ffffff"],
    ground: "#ffffff",
    horizon: "hills",
    air: "stars",
    ...heading,
  });
  return stack(
    room(720, 340),
    at(0, -72, art["Texture/Poster/crest"]!),
    at(0, 62, art["Texture/Poster/title"]!),
  );
}
