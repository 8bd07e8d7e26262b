import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  titles: [
    prize.title(10611, "魅力之星", "pink", "glowing-star"),
    prize.title(10612, "万人迷", "purple", "sparkling-heart"),
    prize.title(10613, "人气新秀", "blue", "rose"),
  ],
};

/** For a day's first three on the charm board; they last a day. */
export const CHARM_TITLES = [10611, 10612, 10613];

/** "<t_id>" stands for a title's badge. */
export const CHARM_RULES = [
  "收到礼物即可增加魅力值，每日0点结算。",
  ...CHARM_TITLES.map((id, place) => `日榜第${place + 1}名获得<t_${id}>称号1天`),
  "日榜第1名的头像会在首页展示一整天。",
];
