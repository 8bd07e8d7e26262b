import { VipGoods, VipPrivilegeConfig, VipPrivileges, type PrivilegeId } from "client/Scripts/Service/Constant";
import { Account } from "./Account";
import { backpackStore } from "./BackpackStore";
import type { UserInfo } from "./UserInfo";

type VipInfo = Partial<Pick<UserInfo, "vip_level" | "period_diam">>;

export const VipStore = {
  ...VipGoods,

  /** By the player's level and, for some, by the diamonds of the last 30 days. */
  hasPrivilege(id: PrivilegeId, { vip_level = 0, period_diam = 0 }: VipInfo = Account.getVipInfo()): boolean {
    const needed = VipPrivileges.find((privilege) => privilege.id === id)?.diamondThreshold ?? 0;
    return !!VipPrivilegeConfig[vip_level]?.privileges.includes(id) && period_diam >= needed;
  },

  /** The id of the countdown effect that a player wears; 0 for none, or when the request fails. */
  async getCountdownPrivilege(uid: number): Promise<number> {
    const [, id] = await backpackStore.getCurrentTimerAnimId(uid);
    return id;
  },
} as const;
