/*
 * Prepares server state for the dice board tests by acting on the game's world directly, without
 * the pages. `standOn` sets up a player ready to roll, and `beInvited` one with two open
 * invitations.
 */
import type { Member } from "client/activities/Activity/testing";
import { Partners, Programme } from "server/features/activities/mechanics";
import type { LunarYearBoard } from "server/features/diceBoards/lunarYear";
import type { WinterAdventure } from "server/features/diceBoards/winter";
import { Friends } from "server/features/friends/friends";
import { BOTS } from "server/bots";
import type { Game } from "testing";
import { DICE_GIFTS, GIFTS_A_DIE } from "./Scripts/diceGifts";

export const lunarYear: Member = { bundle: "ActLunarYearSpecial", id: 51, season: "lunarYear" };
export const winter: Member = { bundle: "ActWinterAdventure", id: 40, season: "winter" };

/** Puts the piece on that cell, and gives the player two dice of each kind. */
export function standOn({ world, uid }: Game, board: Member, cell: number) {
  const { ring } = world.part(Programme).find<LunarYearBoard | WinterAdventure>(uid, board.id)!;
  // Compares by identity, so pass `winter` itself: a spread copy of it would get the lunar year's
  // gift.
  const giftId = board === winter ? DICE_GIFTS.winter : DICE_GIFTS.lunarYear;
  // Ten gifts at five a die make the two coloured dice; the ordinary ones are added to the ring
  // below.
  const gift = { giftId, num: 2 * GIFTS_A_DIE, coins: 0, diamonds: 0, charm: 0 };
  world.report(uid, "sentGift", { ...gift, to: BOTS[0]!, scene: "", gid: 0, rebate: 0, word: "" });
  ring.ordinary.add(2, "测试");
  ring.position = cell;
  return ring;
}

/** Two bots ask the player to team up. */
export function beInvited({ world, uid }: Game): void {
  for (const friend of BOTS.slice(0, 2)) {
    // Adds the player to the bot's friends before the bot invites them.
    world.part(Friends).of(friend).friends.add(uid);
    world.part(Partners).invite(friend, uid);
  }
}
