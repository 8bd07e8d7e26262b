import { Settings } from "client/FirstScene/scripts/Settings";
import { SKIN_IDS } from "./RodUroEnum";

/** How many lines of each type the four cats have. */
const LINES = {
  beQuery_fail: [2, 2, 3, 2],
  beQuery_succ: [2, 2, 1, 2],
  zado: [1, 2, 1, 1],
  cut: [2, 1, 2, 2],
  play_card: [2, 2, 2, 2],
  play_card3_: [1, 1, 1, 2],
  query_fail: [2, 2, 2, 2],
  query: [2, 2, 2, 2],
  super_idle: [2, 2, 2, 2],
  un_zado: [2, 2, 2, 3],
};

export type ERodUroSkinAudioType = keyof typeof LINES;

/** The files of one cat's lines of one type; none for a cat that does not exist. */
export function linesOf(skinId: number, type: ERodUroSkinAudioType): string[] {
  const length = LINES[type][SKIN_IDS.indexOf(skinId)] ?? 0;
  const folder = `${Settings.mediaBaseUrl}audio/roduro_skin/${skinId}`;
  return Array.from({ length }, (_, index) => `${folder}/${type}${index + 1}.mp3`);
}

/** Every line of every cat, as a table of sounds. */
export function allLines(): Record<string, string> {
  const types = Object.keys(LINES) as ERodUroSkinAudioType[];
  const files = SKIN_IDS.flatMap((skinId) => types.flatMap((type) => linesOf(skinId, type)));
  return Object.fromEntries(files.map((file) => [file, file]));
}
