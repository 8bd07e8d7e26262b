/**
 * Plain values that tell apart prizes, ways to obtain items, dress, gifts and uploaded pictures,
 * with no logic of their own.
 */
export enum PRIZE_TYPE {
  COIN = "coin",
  STRENGTH = "strength",
  PROP = "prop",
  DIAMOND = "diamond",
  KEY = "key",
  POINT = "point",
}

/** How an item is paid for or obtained. */
export enum PropAccess {
  Video = 1,
  Coin = 2,
  Diamond = 3,
  Activity = 4,
  TEAMCOIN = 5,
}

export enum PropType {
  PropCard = 1,
}

/**
 * The numbers skip from 5 to 11. AvatarBox is 0, so check a value against undefined and not for
 * truthiness.
 */
export enum DressType {
  AvatarBox = 0,
  GiftCard = 1,
  PropCard = 2,
  Scene = 3,
  Title = 4,
  Ring = 5,
  ChatBubble = 11,
  EnterEffect = 12,
  CountDown = 13,
  GameCard = 14,
}

export enum DressGainType {
  Buy = 1,
  Exchange = 2,
}

export enum SendGiftType {
  User = 1,
  Team = 2,
}

export enum GiftSource {
  Buy = 1,
  Backpack = 2,
}

export enum VideoGiftType {
  MP4 = 1,
  SVGA = 2,
}

export enum UploadImgType {
  Report = "report",
  Chat = "chat",
  Avatar = "headimg",
  Audit = "audit",
}
