import { renderAsync } from "@resvg/resvg-js";
import { strToU8, zipSync } from "fflate";
import fontLeftCard from "client/Common/Data/tableSkin/font_left_card.json";
import fontPlayerCard from "client/Common/Data/tableSkin/font_player_card.json";
import { fontFor } from "tools/art/font";
import { tableSkin, type Picture, type TableStyle } from "tools/art/kit";
import { cached } from "tools/bundles/cache";

interface Skin extends TableStyle {
  config: object;
}

const fonts = { font_left_card: fontLeftCard, font_player_card: fontPlayerCard };
const skins = new Map<string, Skin>([
  [
    "starry_night",
    {
      ...{ cloth: "purple", buttons: "purple", cards: "blue" },
      config: {
        nickname_color: "#fff2b0",
        nickname_shadow: { color: "#3a2260", offsetX: 0, offsetY: 2, blur: 2 },
        direction_rotate_rate: 60,
      },
    },
  ],
  ["beach", { cloth: "blue", buttons: "yellow", cards: "pink", config: { direction_rotate_rate: 120 } }],
]);

/** The archive of a table skin, as "skin/beach.zip". Drawn once and kept on the disk. */
export function tableSkinAt(path: string): Promise<Uint8Array> | null {
  const skin = skins.get(/^skin\/(\w+)\.zip$/.exec(path)?.[1] ?? "");
  if (!skin) return null;
  const pictures = Object.entries(tableSkin(skin, fonts));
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

async function png({ width, height, svg }: Picture): Promise<Uint8Array> {
  const page = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${svg}</svg>`;
  const image = await renderAsync(page, { font: { loadSystemFonts: false, ...fontFor(svg) } });
  return image.asPng();
}
