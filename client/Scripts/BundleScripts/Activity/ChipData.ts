import { Settings } from "client/FirstScene/scripts/Settings";
import { chipTexts } from "client/Scripts/Service/chips";

export interface ChipInfo {
  id: number;
  name: string;
  desc: string;
  img: string;
}

/** The nine lucky cats that players collect and give each other, by id. A reward cell can draw each. */
export const ChipConfig: Readonly<Record<number, ChipInfo>> = Object.fromEntries(
  chipTexts.map((chip) => [chip.id, { ...chip, img: Settings.chipPicture.replace("{id}", String(chip.id)) }]),
);
