import { isBot } from "server/bots";
import { goods, grant } from "server/economy";
import type { World } from "server/world";
import { Courtship } from "./courtship";
import { Nests } from "./nests";

/** The charm of one gift that wins a bot's heart. */
const MOVING_CHARM = 520;
const THINKING_MS = 8000;
const RING = 2;
const LETTER =
  "收到你的礼物，我开心了一整天。\n一起拆过那么多炸弹，以后的每一局，也想坐在你身边。\n和我一起住进小窝吧？";

/** Bots ask too: a close friend proposes after a great gift, and a partner wants to part after an insulting one. */
export function takeToHeart(world: World, uid: number, bot: number, charm: number): void {
  if (!isBot(bot) || isBot(uid) || (charm >= 0 && charm < MOVING_CHARM)) return;
  world.timers.after(THINKING_MS, () => {
    const [nests, courtship] = [world.part(Nests), world.part(Courtship)];
    if (charm < 0) {
      if (nests.partnerOf(uid) === bot && !courtship.partingOf(uid)) courtship.part(bot, false);
      return;
    }
    const isFree = (one: number) => !nests.partnerOf(one) && !courtship.proposalOf(one);
    if (![uid, bot].every(isFree) || !courtship.isClose(uid, bot)) return;
    grant(world, bot, goods.ring(RING));
    courtship.propose(bot, uid, RING, LETTER);
  });
}
