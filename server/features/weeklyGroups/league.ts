import { placeRewardsAt, TOP_TIER, Zone, zoneOf } from "client/Scripts/Service/groupRules";
import { connector } from "client/Scripts/Service/protobuf";
import type { GroupRise, Tier, WeekResult } from "client/Scripts/Service/routes/group";
import { goods, grant } from "server/economy";
import { Refusal } from "server/feature";
import { News } from "server/features/news/news";
import { isNewcomer } from "server/players";
import type { World } from "server/world";
import { Group } from "./group";

const { CT_GroupBalance, CT_GroupRankUp } = connector.CmdType;
const PEOPLE_PER_GROUP = 20;
/** The coins that a veteran account won in the week before the server started. */
const SEEDED_COINS = 420;

/** All weekly groups. A week's first game for coins puts a player into one. */
export class League {
  private readonly groups: Group[] = [];
  /** The last news of this week's games or of their end, by player and kind: of several unseen ones only the last counts. */
  private readonly told = new Map<string, { uid: number; id: number }>();

  constructor(private readonly world: World) {}

  get(id: number, week: number): Group {
    const group = this.groups.find((other) => other.id === id && other.week === week);
    if (!group) throw new Refusal(500, "小组不存在");
    return group;
  }

  of(uid: number, week = this.world.calendar.week): Group | undefined {
    return this.during(week).find((group) => group.rankOf(uid));
  }

  during(week: number): Group[] {
    return this.groups.filter((group) => group.week === week);
  }

  lastWeekOf(uid: number): Group | undefined {
    const week = this.world.calendar.week - 1;
    if (!isNewcomer(uid) && !this.groups.some((group) => group.rankOf(uid)))
      this.join(uid, week).add(uid, SEEDED_COINS);
    return this.of(uid, week);
  }

  /** Adds coins to the player's week. A player who was already in the group and has climbed is told so. */
  win(uid: number, coins: number): void {
    const known = this.of(uid);
    const group = known ?? this.join(uid, this.world.calendar.week);
    const before = group.rankOf(uid);
    group.add(uid, coins);
    const rank = group.rankOf(uid);
    if (!known || rank >= before) return;
    const at = (latest_rank: number) => {
      const member = group.members[latest_rank - 1]!;
      return { uid: member.uid, latest_rank, latest_score: member.score };
    };
    const group_rank_up: GroupRise = { my_rank_info: at(rank), over_rank_info: at(rank + 1) };
    this.tell(uid, CT_GroupRankUp, { group_rank_up });
  }

  settle(week: number): void {
    for (const { uid, id } of this.told.values()) this.world.part(News).drop(uid, id);
    this.told.clear();
    for (const group of this.during(week)) {
      for (const uid of group.people) {
        const [player, rank] = [this.world.players.get(uid), group.rankOf(uid)];
        const mmr_status = zoneOf(rank, group.members.length, group.tier);
        const latest_mmr = moved(player.group_mmr, mmr_status);
        const diamonds = placeRewardsAt(group.tier).slice(rank - 1, rank);
        player.group_mmr = { ...player.group_mmr, ...latest_mmr };
        grant(this.world, uid, ...diamonds.map(goods.diamonds));
        const group_mmr_status: WeekResult = {
          week,
          group_id: group.id,
          mmr_status,
          latest_mmr,
          history_rank: rank,
          rewards: diamonds.map((measure) => ({ measure })),
        };
        this.tell(uid, CT_GroupBalance, { group_mmr_status });
      }
    }
  }

  private join(uid: number, week: number): Group {
    const tier = this.world.players.get(uid).group_mmr.mmr;
    let group = this.during(week).find(
      (other) => other.tier === tier && other.people.length < PEOPLE_PER_GROUP,
    );
    if (!group)
      this.groups.push((group = new Group(this.groups.length + 1, week, tier, this.world.calendar.now)));
    group.admit(uid);
    return group;
  }

  private tell(uid: number, cmdType: connector.CmdType, data: object): void {
    const [news, key] = [this.world.part(News), `${uid} ${cmdType}`];
    news.drop(uid, this.told.get(key)?.id);
    this.told.set(key, { uid, id: news.command(uid, cmdType, data) });
  }
}

/** The tier after a promotion or relegation. At the top tier a step is one star. */
function moved({ mmr, star_num }: Tier, zone: Zone): Tier {
  const rung = mmr + star_num + { [Zone.Up]: 1, [Zone.Keep]: 0, [Zone.Down]: -1 }[zone];
  return { mmr: Math.min(rung, TOP_TIER), star_num: Math.max(0, rung - TOP_TIER) };
}
