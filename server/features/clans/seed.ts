/*
 * Builds the clans that exist when a world starts, one from each row of a table. Bots, preview
 * players and numbered extras are seated first, then power is worked out from each uid, and the
 * clan's totals follow from its members. Nothing is random, so each start gives the same clans.
 */
import { TeamApplyType, TeamRoleType } from "client/Scripts/Service/Constant";
import { BOTS } from "server/bots";
import { Clan, xpToLeave } from "./clan";

const { Check, Uncheck } = TeamApplyType;
const { Captain, SubCaptain, Elite, Normal } = TeamRoleType;

/** The clan of the first three preview players: its captain, a deputy and a plain member. */
export const HOME_CLAN = 1002;
/**
 * Nine bots. The first one is left out and leads the clan of the first row.
 */
export const HOME_BOTS = BOTS.slice(1, 10);
const HOME_PLAYERS = { 10_000_001: Captain, 10_000_002: SubCaptain, 10_000_003: Normal };

const FIRST_CLAN = 1001;
/** Players who fill the lists and never come online. */
const FIRST_EXTRA = 11_000_001;

type Row = [
  name: string,
  icon: string,
  level: number,
  size: number,
  applyType: TeamApplyType,
  notice: string,
];

/**
 * The order matters: ids count up from 1001, so the home clan, 1002, must stay the second row.
 */
const rows: Row[] = [
  ["星光拆弹队", "3-7", 8, 31, Check, "周榜前三的老牌战队，每周战力满300留队。"],
  [
    "闪电小分队",
    "5-2",
    5,
    23,
    Check,
    "欢迎回家！每晚八点组队开黑，周末一起打战队赛。记得做战力任务，周一分战队币～",
  ],
  ["快乐摸鱼社", "4-10", 3, 14, Uncheck, "不考核不催战力，开心最重要！"],
  ["龙之谷", "1-4", 12, 38, Check, "冲榜战队，钻石段位以上优先。"],
  ["夜猫子联盟", "6-5", 6, 22, Uncheck, "凌晨也有人在线，来就有车位。"],
  ["草莓甜心屋", "7-7", 4, 17, Check, "爱聊天爱送礼的小可爱请进～"],
  ["火箭发射场", "2-6", 7, 26, Uncheck, "三人挑战赛固定车队招人。"],
  ["雄鹰展翅", "9-3", 2, 9, Uncheck, "新战队，元老席位等你来！"],
  ["烈焰军团", "10-8", 10, 33, Check, "只收活跃玩家，三天不上线请假。"],
  ["狮子王座", "8-1", 5, 19, Check, "老手带新，包教包会。"],
  ["剑指巅峰", "5-9", 9, 28, Uncheck, "目标是下周的紫色火炬！"],
  ["幸运四叶草", "3-10", 1, 5, Uncheck, "抽不到炸弹的人都在这里。"],
];

/** The clans that are there from the start. Bots lead all but the home clan. */
export function seededClans(): Clan[] {
  // Eleven of the twelve rows take a captain from here, so at least eleven bots must remain after
  // the home bots.
  const captains = BOTS.filter((uid) => !HOME_BOTS.includes(uid));
  // Shared by all rows, so no extra sits in two clans. The home clan's applicants use up three
  // numbers as well.
  let extra = FIRST_EXTRA;
  return rows.map(([name, icon, level, size, applyType, notice], index) => {
    const clan = new Clan(FIRST_CLAN + index, { name, icon, applyType });
    if (clan.tid === HOME_CLAN) {
      for (const [uid, role] of Object.entries(HOME_PLAYERS)) clan.seat(Number(uid), role);
      // Places 3 to 8 give undefined, so `seat` falls back as it does for an ordinary joiner.
      for (const [place, uid] of HOME_BOTS.entries()) clan.seat(uid, [SubCaptain, Elite, Elite][place]);
      for (let count = 0; count < 3; count++) clan.applicants.add(extra++);
      clan.contact = "flash_fox88";
    } else clan.seat(captains.shift()!, Captain);
    // The home clan already has 3 players and 9 bots, so 11 extras bring it to 23.
    while (clan.members.size < size) clan.seat(extra++);
    for (const member of clan.members.values()) {
      // Between 12 and 72 points per level. For uid 11000001 at level 8 the remainder is 46, which
      // gives 8 * 58 = 464.
      member.weekPower = level * (12 + ((member.uid * 37) % 61));
      member.power = member.weekPower * (4 + (member.uid % 9));
    }
    // Needs the members' power from the loop above.
    const lastWeekPower = Math.round(clan.weekPower * 1.2);
    return Object.assign(clan, { level, notice, lastWeekPower, xp: Math.round(xpToLeave(level) * 0.62) });
  });
}
