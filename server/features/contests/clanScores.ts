import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";
import { goods, grant } from "server/economy";
import type { Clan } from "server/features/clans/clan";
import { Clans } from "server/features/clans/clans";
import { formOf, isResident, ranked } from "server/features/leaderboards/standings";
import { sendMail } from "server/features/mail/mailboxes";
import { PerPlayer } from "server/perPlayer";

/** The number of best members whose points count for a clan, and the points needed for the lowest rewards. */
const [COUNTED_MEMBERS, LEAST_POINTS] = [30, 30];
const [COIN_BOOST, GIFT] = [1202, 2001];

/** The last rank of each group of rewards. */
const LAST_RANKS = [1, 3, 10, Infinity];
export const CLAN_REWARDS: ActReward[][] = [
  [goods.title(10621, 7), goods.propCard(COIN_BOOST, 5), goods.giftCard(GIFT, 20)],
  [goods.title(10622, 7), goods.propCard(COIN_BOOST, 3), goods.giftCard(GIFT, 10)],
  [goods.title(10623, 7), goods.propCard(COIN_BOOST, 2), goods.giftCard(GIFT, 5)],
  [goods.title(10624, 7), goods.propCard(COIN_BOOST, 1)],
];

/** For each week in which a player has finished a game: the points, and the clan that they are for. */
export class ClanScores extends PerPlayer<Map<number, { tid: number; points: number }>> {
  protected create = () => new Map();

  add(uid: number, points: number): void {
    const [weeks, { week }, clan] = [this.of(uid), this.world.calendar, this.world.part(Clans).of(uid)];
    const entry = weeks.get(week) ?? { tid: clan?.tid ?? 0, points: 0 };
    weeks.set(week, { ...entry, points: entry.points + points });
  }

  members(clan: Clan, week: number) {
    return ranked([...clan.members.keys()].map((uid) => ({ uid, score: this.pointsOf(uid, clan, week) })));
  }

  clans(week: number) {
    const scoreOf = (clan: Clan) =>
      this.members(clan, week)
        .slice(0, COUNTED_MEMBERS)
        .reduce((sum, { score }) => sum + score, 0);
    return ranked(
      this.world
        .part(Clans)
        .all()
        .map((clan) => ({ clan, score: scoreOf(clan) })),
    );
  }

  /** Members who did not take part get the title alone. */
  reward(week: number): void {
    for (const { clan, rank, score } of this.clans(week)) {
      const group = LAST_RANKS.findIndex((last) => rank <= last);
      if (group === LAST_RANKS.length - 1 && score < LEAST_POINTS) continue;
      const content = `【${clan.charter.name}】在上周的战队挑战赛中获得第${rank}名，奖励已放入背包。`;
      for (const uid of [...clan.members.keys()].filter((member) => !isResident(member))) {
        const tookPart = this.of(uid).get(week)?.tid === clan.tid;
        grant(
          this.world,
          uid,
          ...CLAN_REWARDS[group]!.filter(({ type }) => tookPart || type === RewardType.Title),
        );
        sendMail(this.world, uid, { title: "战队挑战赛奖励已发放", content });
      }
    }
  }

  private pointsOf(uid: number, clan: Clan, week: number): number {
    if (isResident(uid)) return Math.floor(formOf(uid, week) ** 3 * 18);
    const entry = this.of(uid).get(week);
    return entry?.tid === clan.tid ? entry.points : 0;
  }
}
