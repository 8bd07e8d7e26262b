import type { Sound } from "./synth";
import { tune, type Part } from "./tune";

/** Four bars of four beats. The melody counts in half beats, and "|" stands between its bars. */
type Section = [chords: string, melody: string];

/** A piece of music as a band plays it: see `arrange`. */
export interface Score {
  beatsPerMinute: number;
  band: keyof typeof bands;
  verse: Section;
  chorus: Section;
}

/** The bass note, then three notes above it. */
const chords: Record<string, string> = {
  C: "C3 C4 E4 G4",
  D: "D3 A3 D4 F#4",
  Dm: "D3 A3 D4 F4",
  E: "E3 B3 E4 G#4",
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
    { beat, notes: fromSecondVerse("C4 . . ."), to: 110, fade: 6, volume: 0.4 * drums },
    { beat, notes: fromSecondVerse(". . A6 ."), wave: "noise", fade: 9, volume: 0.12 * drums },
    { beat, notes: fromSecondVerse(". C8 . C8"), wave: "noise", ring: 0.3, fade: 7, volume: 0.04 * drums },
  ];
  return tune(
    beatsPerMinute,
    { ...lead, beat, notes: sections.map(([, melody]) => melody.replaceAll("|", "")).join(" ") },
    { beat, notes: onChords(backing), wave: "triangle", ring: 1.6, fade: 4, volume: 0.08 },
    { beat, notes: onChords(bass), wave: "triangle", fade: 2, volume: 0.2 },
    ...(drums ? percussion : []),
  );
}
