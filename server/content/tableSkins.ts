/*
 * Finds the scene whose folder the path names and packs its pictures, fonts and config into one
 * archive.
 */
import fontLeftCard from "client/Common/Data/tableSkin/font_left_card.json";
import fontPlayerCard from "client/Common/Data/tableSkin/font_player_card.json";
import { sceneGround } from "server/features/dress/art/scenes";
import { scenes } from "server/features/dress/designs";
import { tableSkin } from "tools/art/kit";
import { archiveOf } from "./archives";

const fonts = { font_left_card: fontLeftCard, font_player_card: fontPlayerCard };

/** The archive of a table skin, as "skin/beach.zip". */
export function tableSkinAt(path: string): Promise<Uint8Array> | null {
  // The whole path must match. An unknown one gives a plain null, not a promise, so a caller can
  // tell before awaiting.
  const skin = scenes.find(({ folder }) => path === `skin/${folder}.zip`);
  if (!skin) return null;
  return archiveOf({ ...tableSkin(skin, fonts), bg: sceneGround(skin) }, { ...fonts, config: skin.config });
}
