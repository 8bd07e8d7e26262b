import { holdsPrivilege, VipGoods, type PrivilegeId } from "client/Scripts/Service/Constant";
import { Account } from "./Account";
import { backpackStore } from "./BackpackStore";
import type { UserInfo } from "./UserInfo";

type VipInfo = Partial<Pick<UserInfo, "vip_level" | "period_diam">>;

export const VipStore = {
  ...VipGoods,

  /** Whether the signed-in player holds the privilege, or the player whose `vipInfo` is given. */
  hasPrivilege(id: PrivilegeId, vipInfo: VipInfo = Account.getVipInfo()): boolean {
    return holdsPrivilege(id, vipInfo);
  },

  /** The id of the countdown effect that a player wears; 0 for none, or when the request fails. */
  async getCountdownPrivilege(uid: number): Promise<number> {
    const [, id] = await backpackStore.getCurrentTimerAnimId(uid);
    return id;
  },
} as const;
