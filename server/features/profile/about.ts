import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { isNewcomer } from "server/players";

const PLACES = [
  ["浙江", "杭州"],
  ["四川", "成都"],
  ["广东", "深圳"],
  ["湖南", "长沙"],
  ["江苏", "南京"],
  ["福建", "厦门"],
  ["陕西", "西安"],
] as const;

const BIOS = [
  "手气不好的时候，就靠队友啦。",
  "每晚八点上线，喜欢双人赛，也喜欢在派对房里听歌聊天。不骂人、不挂机，输了也会笑着再来一局。想找个固定队友一起冲王者，路过的朋友点个赞再走吧～",
  "炸弹留给你，好运留给我。",
  "今天也要开开心心地拆弹！",
  "",
  "找固定队友，周末全天在线。",
];

/** What a player has written about himself before he ever opened the editor here. */
export function seededAbout(uid: number): Pick<UserInfo, "sign" | "area"> {
  if (isNewcomer(uid)) return { sign: "", area: { province: "", city: "" } };
  const [province, city] = PLACES[uid % PLACES.length]!;
  return { sign: BIOS[(uid + 2) % BIOS.length]!, area: { province, city } };
}
