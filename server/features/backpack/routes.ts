import type { Routes } from "server/feature";
import type { World } from "server/world";
import { PerPlayer } from "server/perPlayer";

interface Dress {
  dress_id: number;
  /** Seconds; -1 is for good. */
  expire_time: number;
  in_use?: boolean;
}

/** What a player owns and wears, as the client gets it. */
export class Backpack {
  avatar_box_list: Dress[] = [owned(3001), owned(3002)];
  cur_avatar_box = 0;
  scenes_list: Dress[] = [owned(4001)];
  cur_scene = 4001;
  title_list: Dress[] = [owned(10001)];
  cur_title: number[] = [];
  user_dress_info = {
    bubble_array: [owned(11001)],
    party_anim_array: [owned(12001)],
    timer_anim_array: [owned(13001)],
    card_effect_array: [owned(14001)],
  };
  prop_cards: Record<string, number> = { 1: 2 };
  gift_cards: Record<string, number> = { 2001: 3 };
  ring_array: { ring_id: number; count: number }[] = [{ ring_id: 1, count: 1 }];
}

export class Backpacks extends PerPlayer<Backpack> {
  protected create(): Backpack {
    return new Backpack();
  }
}

function owned(dressId: number): Dress {
  return { dress_id: dressId, expire_time: -1 };
}

const currency = (world: World, uid: number) => {
  const { coin, diamond, team_coin } = world.players.get(uid);
  return { coin, diamond, team_coin };
};

export const routes: Routes = {
  "/prop/get_package": ({ world, uid }) => world.part(Backpacks).of(uid),
  "/prop/get_currency": ({ world, uid }) => currency(world, uid),
};
