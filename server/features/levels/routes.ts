import { GiftPackStatus } from "client/Scripts/Service/Interface";
import type { Routes } from "server/feature";
import { catalogue } from "server/features/config/catalogue";
import { PerPlayer } from "server/perPlayer";

/** How far a player got with cards, packs and rewards. The features that grant them write here. */
export class Progress {
  charge = {
    first_recharge: true,
    /** Monthly cards: the second they end, and whether today's check-in is done. */
    normal_time: 0,
    normal_check: false,
    supreme_time: 0,
    supreme_check: false,
    extra_rate: 0,
    cur_rebate_count: 0,
    max_rebate_count: 0,
  };
  levelReward = { received_level: [] as number[], all_completed: false, complete_rank: 0 };
  giftShop = { send_count: 0, double_count: 0 };
  firstChargePack = GiftPackStatus.CanBuy;
}

export class ProgressBook extends PerPlayer<Progress> {
  protected create(): Progress {
    return new Progress();
  }
}

const shopGifts = Object.values(catalogue.gift).filter((gift) => gift["shop_gift"]);

export const routes: Routes = {
  "/order/get_state": ({ world, uid }) => ({
    ...world.part(ProgressBook).of(uid).charge,
    vip_level: world.players.get(uid).vip_level,
  }),
  "/user/get_level_reward_status": ({ world, uid }) => world.part(ProgressBook).of(uid).levelReward,
  "/user_api/get_user_gift_shop": ({ world, uid }) => ({
    gift_array: shopGifts.map(({ id }) => id),
    ...world.part(ProgressBook).of(uid).giftShop,
  }),
  "/gift_pack/get_pop_pack": ({ world, uid }) => ({
    fwg_state: world.part(ProgressBook).of(uid).firstChargePack,
  }),
  // Nobody is in a clan before there are any.
  "/team/get_team_status": () => ({ team_info: null }),
};
