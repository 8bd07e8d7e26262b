/*
 * Puts together the zip archive that dresses the battle pass for one edition. The path selects the
 * edition, whose skin selects a look: colours, scenery and hero. The edition's own scene and game
 * card become the two doors of the artwork, and the same look also colours the interface through a
 * `node_config` table. `archiveOf` packs the pictures and that table together.
 */
import type { NodeConfig } from "client/activities/BattlePass/Scripts/RemoteConfig/keys";
import { designs } from "client/games/CardSkin/Scripts/designs";
import { CardTitle } from "client/Scripts/Service/Constant";
import { editions, type Edition } from "server/features/battlePass/editions";
import { shownScene } from "server/features/dress/art/scenes";
import { scenes } from "server/features/dress/designs";
import { ink, skinnedCard, tones } from "tools/art/kit";
import { passSkin, type PassLook } from "tools/art/passSkin";
import { archiveOf } from "./archives";

/**
 * The doors depend on the edition and not on the season, so `passSkinAt` adds them.
 */
type Look = Omit<PassLook, "doors">;

/**
 * Keyed by the skin type of the editions, so a new skin there does not compile until it has a look
 * here.
 */
const looks: Record<Edition["skin"], Look> = {
  winter: {
    sky: ["#27408f", "#8fc4f5"],
    ground: "#3563ad",
    color: "blue",
    horizon: "pines",
    air: "snow",
    hero: "snowman",
    trim: "snowflake",
  },
  spring: {
    sky: ["#ff8fb1", "#ffe6d6"],
    ground: "#d9608c",
    color: "pink",
    horizon: "hills",
    air: "petals",
    hero: "cherry-blossom",
    trim: "butterfly",
  },
  summer: {
    sky: ["#38b6f5", "#d6f6ff"],
    ground: "#1689bd",
    color: "green",
    horizon: "waves",
    air: "bubbles",
    hero: "desert-island",
    trim: "spiral-shell",
  },
  autumn: {
    sky: ["#e8762c", "#ffe0a0"],
    ground: "#a8482a",
    color: "red",
    horizon: "hills",
    air: "confetti",
    hero: "maple-leaf",
    trim: "mushroom",
  },
};

/** The archive of a battle pass skin, as "pass/spring.zip". */
export function passSkinAt(path: string): Promise<Uint8Array> | null {
  const edition = editions.find(({ skin }) => path === `pass/${skin}.zip`);
  if (!edition) return null;
  const look = looks[edition.skin];
  // An edition has to name a scene and a card that exist in the designs; the `!` here and below
  // relies on it.
  const scene = scenes.find(({ id }) => id === edition.scene)!;
  const card = designs.find(({ id }) => id === edition.gameCard)!;
  const doors = [shownScene(scene), skinnedCard(CardTitle[card.type]!, card)] as const;
  return archiveOf(passSkin({ ...look, doors }), { node_config: stylesOf(look) });
}

function stylesOf({ ground, color }: Look): NodeConfig {
  const { light, shade } = tones[color];
  // Both ends have the same colour, so the gradient nodes show the plain ground of the artwork.
  const fade = { topColor: ground, bottomColor: ground };
  return {
    bg_splash: { nodeColor: ground },
    gradient_mask: fade,
    gradient_mask2: fade,
    item_cover1: { nodeColor: light },
    lab_level: {
      nodeColor: tones.yellow.light,
      labelOutline: { color: ink, width: 6 },
      labelShadow: { color: shade, offsetY: -4 },
    },
    lab_toLevel: { nodeColor: shade },
    lab_countNormal: { nodeColor: shade },
    lab_countSpecial: { nodeColor: tones.red.shade },
  };
}
