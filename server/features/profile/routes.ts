/*
 * Connects requests and game events about profiles to the state kept in Likes and WinRates. Target
 * ids pass through lookUp first, so a client may send a short id and the state is still keyed by
 * the full uid. The additions put like counts, the worn title and invented profile texts into the
 * user record.
 */
import { RewardType } from "client/Scripts/Service/ActReward";
import type { Additions } from "server/additions";
import { Wardrobes } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import type { Listeners } from "server/progress";
import { seededAbout } from "./about";
import { complain } from "./complaints";
import { updateProfile } from "./editing";
import { likeRewards, Likes } from "./likes";
import { lookUp } from "./lookUp";
import { WinRates } from "./winRates";

export const routes: Routes = {
  "/user/get_toast_info": ({ world, uid, fields }) => {
    const target = lookUp(world, fields.whole("target_uid"));
    return { ...world.players.seen(target, uid), has_liked: world.part(Likes).hasLikedToday(uid, target) };
  },
  "/game_api/get_win_rate": ({ world, fields }) => ({
    win_rate_array: world.part(WinRates).groups(lookUp(world, fields.whole("target_uid"))),
  }),
  "/user/give_like_to_user": ({ world, uid, fields }) => {
    // Giving comes first: it throws on a second like of the day or a like to oneself, so no reward
    // is granted for those.
    world.part(Likes).give(uid, lookUp(world, fields.whole("target_uid")));
    // A like outside a game is still recorded but brings no reward.
    if (!fields.flag("is_in_game")) return {};
    return { reward_info: likeRewards.flatMap((reward) => reward(world, uid)) };
  },
  "/user/get_user_be_like_info": ({ world, uid, fields }) => {
    // Pages count from 1: page 2 of size 10 is entries 10 to 19. A page past the end is an empty
    // list.
    const [page, size] = [fields.whole("page"), fields.whole("size")];
    if (page < 1 || size < 1) throw new Refusal(400, "参数错误: page");
    const likes = world.part(Likes).of(uid);
    return { be_like_info: likes.slice((page - 1) * size, page * size) };
  },
  "/user_api/update_profile": updateProfile,
  "/user/h5_report": complain,
};

export const additions: Additions = {
  // The seeded texts stand in until the player has update_profile set.
  userRecord: ({ world, uid }) => ({
    ...(world.players.get(uid).update_profile ? {} : seededAbout(uid)),
    be_like_num: world.part(Likes).of(uid).length,
    title_info: world.part(Wardrobes).of(uid).worn(RewardType.Title),
  }),
};

export const listeners: Listeners = {
  played: ({ world, uid, ...game }) => world.part(WinRates).count(uid, game),
};
