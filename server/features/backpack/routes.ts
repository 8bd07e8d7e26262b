/*
 * Answers what a player owns and wears, and what is in the purse. The package is put together from
 * two stores, the backpack with its counted goods and the wardrobe with its dress, and sent in the
 * shapes that the client expects.
 */
import { RewardType } from "client/Scripts/Service/ActReward";
import { Backpacks, Wardrobes } from "server/economy";
import type { Routes } from "server/feature";

export const routes: Routes = {
  "/prop/get_package": ({ world, uid }) => {
    const { propCards, giftCards, rings } = world.part(Backpacks).of(uid);
    // Worn dress comes as a list. The frame and the scene send its first entry, with 0 for none,
    // while titles send the whole list.
    const wardrobe = world.part(Wardrobes).of(uid);
    return {
      avatar_box_list: wardrobe.withFragments(RewardType.AvatarBox),
      cur_avatar_box: wardrobe.worn(RewardType.AvatarBox)[0] ?? 0,
      scenes_list: wardrobe.withFragments(RewardType.Scenes),
      cur_scene: wardrobe.worn(RewardType.Scenes)[0] ?? 0,
      title_list: wardrobe.owned(RewardType.Title),
      cur_title: wardrobe.worn(RewardType.Title),
      user_dress_info: {
        bubble_array: wardrobe.owned(RewardType.Bubble),
        party_anim_array: wardrobe.owned(RewardType.PartyAnim),
        timer_anim_array: wardrobe.owned(RewardType.TimerAnim),
        card_effect_array: wardrobe.owned(RewardType.GameCard),
      },
      prop_cards: Object.fromEntries(left(propCards)),
      gift_cards: Object.fromEntries(left(giftCards)),
      ring_array: left(rings).map(([id, count]) => ({ ring_id: Number(id), count })),
    };
  },
  "/prop/get_currency": ({ world, uid }) => {
    const { coin, diamond, team_coin } = world.players.get(uid);
    return { coin, diamond, team_coin };
  },
};

/** What is used up is not listed. */
function left(counts: Record<number, number>): [id: string, count: number][] {
  // Object.entries turns the numeric ids into strings. The two card lists become objects again and
  // can keep them, but rings are sent as an array and need Number(id).
  return Object.entries(counts).filter(([, count]) => count > 0);
}
