import { strToU8, zipSync } from "fflate";
import fontLeftCard from "client/Common/Data/tableSkin/font_left_card.json";
import fontPlayerCard from "client/Common/Data/tableSkin/font_player_card.json";
import { sceneGround } from "server/features/dress/art/scenes";
import { scenes } from "server/features/dress/designs";
import { tableSkin } from "tools/art/kit";
import { cached } from "tools/bundles/cache";
import { png } from "./drawings";

const fonts = { font_left_card: fontLeftCard, font_player_card: fontPlayerCard };

/** The archive of a table skin, as "skin/beach.zip". Drawn once and kept on the disk. */
export function tableSkinAt(path: string): Promise<Uint8Array> | null {
  const skin = scenes.find(({ folder }) => path === `skin/${folder}.zip`);
  if (!skin) return null;
  const pictures = Object.entries({ ...tableSkin(skin, fonts), bg: sceneGround(skin) });
  return cached("skins", [skin.config, fonts, pictures], async () => {
    const drawn = pictures.map(async ([name, picture]) => [`${name}.png`, await png(picture)] as const);
    const tables = Object.entries(fonts).map(([name, table]) => [`${name}.json`, json(table)] as const);
    return zipSync(
      { ...Object.fromEntries([...(await Promise.all(drawn)), ...tables]), "config.json": json(skin.config) },
      { level: 0 },
    );
  });
}

const json = (value: object) => strToU8(JSON.stringify(value));
