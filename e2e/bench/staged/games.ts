import { Events, Node } from "engine";
import { tapSomething } from "client/games/Game/Scripts/Soak/testing";
import { MatchType } from "client/Scripts/Service/Constant";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Chance } from "server/chance";
import { stageClassic } from "server/features/classic/testing";
import type { Clock } from "tools/shot/page/clock";
import { PageRig } from "tools/shot/page/PageRig";

/** Milliseconds of a game between two taps, each with a painting. */
const TICK = 1000;

/** A player on the home page who can play one game after another, and the means to count what they leave. */
export async function openTable(clock: Clock) {
  const textures = trackTextures();
  const rig = await PageRig.open(clock, {
    prepare: (world, { uid }) => (world.players.get(uid).coin = 1_000_000),
  });
  await rig.start();
  const { game } = rig;

  return {
    prototypes: { node: Node.prototype, events: Events.prototype },
    textures: () => textures.size,
    /** Of these sources, and of the one that has no instances. */
    listeners: (sources: Events<object>[]) =>
      [...sources.map((source) => source["lists"]), Emitter["listeners"]].flatMap((lists) =>
        // The prototypes of derived classes are among the sources.
        [...(lists?.values() ?? [])].flat(),
      ).length,

    /** Six players, to the end and home again. The same game each time: another would load other pictures. */
    async play(): Promise<void> {
      const chance = new Chance(1);
      game.world.chance = new Chance(1);
      stageClassic(game.world, [game.uid], { matchType: MatchType.Team3v3 });
      await game.until(() => game.scene === "Game");
      while (!game.shows("GameOver/RankItem")) {
        await tapSomething(game, chance);
        await game.advance(TICK);
        await rig.paint();
      }
      await game.tap("ways/Leave");
      await game.until(() => game.scene === "Home");
      await game.advance(3000);
      await game.closePopups();
      await game.advance(10_000);
      await rig.paint();
    },
  };
}

/** The textures that are on the graphics card, from now on. */
function trackTextures(): Set<WebGLTexture | null> {
  const textures = new Set<WebGLTexture | null>();
  const { prototype } = WebGL2RenderingContext;
  const { createTexture, deleteTexture } = prototype;
  prototype.createTexture = function () {
    const texture = createTexture.call(this);
    textures.add(texture);
    return texture;
  };
  prototype.deleteTexture = function (texture) {
    textures.delete(texture);
    deleteTexture.call(this, texture);
  };
  return textures;
}
