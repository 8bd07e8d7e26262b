import { Settings } from "client/FirstScene/scripts/Settings";
import { DisplayNames } from "../DisplayNames";

interface ShareCard {
  title: string;
  /** The host's id of the picture. */
  imageUrlId: string;
  imageUrl: string;
  /** A local copy of the picture, which one host needs for its own page. */
  qqShareUrl?: string;
}

const { players, invitation, duel, bomb } = Settings.shareImages;

export const SHARE_TITLES: [ShareCard, ...ShareCard[]] = [
  { title: "全新卡牌桌游，上车一起玩！", ...players, qqShareUrl: "" },
  { title: `最近在玩“${DisplayNames.product}”桌游，你也来试试~`, ...players },
  { title: "开局五张牌，获胜全靠“拆”~", ...players },
  { title: "小姐姐邀你一起打牌，在线匹配中...", ...invitation },
  { title: "对面也太强了吧，快来帮我干掉他们！", ...duel },
  { title: "下张就是💣牌，我该怎么办？", ...bomb },
];

/** For a recorded clip of a game. */
export const SHARE_VIDEO_TITLE = [
  "这个打牌的小游戏挺有意思，上车一起玩！",
  "开局五张牌，获胜全靠“拆”~",
  "对面也太强了吧，一起来干掉他们！",
  "下张就是💣牌，我该怎么办？",
];

/** Registered as the query of messages shared with friends. */
export const INVITE_FRIEND_SCENE = 36;

/** Launch scenes from which a new player is asked for consent before the first game. */
export const QQPlayAgainstScene: Readonly<Record<number, true>> = {
  2001: true,
  2072: true,
  3030: true,
  4016: true,
};

export enum SubscribeMessageType {
  SIGN = 1,
  NOTICE = 2,
}

export enum ColdInfoDataType {
  NEW_BIE_GUIDE = 1,
}

/** Keys of the host's cloud storage, which friends' rankings read. */
export enum USER_CLOUD_KEY {
  LEVEL_RANK = "level",
}

export const UserAgreementURL = Settings.userAgreementUrl;
export const PrivacyPolicyURL = Settings.privacyPolicyUrl;
