/** The dates of the walk; their task ids count from 1. `sight` names a flat emoji. */
export const events = [
  { name: "初次相遇", sight: "cherry-blossom" },
  { name: "月下散步", sight: "crescent-moon" },
  { name: "共赏花灯", sight: "red-paper-lantern" },
  { name: "泛舟湖上", sight: "canoe" },
  { name: "同看流星", sight: "comet" },
  { name: "互许心愿", sight: "tanabata-tree" },
  { name: "鹊桥相会", sight: "dove" },
] as const;

/** Gift ids. */
export const giftBoxRewards = [2092, 2091];
export const newGiftRewards = [2093, 2094, 2095];

export const TOKEN = { name: "七夕信物", img: "ActLoveWalk|Texture/token" };
