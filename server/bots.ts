import type { UserInfo } from "client/Scripts/Store/UserInfo";

type Person = [nickname: string, face: string, tier: number, level: number, charm: number, vip: number];

const [FIRST_BOT, FIRST_GUEST] = [40_000_001, 40_001_001];

const people: Person[] = [
  ["星河入梦", "fox", 6, 62, 1_280_000, 8],
  ["橘子汽水", "tiger-face", 5, 48, 320_000, 6],
  ["爱吃鱼的猫", "cat-face", 5, 45, 172_000, 4],
  ["晚风轻轻", "rabbit-face", 4, 39, 96_000, 3],
  ["Momo酱", "hamster", 4, 36, 84_000, 0],
  ["拆弹小能手", "panda", 3, 33, 41_000, 2],
  ["一只小鹿", "deer", 3, 28, 33_000, 0],
  ["北海的鲸", "spouting-whale", 2, 24, 15_000, 1],
  ["奶油泡芙", "bear", 2, 21, 12_600, 0],
  ["熬夜冠军", "owl", 1, 17, 6_200, 0],
  ["Leo", "lion", 1, 14, 4_100, 0],
  ["今天不加班", "koala", 0, 9, 900, 0],
  ["草莓牛奶", "pig-face", 3, 27, 21_000, 2],
  ["山有木兮", "monkey-face", 2, 19, 8_800, 0],
  ["小太阳", "hatching-chick", 1, 12, 3_000, 0],
  ["不想洗碗", "raccoon", 4, 41, 110_000, 4],
  ["南瓜马车", "mouse-face", 2, 22, 13_500, 0],
  ["企鹅邮差", "penguin", 3, 30, 36_000, 1],
  ["Coco", "dog-face", 0, 7, 500, 0],
  ["青蛙王子", "frog", 5, 51, 260_000, 5],
  ["月亮打烊了", "wolf", 1, 16, 5_400, 0],
];

const beings =
  "狐狸 老虎 猫咪 兔子 仓鼠 熊猫 小鹿 鲸鱼 小熊 猫头鹰 狮子 考拉 小猪 猴子 小鸡 浣熊 老鼠 企鹅 小狗 青蛙 小狼".split(
    " ",
  );

/** As the people above, but for their names and short numbers. */
const crowd = ["爱笑的", "迷路的", "早睡的"].flatMap((whim) =>
  people.map(([, face, tier, level, charm, vip], index): Person => {
    return [whim + beings[index], face, tier, level, charm, Math.min(vip, 5)];
  }),
);

/** The client's tutorial names its four opponents by these uids. */
const tutors: [uid: number, Person][] = [
  [9496, ["棉花糖", "rabbit-face", 0, 3, 120, 0]],
  [9934, ["阿虎", "tiger-face", 0, 2, 60, 0]],
  [9971, ["团子", "panda", 0, 4, 200, 0]],
  [9032, ["小狐仙", "fox", 0, 3, 90, 0]],
];

const everybody = new Map([
  ...people.map((person, index) => [FIRST_BOT + index, person] as const),
  ...crowd.map((person, index) => [FIRST_GUEST + index, person] as const),
  ...tutors,
]);

/** The uids of the bots, which fill tables, friend lists and ranks. */
export const BOTS: readonly number[] = people.map((_, index) => FIRST_BOT + index);

/** Those who are always at a table of their own, for a lone player to watch. */
export const EXHIBITORS: readonly number[] = [BOTS[2]!, ...BOTS.slice(-4)];

/** The guests of party rooms. */
export const GUESTS: readonly number[] = crowd.map((_, index) => FIRST_GUEST + index);

export function isBot(uid: number): boolean {
  return everybody.has(uid);
}

/** The fields in which a bot's record differs from the default; undefined for a human player. */
export function botTraits(uid: number): Partial<UserInfo> | undefined {
  const person = everybody.get(uid);
  if (!person) return undefined;
  const [nickname, face, mmr, level, charm, vip_level] = person;
  const group_mmr = { mmr, level: 1, star_num: mmr === 6 ? 12 : 0 };
  const vip = {
    vip_level,
    period_diam: 1300 * vip_level ** 2,
    short_uid: vip_level >= 6 ? 1111 * vip_level : 0,
  };
  return { nickname, avatar: `/files/avatar/${face}.png`, level, charm, group_mmr, ...vip };
}
