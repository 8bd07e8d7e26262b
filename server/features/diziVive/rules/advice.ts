import { CARD_MAX, getDiziVive } from "client/games/DiziVive/Scripts/Define/rules";
import { tmproom } from "client/Scripts/Service/protobuf";
import type { Chance } from "server/chance";
import { bombsOf, bombsUnder, type Game, type Move } from "./game";
import { canAffordUpgrade } from "./moves";

const { BCSkillType: Skill } = tmproom;

/** A dismantle card is kept for bombs that cost at least this, unless there is a second one. */
const WORTH_A_CARD = 1600;
/** Within this share of the goal, coins are worth more than a better base. */
const HOME_STRETCH = 0.7;

/** What a bot does. */
export function advise(game: Game, _uid: number, chance: Chance): Move {
  const { turn: player, phase } = game;
  if (phase === "move") return bestCard(game, chance) ?? { do: "move" };
  if (phase === "upgrade")
    return {
      do: "upgrade",
      isUpgrade: canAffordUpgrade(player) && player.curCoin < game.maxCoin * HOME_STRETCH,
    };
  if (phase !== "bombs") return plainMove(game);
  const price = bombsUnder(game, player).reduce(
    (sum, bomb) => sum + getDiziVive(bomb.zadoLevel, bomb.doubleDamage),
    0,
  );
  const [shovel, spare] = player.cards.filter(({ skillType }) => skillType === Skill.BCDismantle);
  return shovel && (spare || price >= WORTH_A_CARD)
    ? { do: "bombs", cardId: shovel.cardId }
    : { do: "bombs" };
}

/** What happens when the time is over: nothing is spent that the player has not chosen to spend. */
export function plainMove({ phase }: Game): Move {
  if (phase === "turn over" || phase === "won") throw new Error("Nobody has to move");
  return phase === "upgrade" ? { do: "upgrade", isUpgrade: false } : { do: phase };
}

function bestCard(game: Game, chance: Chance): Move | undefined {
  const player = game.turn;
  const held = (kind: number) => player.cards.find(({ skillType }) => skillType === kind)?.cardId;
  const isHandFull = player.cards.length === CARD_MAX;
  const wishes: [kind: number, isWise: boolean][] = [
    [Skill.BCBigNumber, !player.isBigNumberState && (isHandFull || !!held(Skill.BCRandZado))],
    [Skill.BCRandZado, true],
    [Skill.BCUpgradeZado, bombsOf(game, player).length >= (isHandFull ? 1 : 3)],
  ];
  const cardId = wishes.map(([kind, isWise]) => isWise && held(kind)).find(Boolean);
  if (cardId) return { do: "play", cardId };
  const bindCard = held(Skill.BCBindUser);
  const free = game.seats.filter((other) => other !== player && !other.bindUid);
  if (!bindCard || player.bindUid || !free.length || chance.happens(0.5)) return undefined;
  return { do: "bind", cardId: bindCard, targetUid: chance.pick(free).uid };
}
