import { VipPrivilegeConfig, VipPrivileges, type PrivilegeId } from "client/Scripts/Service/Constant";
import { Account } from "./Account";
import type { UserInfo } from "./UserInfo";

type VipInfo = Partial<Pick<UserInfo, "vip_level" | "period_diam">>;

export const VipStore = {
  /** Gifts that a VIP level unlocks; whoever is given one may get its avatar frame. */
  VIP_GIFT_CONIFG: [
    { giftId: 2070, vipLevel: 3, relateAvatarBoxId: 3110 },
    { giftId: 2071, vipLevel: 5, relateAvatarBoxId: 3111 },
    { giftId: 2072, vipLevel: 7, relateAvatarBoxId: 3112 },
  ],

  /** By the player's level and, for some, by the diamonds of the last 30 days. */
  hasPrivilege(id: PrivilegeId, { vip_level = 0, period_diam = 0 }: VipInfo = Account.getVipInfo()): boolean {
    const needed = VipPrivileges.find((privilege) => privilege.id === id)?.diamondThreshold ?? 0;
    return !!VipPrivilegeConfig[vip_level]?.privileges.includes(id) && period_diam >= needed;
  },
} as const;
