export const VipStore = {
  /** Gifts that a VIP level unlocks; whoever is given one may get its avatar frame. */
  VIP_GIFT_CONIFG: [
    { giftId: 2070, vipLevel: 3, relateAvatarBoxId: 3110 },
    { giftId: 2071, vipLevel: 5, relateAvatarBoxId: 3111 },
    { giftId: 2072, vipLevel: 7, relateAvatarBoxId: 3112 },
  ],
} as const;
