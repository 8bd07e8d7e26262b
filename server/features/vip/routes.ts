/*
 * Tracks the diamonds that each player spends, as a lifetime total that decides the VIP level and
 * as a sum over a moving period of 30 days. Spending raises both and may promote the player; the
 * end of a day takes expired amounts out of the period again, but never lowers the level.
 */
import { vipDressUpTo, VipPrivilegeConfig, vipThreshold } from "client/Scripts/Service/Constant";
import { connector } from "client/Scripts/Service/protobuf";
import { Wardrobes } from "server/economy";
import type { Routes } from "server/feature";
import { PerPlayer } from "server/perPlayer";
import type { Listeners } from "server/progress";
import type { World } from "server/world";

const PERIOD_DAYS = 30;

interface Spending {
  total: number;
  /** What still counts for the period, oldest first. */
  recent: { day: number; amount: number }[];
}

class Spendings extends PerPlayer<Spending> {
  /**
   * The starting point is estimated from the player's data: the total is at least what the present
   * level requires, and the whole period sum is dated today, so it expires in one piece.
   */
  protected create(uid: number): Spending {
    const { vip_level, period_diam } = this.world.players.get(uid);
    const recent = [{ day: this.world.calendar.today, amount: period_diam }];
    return { total: Math.max(vipThreshold(vip_level), period_diam), recent };
  }
}

export const routes: Routes = {
  "/vip_api/get_vip_info": ({ world, uid }) => {
    const { vip_level, period_diam } = world.players.get(uid);
    const total_progress = world.part(Spendings).of(uid).total;
    return { vip_info: { vip_level, total_progress, period_progress: period_diam } };
  },
};

export const listeners: Listeners = {
  spentDiamonds({ world, uid, amount }) {
    // Fetched before `period_diam` grows, since `create` reads that field and would otherwise
    // count this amount twice.
    const spending = world.part(Spendings).of(uid);
    spending.total += amount;
    spending.recent.push({ day: world.calendar.today, amount });
    world.players.get(uid).period_diam += amount;
    // The index is the level, so the thresholds must ascend. One large purchase can skip several
    // levels.
    const level = VipPrivilegeConfig.findLastIndex((_, each) => vipThreshold(each) <= spending.total);
    if (level > world.players.get(uid).vip_level) promote(world, uid, level);
  },

  dayEnded({ world, day }) {
    for (const [uid, { recent }] of world.part(Spendings).all()) {
      // An amount from day 1 goes when day 30 ends, as 1 + 30 <= 31. The oldest stands first, so
      // the loop can stop at the first one still counting.
      while (recent[0] && recent[0].day + PERIOD_DAYS <= day + 1)
        world.players.get(uid).period_diam -= recent.shift()!.amount;
    }
  },
};

function promote(world: World, uid: number, level: number): void {
  const { nickname, avatar } = world.players.set(uid, { vip_level: level });
  for (const id of vipDressUpTo(level)) world.part(Wardrobes).of(uid).add(id);
  const pushData = JSON.stringify({ uid, nick_name: nickname, avatar, vip_level: level });
  for (const reader of world.online())
    world.push(reader, "connector.PushCommCmd", { cmdType: connector.CmdType.CT_VipUpgrade, pushData });
}
