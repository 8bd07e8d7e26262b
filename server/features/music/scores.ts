import { tune, type Part, type Sound } from "tools/sound/kit";

/** Four bars of four beats. The melody counts in half beats, and "|" stands between its bars. */
type Section = [chords: string, melody: string];

export interface Score {
  name: string;
  singer: string;
  beatsPerMinute: number;
  band: keyof typeof bands;
  verse: Section;
  chorus: Section;
}

export const scores: Record<string, Score> = {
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

/** The bass note, then three notes above it. */
const chords: Record<string, string> = {
  C: "C3 C4 E4 G4",
  D: "D3 A3 D4 F#4",
  Dm: "D3 A3 D4 F4",
  Em: "E3 B3 E4 G4",
  F: "F2 A3 C4 F4",
  G: "G2 B3 D4 G4",
  Gm: "G2 Bb3 D4 G4",
  Am: "A2 A3 C4 E4",
  Bb: "Bb2 Bb3 D4 F4",
};

interface Band {
  lead: Omit<Part, "notes">;
  /** One bar each. The digits are places in its chord. */
  backing: string;
  bass: string;
  /** The volume of the drums. */
  drums: number;
}

const bands = {
  folk: {
    lead: { wave: "triangle", attack: 0.03, fade: 1.4, volume: 0.26 },
    backing: "1 2 3 2 1 2 3 2",
    bass: "0:1.5 0 0:2",
    drums: 0.6,
  },
  musicBox: {
    lead: { wave: "sine", ring: 2, fade: 5, volume: 0.26 },
    backing: "1 3 2 3 1 3 2 3",
    bass: "0:4",
    drums: 0,
  },
  arcade: {
    lead: { wave: "square", ring: 0.9, fade: 1.6, volume: 0.17 },
    backing: ". 1+2+3 . 1+2+3 . 1+2+3 . 1+2+3",
    bass: "0:1 0 0 0:1 0 0",
    drums: 1,
  },
} satisfies Record<string, Band>;

/** The verse twice, then the chorus twice. The drums come in with the second verse. */
export function arrange({ beatsPerMinute, band, verse, chorus }: Score): Sound {
  const { lead, backing, bass, drums }: Band = bands[band];
  const sections = [verse, verse, chorus, chorus];
  const bars = sections.flatMap(([names]) => names.split(" ")).map((name) => chords[name]!.split(" "));
  const onChords = (bar: string) =>
    bars.map((chord) => bar.replace(/(?<=^|[ +])\d/g, (place) => chord[Number(place)]!)).join(" ");
  const fromSecondVerse = (twoBeats: string) => `.:16 ${`${twoBeats} `.repeat(24)}`;
  const beat = 0.5;
  const percussion: Part[] = [
    { beat, notes: fromSecondVerse("C3 . . ."), to: 45, fade: 6, volume: 0.4 * drums },
    { beat, notes: fromSecondVerse(". . A6 ."), wave: "noise", fade: 9, volume: 0.12 * drums },
    { beat, notes: fromSecondVerse(". C8 . C8"), wave: "noise", ring: 0.3, fade: 7, volume: 0.04 * drums },
  ];
  return tune(
    beatsPerMinute,
    { ...lead, beat, notes: sections.map(([, melody]) => melody.replaceAll("|", "")).join(" ") },
    { beat, notes: onChords(backing), wave: "triangle", ring: 1.6, fade: 4, volume: 0.08 },
    { beat, notes: onChords(bass), fade: 2, volume: 0.24 },
    ...(drums ? percussion : []),
  );
}
