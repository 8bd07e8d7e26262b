/*
 * Holds the background tracks as notes and turns them into sounds when the module loads. The home
 * track is written out voice by voice for `tune`; the others are scores of chords and melody,
 * which `arrange` sets for a named band. The cat's score serves twice, the second time faster and
 * with another band, so an edit to its notes changes both tracks.
 */
import { arrange, tune, type Score, type Sound } from "tools/sound/kit";

/**
 * Melody, chords and bass each add up to 32 beats, eight bars of four. An edit to one must keep
 * that length, or it drifts apart from the others.
 */
const home = tune(
  116,
  {
    notes: `E5 G5:.5 E5:.5 C5 G4   A4:.5 C5:.5 E5 D5:.5 C5:.5 A4   A4:.5 C5:.5 F5 E5:.5 D5:.5 C5   D5:1.5 B4:.5 G4 .
              E5 G5:.5 E5:.5 C6 G5   A5:.5 G5:.5 E5 C5:.5 D5:.5 E5   F5:.5 E5:.5 D5 C5:.5 D5:.5 B4   C5:2 . G4:.5 B4:.5`,
    ...{ wave: "triangle", volume: 0.3, ring: 1.6 },
  },
  {
    notes: `. E4+G4 . E4+G4  . C4+E4 . C4+E4  . C4+F4 . C4+F4  . B3+F4 . B3+F4
              . E4+G4 . E4+G4  . C4+E4 . C4+E4  . C4+F4 . B3+F4  . E4+G4 . E4+G4`,
    ...{ volume: 0.1, fade: 6 },
  },
  {
    notes:
      "C3 G3 C3 G3  A2 E3 A2 E3  F2 C3 F2 C3  G2 D3 G2 D3  C3 G3 C3 G3  A2 E3 A2 E3  F2 C3 G2 D3  C3 G2 C3 G2",
    ...{ wave: "triangle", volume: 0.26, fade: 3 },
  },
);

/** On tiptoe round the bombs, then a chase. */
const classic: Score = {
  beatsPerMinute: 116,
  band: "folk",
  verse: [
    "Am Am Dm E",
    "A4 . C5 . E5 D#5 E5 . | A5 . E5 . C5 B4 A4 . | D5 . F5 . A5 G#5 A5 . | G#5 E5 B4 D5 E5:1 .:1",
  ],
  chorus: [
    "F C Dm E",
    "A5:1 F5 A5 C6:1 A5 F5 | G5:1 E5 G5 C5:1 .:1 | F5 E5 D5 F5 A5:1 F5 D5 | E5 . G#5 . B5 G#5 E5 .",
  ],
};

/** The cat of Duver Izu dozes. */
const cat: Score = {
  beatsPerMinute: 108,
  band: "musicBox",
  verse: ["Am C F G", "A4 C5 E5 A5 G5:1 E5:1 | G5 E5 C5 E5 G5:2 | F5 A5 F5 C5 A4:1 C5:1 | E5 D5 B4 G4 D5:2"],
  chorus: ["F G Em Am", "C6:1 A5 F5 A5:1 C6:1 | B5:1 G5 D5 G5:2 | E5 G5 B5 G5 E5 D5 B4:1 | C5 B4 A4:2 .:1"],
};

/** The background music, by the names of its files. */
export const music: Record<string, Sound> = {
  main_bgm: home,
  game_bgm: arrange(classic),
  bgm_normal: arrange(cat),
  bgm_speedUp: arrange({ ...cat, beatsPerMinute: 152, band: "arcade" }),
};
