import { BOTS } from "server/bots";

/** What a bot answers, in turn. */
export const REPLIES = [
  "在呢在呢，来一局吗？",
  "哈哈哈，好呀～",
  "等我打完这把就来！",
  "刚才那把我连抽两个炸弹，太难了",
  "晚上八点一起组队吧",
  "收到！",
];

interface Talk {
  bot: number;
  /** Since its last line. */
  minutesAgo: number;
  unread: number;
  /** The player's own begin with ">". */
  lines: string[];
}

/** What all but newcomers find in their conversations. */
export const EARLIER_TALKS: Talk[] = [
  {
    bot: BOTS[0]!,
    minutesAgo: 12,
    unread: 2,
    lines: [
      "昨天最后那把太精彩了！",
      ">哈哈，我就知道你把炸弹放在第一张",
      "被你看穿了，下次我放第二张",
      ">那我可记住了",
      "今晚还来吗？我们三缺一",
      "开好房间等你哦～",
    ],
  },
  { bot: BOTS[3]!, minutesAgo: 190, unread: 0, lines: [">谢谢你的礼物！", "不客气，下次带我上分呀"] },
  { bot: BOTS[2]!, minutesAgo: 1500, unread: 0, lines: ["周末战队赛你来不来？", ">来！给我留个位置"] },
  { bot: BOTS[10]!, minutesAgo: 5900, unread: 0, lines: ["你好呀，刚才那局打得真好，加个好友吧"] },
];

/** The home clan's talk of the last two days. */
export const CLAN_TALK =
  `早上好呀各位|早！今天的战力任务做了吗|还差一百就满了|有人组队吗？二缺一|我来我来|房间号发一下|已经拉你了
  刚才那把谁放的炸弹|不是我，我发誓|哈哈哈就是你|手里留个拆除真的很重要|学到了|上周我们是橙色火炬|这周冲一冲紫色吧|冲冲冲
  战队宝箱出头像框了！|羡慕，我全是金币|欧气分我一点|周末的战队赛谁参加|报名|我也来|再来一个就齐了|算我一个
  先去吃饭，晚点见|拜拜|晚上好，我回来了|挑战赛两胜到手|厉害呀|新人不会玩可以问我|预言牌什么时候用最好？
  牌堆快见底的时候|明白了，谢谢|有三个新申请，队长看一下|派对房有人唱歌，快来|马上到|今天手气真不错
  别忘了周一领战队币|已经攒了八百了|八点老地方集合|不见不散～`.split(/\||\n\s*/);
