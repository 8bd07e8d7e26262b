/*
 * Shows the gift packs and stores which rewards a player picks for them. The picks are written to
 * the player's shelf, where the purchase later reads them.
 */
import { GiftPackStatus } from "client/Scripts/Service/Interface";
import { Refusal, type Routes } from "server/feature";
import { Programme } from "server/features/activities/programme";
import { FirstBuyers, LimitedShelves, packOnSale, WeeklyShelves } from "./shelf";

export const routes: Routes = {
  "/gift_pack/get_pop_pack": ({ world, uid }) => ({
    fwg_state: world.part(FirstBuyers).uids.has(uid) ? GiftPackStatus.Bought : GiftPackStatus.CanBuy,
  }),

  "/gift_pack/get_pack_info": ({ world, uid }) => {
    const { isRunning, period } = world.part(Programme);
    // Without a running season the spread adds nothing, and `time_limit_pack` is missing from the
    // answer altogether.
    return {
      week_pack_info: world.part(WeeklyShelves).of(uid),
      ...(isRunning && { time_limit_pack: { ...period, pack_list: world.part(LimitedShelves).of(uid) } }),
    };
  },

  "/gift_pack/select_reward": ({ world, uid, fields }) => {
    const pack = packOnSale(world, uid, fields.whole("pack_id"));
    if (!pack) throw new Refusal(500, "礼包已下架");
    const [position, chosen] = [fields.whole("position"), fields.whole("unique_id")];
    const { reward_count, reward_array } = pack.pack_config;
    // Positions count from 1, so a pack with `reward_count` 2 takes 1 and 2. The option must
    // belong to this pack. Choosing again for a position replaces the earlier choice, and one
    // option may fill several positions.
    if (position < 1 || position > reward_count || !reward_array.some(({ uniqueId }) => uniqueId === chosen))
      throw new Refusal(500, "奖励不存在");
    pack.select_rewards[position] = chosen;
    return {};
  },
};
