import { strToU8, zipSync } from "fflate";
import type { Art } from "tools/art/kit";
import { cached } from "tools/bundles/cache";
import { png } from "./drawings";

/** A flat zip of pictures and JSON files, by their names without ending. Drawn once and kept on the disk. */
export function archiveOf(pictures: Art, tables: Record<string, object>): Promise<Uint8Array> {
  return cached("skins", [tables, pictures], async () => {
    const drawn = Object.entries(pictures).map(async ([name, picture]) => [
      `${name}.png`,
      await png(picture),
    ]);
    const written = Object.entries(tables).map(([name, table]) => [
      `${name}.json`,
      strToU8(JSON.stringify(table)),
    ]);
    return zipSync(Object.fromEntries([...(await Promise.all(drawn)), ...written]), { level: 0 });
  });
}
