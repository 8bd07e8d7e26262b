/*
 * Holds the songs as data, from which the catalogue in `songs.ts` and the audio in `served.ts` are
 * both built. A part is a pair of strings: chords parted by spaces, and a melody whose bars are
 * parted by ` | `, one bar to a chord. The key of an entry becomes the `songId` and the name of
 * the mp3, so renaming a key changes both together.
 */
import type { Score } from "tools/sound/kit";

/**
 * A note is a pitch with its beats after a colon, or half a beat without them, and a dot counts
 * the same way. A bar must come to 4, as the test demands: `D5:1.5 E5 D5:1 B4:1` is 1.5 + 0.5 + 1
 * + 1.
 */
export const scores: Record<string, Score & { name: string; singer: string }> = {
  seaside: {
    name: "海风寄来的明信片",
    singer: "橘猫乐队",
    beatsPerMinute: 96,
    band: "folk",
    verse: [
      "C G Am F",
      "E5:1 G5 E5 D5:1 C5:1 | D5:1.5 E5 D5:1 B4:1 | C5:1 E5 C5 B4:1 A4:1 | A4 C5 D5 F5 E5:1 D5:1",
    ],
    chorus: ["F G Am C", "A5:1.5 G5 A5:1 C6:1 | B5:1 A5 G5 D5:2 | E5 G5 A5:1 G5 E5 D5:1 | E5:1 D5:1 C5:2"],
  },
  lullaby: {
    name: "月亮晚安",
    singer: "小绒球",
    beatsPerMinute: 76,
    band: "musicBox",
    verse: ["F Dm Gm C", "A5:1 C6:1 A5:1.5 G5 | F5:1 A5:1 D5:2 | G5:1 Bb5:1 A5 G5 F5:1 | E5:1 G5:1 C5:2"],
    chorus: ["Bb F C F", "D6:1.5 C6 Bb5:1 D6:1 | C6:1 A5:1 F5:2 | G5 A5 Bb5:1 G5:1 E5:1 | F5:3 .:1"],
  },
  fishDance: {
    name: "小鱼干圆滚滚",
    singer: "喵喵合唱团",
    beatsPerMinute: 132,
    band: "arcade",
    verse: [
      "G Em C D",
      "G4 B4 D5 . D5 E5 D5:1 | B4 . G4 B4 E5:1 .:1 | C5 E5 G5 . G5 E5 C5:1 | D5 D5 F#5 E5 D5:1 .:1",
    ],
    chorus: [
      "C D Em G",
      "G5:1 E5 G5 . G5 A5:1 | F#5:1 D5 F#5 . A5 F#5:1 | G5 F#5 E5 D5 E5:1 B4:1 | D5 B4 A4 B4 G4:1 .:1",
    ],
  },
  rain: {
    name: "屋檐下等雨停",
    singer: "青团",
    beatsPerMinute: 84,
    band: "folk",
    verse: ["Am F C G", "A4 C5 E5:1.5 D5 C5:1 | C5 D5 A4:3 | G4 A4 C5:1 E5:1 G5:1 | E5 D5 D5:3"],
    chorus: ["F G Em Am", "A5:1 G5 A5 C6:1 A5:1 | G5:1.5 E5 D5:2 | E5 G5 E5 D5 B4:1 G4:1 | A4:3 .:1"],
  },
  lastCard: {
    name: "最后一张牌",
    singer: "拆弹小队",
    beatsPerMinute: 140,
    band: "arcade",
    verse: [
      "Dm Dm Bb C",
      "D5 . D5 F5 . D5 A4:1 | D5 . F5 G5 A5:1 F5:1 | Bb4 . D5 F5 . D5 Bb4:1 | C5 E5 G5 E5 C5:1 E5:1",
    ],
    chorus: [
      "Bb C Am Dm",
      "F5:1.5 G5 Bb5:1 A5:1 | G5:1.5 E5 C5:1 G5:1 | A5 G5 E5 C5 E5:1 A5:1 | F5 E5 D5:2 .:1",
    ],
  },
  starTrain: {
    name: "开往星星的夜班车",
    singer: "小绒球",
    beatsPerMinute: 104,
    band: "musicBox",
    verse: ["C Em F G", "G5 C6 E6:1 D6 C6 G5:1 | G5 B5 E6:1 B5:2 | A5 C6 F6:1 E6 D6 C6:1 | D6:1.5 B5 G5:2"],
    chorus: ["Am F G C", "E6:1 C6 E6 A5:2 | F6:1 E6 C6 A5:1 C6:1 | D6 E6 D6 B5 G5:1 B5:1 | C6:3 .:1"],
  },
};
