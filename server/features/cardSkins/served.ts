/*
 * Draws, composes and films what the card skins need, from their designs alone. Each design gives
 * a small picture, a big one, a jingle and a preview film, and each() files them under the id of
 * the skin. The paths must agree with those in the catalogue of card skins.
 */
import { designs, type SkinDesign } from "client/games/CardSkin/Scripts/designs";
import { CardTitle } from "client/Scripts/Service/Constant";
import type { ServedPictures } from "server/content/drawings";
import type { ServedMovies } from "server/content/movies";
import type { ServedSounds } from "server/content/sounds";
import type { Movie } from "tools/animation/movie";
import { during, layer, pop, wave } from "tools/animation/timing";
import * as kit from "tools/art/kit";
import { box, shaded } from "tools/art/kit/shapes";
import { run, sound, type Sound } from "tools/sound/kit";

/**
 * The one drawing of the card, shared by both pictures and the film.
 */
const faceOf = (design: SkinDesign) => kit.skinnedCard(CardTitle[design.type]!, design);

/**
 * Makes one file for each design, keyed by its path. The films pass an empty ending, so their keys
 * are the bare card-skin/<id>.
 */
function each<File>(ending: string, make: (design: SkinDesign) => File): Record<string, File> {
  return Object.fromEntries(designs.map((design) => [`card-skin/${design.id}${ending}`, make(design)]));
}

/** A swish and four notes. No two skins have the same tune in the same key. */
function jingle({ id }: SkinDesign): Sound {
  const tunes = ["C5 E5 G5 C6", "G5 E5 G5 C6", "C6 A5 E5 A5", "E5 G5 D6 C6", "C5 G5 E5 A5"];
  // Shifts the tune by -3 to 3 semitones. Five tunes and seven keys share no factor, so the pair
  // repeats only after 35 ids. Id 10 gets the first tune unshifted, as 10 % 7 - 3 is 0; id 15 has
  // the same tune two semitones lower.
  const key = 2 ** (((id % 7) - 3) / 12);
  const notes = run(tunes[id % tunes.length]!, 0.08, {
    wave: "triangle",
    length: 0.4,
    fade: 6,
    volume: 0.28,
  });
  return sound(
    { wave: "noise", pitch: 900, to: 4200, length: 0.2, fade: 4, volume: 0.2 },
    ...notes.map((note) => ({ ...note, pitch: note.pitch * key })),
  );
}

/** The card is played, and its emblem bursts out. Filmed as media/card-skin/<id>.mp4. */
function preview(design: SkinDesign): Movie {
  const { tone, emblem, trim, name } = design;
  const [width, height] = [396, 620];
  const ground = shaded([tone.shade, tone.body], (fill) => box(0, 0, width, height, 0, fill));
  // Shared by the rays, the badge and the emblem, so that they burst out and vanish together.
  const burst = (time: number) => pop(time, 0.3) * (1 - during(time, 0.9, 1));
  const trims = Array.from({ length: 8 }, (_, index) =>
    layer("trim", kit.icon(trim, 52), (time) => {
      // Eight trims fly out 45 degrees apart, turned by 0.4 so that none goes straight sideways.
      // The first ends at about x 157, y -24: 170 away from the emblem's centre at y -90.
      const [way, turn] = [during(time, 0.32, 0.8), (index * Math.PI) / 4 + 0.4];
      const [x, y] = [Math.cos(turn) * 170 * way, Math.sin(turn) * 170 * way - 90];
      // Grows to full size in the first third of the way, and shrinks again after arriving.
      return { x, y, angle: way * 40, scale: Math.min(way * 3, 1) * (1 - during(time, 0.8, 0.95)) };
    }),
  );
  // The ground fills the whole picture, so it has to come first, with the emblem last and on top.
  const layers = [
    layer("ground", kit.picture(width, height, ground), () => ({})),
    layer("name", kit.words(name, 40), () => ({ y: 262 })),
    layer("card", faceOf(design), (time) => {
      // 0 is the card in the middle and 1 is the card moved down. It goes from y -30 at scale 1.5
      // to y 150 at scale 0.55, which clears the space for the burst, and returns at the end.
      const aside = during(time, 0.2, 0.36) - during(time, 0.88, 1);
      return { y: aside * 180 - 30, scale: 1.5 - aside * 0.95 };
    }),
    layer("rays", kit.rays(400, tone.light), (time) => ({ y: -90, scale: burst(time) })),
    ...trims,
    layer("badge", kit.skinBadge(tone), (time) => ({ y: -90, scale: 0.8 * burst(time) })),
    layer("emblem", kit.icon(emblem, 150), (time) => ({
      y: -90,
      scale: burst(time),
      angle: 10 * wave(time, 3),
    })),
  ];
  return { width, height, seconds: 2.5, layers };
}

export const pictures: ServedPictures = {
  ...each(".png", (design) => kit.stack(kit.room(260, 260), faceOf(design))),
  ...each("-big.png", (design) => kit.resized(360, faceOf(design))),
};
export const sounds: ServedSounds = each(".mp3", jingle);
/**
 * Wrapped in one more function, so loading the module films nothing. Pictures and sounds are put
 * together on loading.
 */
export const movies: ServedMovies = each("", (design) => () => preview(design));
