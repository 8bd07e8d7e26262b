export enum PrivilegeId {
  Badge = 1,
  ChatBubble = 2,
  Nickname = 3,
  CountDown = 4,
  Gift = 5,
  EnterEffect = 6,
  ShuffleFree = 7,
  DynamicBadge = 8,
  Uid = 9,
  AnimatedAvatar = 10,
  Title = 11,
  RechargeRebate = 12,
}

interface VipPrivilege<View extends string> {
  id: PrivilegeId;
  name: string;
  iconActive: string;
  iconInactive: string;
  /** The view that shows it. */
  previewPageId: View;
  /** Held only by those who spent enough diamonds in the current period. */
  isPlus?: boolean;
  levelThreshold?: number;
  diamondThreshold?: number;
}

/** Keeps the views' names, so that whoever opens one of them is checked. */
const listed = <View extends string>(rows: readonly VipPrivilege<View>[]) => rows;

export const VipPrivileges = listed([
  {
    id: PrivilegeId.Badge,
    name: "尊贵铭牌",
    iconActive: "铭牌",
    iconInactive: "铭牌-灰",
    previewPageId: "VipNameplatePreview",
  },
  {
    id: PrivilegeId.ChatBubble,
    name: "聊天气泡",
    iconActive: "聊天",
    iconInactive: "聊天-灰",
    previewPageId: "VipChatBubblePreview",
  },
  {
    id: PrivilegeId.Nickname,
    name: "昵称变色",
    iconActive: "昵称",
    iconInactive: "昵称-灰",
    previewPageId: "VipNicknamePreview",
  },
  {
    id: PrivilegeId.CountDown,
    name: "倒计时特效",
    iconActive: "倒计时",
    iconInactive: "倒计时-灰",
    previewPageId: "VipCountDownPreview",
  },
  {
    id: PrivilegeId.Gift,
    name: "专属礼物",
    iconActive: "礼物",
    iconInactive: "礼物-灰",
    previewPageId: "VipGiftPreview",
  },
  {
    id: PrivilegeId.EnterEffect,
    name: "进场特效",
    iconActive: "进场特效",
    iconInactive: "进场特效-灰",
    previewPageId: "VipEnterEffectPreview",
  },
  {
    id: PrivilegeId.ShuffleFree,
    name: "换牌免费",
    iconActive: "免费洗牌",
    iconInactive: "免费洗牌-灰",
    previewPageId: "VipShuffleFreePreview",
  },
  {
    id: PrivilegeId.DynamicBadge,
    name: "动态铭牌",
    iconActive: "动态铭牌",
    iconInactive: "动态铭牌-灰",
    previewPageId: "VipNameplatePlusPreview",
    isPlus: true,
    levelThreshold: 5,
    diamondThreshold: 8000,
  },
  {
    id: PrivilegeId.Uid,
    name: "ID靓号",
    iconActive: "uid",
    iconInactive: "uid-灰",
    previewPageId: "VipUidPreview",
    isPlus: true,
    levelThreshold: 6,
    diamondThreshold: 16000,
  },
  {
    id: PrivilegeId.AnimatedAvatar,
    name: "动态头像",
    iconActive: "动态头像",
    iconInactive: "动态头像-灰",
    previewPageId: "VipAvatarPreview",
    isPlus: true,
    levelThreshold: 7,
    diamondThreshold: 32000,
  },
  {
    id: PrivilegeId.Title,
    name: "定制称号",
    iconActive: "定制称号",
    iconInactive: "定制称号-灰",
    previewPageId: "VipTitlePreview",
    isPlus: true,
    levelThreshold: 8,
    diamondThreshold: 80000,
  },
  {
    id: PrivilegeId.RechargeRebate,
    name: "充值返利",
    iconActive: "充值返利",
    iconInactive: "充值返利-灰",
    previewPageId: "VipRebatePreview",
  },
]);

/** By VIP level; `cost` is what the level takes in diamonds beyond the one before. */
export const VipPrivilegeConfig: readonly { privileges: readonly PrivilegeId[]; cost: number }[] = [
  { privileges: [], cost: 0 },
  { privileges: [1, 2], cost: 5000 },
  { privileges: [1, 2, 3, 4], cost: 12000 },
  { privileges: [1, 2, 3, 4, 5], cost: 50000 },
  { privileges: [1, 2, 3, 4, 5, 6], cost: 120000 },
  { privileges: [1, 2, 3, 4, 5, 6, 7, 8, 12], cost: 330000 },
  { privileges: [1, 2, 3, 4, 5, 6, 7, 8, 9, 12], cost: 660000 },
  { privileges: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 12], cost: 1300000 },
  { privileges: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12], cost: 2600000 },
];

/** The gifts and the dress that VIP levels unlock. */
export const VipGoods = {
  /** Whoever is given such a gift may get its avatar frame. */
  VIP_GIFT_CONIFG: [
    { giftId: 2070, vipLevel: 3, relateAvatarBoxId: 3110 },
    { giftId: 2071, vipLevel: 5, relateAvatarBoxId: 3111 },
    { giftId: 2072, vipLevel: 7, relateAvatarBoxId: 3112 },
  ],
  VIP_CHAT_BUBBLE_CONFIG: [
    { dressId: 11002, vipLevel: 1 },
    { dressId: 11003, vipLevel: 3 },
    { dressId: 11004, vipLevel: 5 },
    { dressId: 11005, vipLevel: 7 },
  ],
  VIP_ENTER_EFFECT_CONFIG: [
    { dressId: 12002, vipLevel: 4 },
    { dressId: 12003, vipLevel: 6 },
    { dressId: 12004, vipLevel: 8 },
  ],
  VIP_COUNT_DOWN_CONFIG: [
    { dressId: 13002, vipLevel: 2 },
    { dressId: 13003, vipLevel: 4 },
    { dressId: 13004, vipLevel: 6 },
    { dressId: 13005, vipLevel: 8 },
  ],
} as const;

/** The bubbles and effects of the levels up to that one; of each kind the finest comes last. */
export function vipDressUpTo(level: number): number[] {
  const { VIP_CHAT_BUBBLE_CONFIG, VIP_ENTER_EFFECT_CONFIG, VIP_COUNT_DOWN_CONFIG } = VipGoods;
  return [...VIP_CHAT_BUBBLE_CONFIG, ...VIP_ENTER_EFFECT_CONFIG, ...VIP_COUNT_DOWN_CONFIG]
    .filter(({ vipLevel }) => vipLevel <= level)
    .map(({ dressId }) => dressId);
}

/** The diamonds that a player has spent in all on reaching a level. */
export function vipThreshold(level: number): number {
  return VipPrivilegeConfig.slice(0, level + 1).reduce((sum, { cost }) => sum + cost, 0);
}

/** By a player's level and, for some, by the diamonds of the last 30 days. */
export function holdsPrivilege(
  id: PrivilegeId,
  { vip_level = 0, period_diam = 0 }: { vip_level?: number; period_diam?: number },
): boolean {
  const needed = VipPrivileges.find((privilege) => privilege.id === id)?.diamondThreshold ?? 0;
  return !!VipPrivilegeConfig[vip_level]?.privileges.includes(id) && period_diam >= needed;
}
