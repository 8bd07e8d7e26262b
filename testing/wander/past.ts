/*
 * Gives a player a random history, written straight into the server's world. `givePast` goes
 * through the table of episodes from top to bottom, draws each one's likelihood and runs those
 * that come up. They share one world, so an episode meets whatever the ones above it have left
 * there. All the draws come from the `chance` handed in, so adding, moving or removing an episode
 * shifts the draws of those after it.
 */
import { MatchType } from "client/Scripts/Service/Constant";
import { BOTS } from "server/bots";
import type { Chance } from "server/chance";
import { gainXp, goods, grant, pay } from "server/economy";
import { Refusal } from "server/feature";
import { Partners, Programme } from "server/features/activities/mechanics";
import { recharge, winGames } from "server/features/activities/testing";
import { holdChips } from "server/features/chips/testing";
import { stageRun } from "server/features/contests/testing";
import { Bonds } from "server/features/couples/bonds";
import { Courtship } from "server/features/couples/courtship";
import { Nests } from "server/features/couples/nests";
import { Friends } from "server/features/friends/friends";
import { stageLobby } from "server/features/diziVive/testing";
import { FirstBuyers } from "server/features/giftPacks/shelf";
import { Rooms } from "server/features/party/rooms";
import { bringNewcomers } from "server/features/referrals/testing";
import { rings } from "server/features/rings/designs";
import { stageRodUro } from "server/features/rodUro/testing";
import { stageStar } from "server/features/starSky/testing";
import { MATE, pairUp } from "server/features/teamUps/testing";
import { stageGroup } from "server/features/weeklyGroups/testing";
import type { World } from "server/world";

/**
 * Neither is among the `PLAYERS` of characters.ts, so a walking player never gets an invitation
 * from himself or waits in a room as his own host.
 */
const [SUITOR, HOST] = [10_000_002, 10_000_003];

/**
 * An episode must do its work synchronously. `givePast` neither awaits nor reads the result, so a
 * rejected promise would slip past its catch.
 */
type Episode = (world: World, uid: number, chance: Chance) => unknown;

/** What a player may have done before the walk, each with its likelihood. No walk is long enough to earn it all. */
const EPISODES: Record<string, [likelihood: number, Episode]> = {
  "got rich": [0.8, (world, uid) => grant(world, uid, goods.coins(5_000_000), goods.diamonds(200_000))],
  "grew close to a friend": [0.9, (world, uid) => world.part(Bonds).add(uid, MATE, 5000)],
  "found a partner": [
    0.5,
    (world, uid, chance) => {
      if (world.part(Nests).of(uid)) return;
      // A player without a nest gets either kind of partner in one case out of four: 0.5 for the
      // episode times 0.5 for this draw.
      if (chance.happens(0.5)) pairUp(world, uid);
      else stageStar(world, uid, MATE, chance.pick([undefined, 2000]));
    },
  ],
  "bought rings": [0.6, (world, uid) => grant(world, uid, ...rings.map(({ id }) => goods.ring(id)))],
  "won games alone": [0.9, (world, uid) => winGames(world, uid, 30)],
  "won games with friends": [0.9, (world, uid) => winGames(world, uid, 30, [MATE, BOTS[0]!])],
  shared: [0.7, (world, uid) => world.report(uid, "shared", {})],
  paid: [0.7, (world, uid, chance) => recharge(world, uid, chance.pick([30, 3000]))],
  "spent diamonds": [
    0.8,
    (world, uid, chance) =>
      pay(world, uid, ...grant(world, uid, goods.diamonds(chance.pick([3000, 60_000])))),
  ],
  "invited newcomers": [0.6, (world, uid) => bringNewcomers(world, uid, 12)],
  "rose in level": [0.5, (world, uid, chance) => gainXp(world, uid, chance.pick([200, 20_000]))],
  "played in the weekly group": [
    0.6,
    (world, uid, chance) => stageGroup(world, uid, chance.pick([1, 2, 12])),
  ],
  "became a VIP": [0.4, (world, uid) => world.players.set(uid, { vip_level: 6, period_diam: 20_000 })],
  "bought the first pack": [0.5, (world, uid) => world.part(FirstBuyers).uids.add(uid)],
  "won a contest": [0.5, (world, uid) => stageRun(world, uid, MatchType.SingleChallenge, 1, 1, 1, 1, 1, 1)],
  "found every chip": [
    0.6,
    (world, uid) => world.part(Programme).season === "may" && holdChips(world, uid, Array(12).fill(2)),
  ],
  "was asked to be a partner": [
    0.6,
    (world, uid) => {
      world.part(Friends).of(SUITOR).friends.add(uid);
      world.part(Partners).invite(SUITOR, uid);
    },
  ],
  "was proposed to": [
    0.6,
    (world, uid) => {
      // A proposal needs these points, and "grew close to a friend" may not have come up. The ring
      // goes to `MATE`, who proposes, and its number must be the one named in the proposal. If
      // `propose` refuses, points and ring stay.
      world.part(Bonds).add(uid, MATE, 5000);
      grant(world, MATE, goods.ring(6));
      world.part(Courtship).propose(MATE, uid, 6, "和我一起住进小窝吧？");
    },
  ],
  "was asked to part": [
    0.3,
    (world, uid) => world.part(Courtship).part(world.part(Nests).partnerOf(uid), false),
  ],
  "waits for a friend's party game": [
    0.5,
    (world, uid, chance) => {
      const room = chance.happens(0.5)
        ? stageRodUro(world, HOST, [HOST, uid]).room
        : stageLobby(world, HOST, { bots: 1 });
      // This is set on the part that holds the rooms, not on the one room, and before the return
      // below, so that it holds for both kinds of game.
      world.part(Rooms).isLively = true;
      // The first kind is staged with the player in its list. Whoever is not yet a member enters
      // the room, then joins its game, and only then reports ready.
      if (room.members.has(uid)) return;
      world.part(Rooms).enter(uid, room);
      room.game.join(uid, 0);
      room.game.ready(uid, true);
    },
  ],
  "collected keys": [0.5, (world, uid) => grant(world, uid, goods.keys(30))],
};

export function givePast(world: World, uid: number, chance: Chance): void {
  for (const [likelihood, happen] of Object.values(EPISODES)) {
    // The try stands inside the loop, so a refusal ends one episode and the next still gets its
    // turn. Nothing is rolled back: what the episode did before the refusal remains.
    try {
      if (chance.happens(likelihood)) happen(world, uid, chance);
    } catch (error) {
      // The server's rules decide which episodes go together: nobody proposes to a married player.
      if (!(error instanceof Refusal)) throw error;
    }
  }
}
