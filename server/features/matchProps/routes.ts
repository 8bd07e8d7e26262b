/*
 * Lets players list, choose and earn the cards for their next match. The choice is kept per player
 * in Choices; when a game starts, the table hooks read it, take the cards and note them in spent
 * for the settlement. Ownership stays with Backpacks and is checked again at each use, so a chosen
 * id alone gives no effect.
 */
import { CARD_RECORDERS, RECORDER_SHARES_A_DAY } from "client/Scripts/Service/GameConfig";
import { Refusal, type Call, type Routes } from "server/feature";
import { PerPlayer } from "server/perPlayer";
import { Backpacks, goods, grant } from "server/economy";
import { Teams } from "server/features/match/teams";
import type { World } from "server/world";

export const [DOUBLE_XP, COIN_BOOST, COIN_SHIELD] = [1, 1202, 1203];

export function usableAt(betLevel: number): number[] {
  // A stake without a recorder puts 0 in the last place; callers still filter the list by what the
  // player owns.
  return [DOUBLE_XP, COIN_BOOST, COIN_SHIELD, CARD_RECORDERS[betLevel] ?? 0];
}

/** What a player takes into the next match. */
class Choice {
  /**
   * Starting a game does not empty this set, so a card remains chosen for the following match as
   * long as the player owns another.
   */
  readonly chosen = new Set<number>();
  /** What was spent on the game that runs now. */
  spent: number[] = [];
}

export class Choices extends PerPlayer<Choice> {
  protected create(): Choice {
    return new Choice();
  }
}

/** How many card recorders a player has earned today. */
export class Earnings extends PerPlayer<{ video_count: number; share_prop_count: number }> {
  protected override readonly lasts = "today";

  protected create() {
    return { video_count: 0, share_prop_count: 0 };
  }
}

/** Already chosen for the next match. */
function giveRecorder(world: World, uid: number, betLevel = 0): void {
  const recorder = CARD_RECORDERS[betLevel];
  if (!recorder) throw new Refusal(500, "该场次没有记牌器");
  // Nobody can earn a second recorder of the same kind while still holding one.
  if (world.part(Backpacks).of(uid).propCards[recorder]) throw new Refusal(500, "已经有记牌器啦");
  grant(world, uid, goods.propCard(recorder));
  // An earned recorder is chosen right away, without a separate request.
  world.part(Choices).of(uid).chosen.add(recorder);
}

/** The cards that the player owns and that count at the stake. */
function cards({ world, uid, fields }: Call<"bet_level">) {
  const owned = world.part(Backpacks).of(uid).propCards;
  const { chosen } = world.part(Choices).of(uid);
  // With cards 1 and 1202 owned and only 1202 chosen, the list holds 1 with status 0 and 1202 with
  // status 1.
  const prop_list = usableAt(fields.whole("bet_level"))
    .filter((id) => owned[id])
    .map((id) => ({ prop_id: id, status: chosen.has(id) ? 1 : 0, num: owned[id] ?? 0 }));
  return { prop_list, ...world.part(Earnings).of(uid) };
}

export const routes: Routes = {
  "/prop_api/get_buff_card": cards,
  "/prop_api/use_buff_card": (call) => {
    const { world, uid, fields } = call;
    const { chosen } = world.part(Choices).of(uid);
    const [wanted, unwanted] = [fields.list("use_prop_list"), fields.list("un_use_prop_list")];
    const owned = world.part(Backpacks).of(uid).propCards;
    // Checked for the whole list before the first add, so one missing card leaves the choice as it
    // was.
    if (wanted.some((id) => !owned[id])) throw new Refusal(500, "道具不足");
    for (const id of wanted) chosen.add(id);
    // Removal comes second, so an id in both lists ends up not chosen.
    for (const id of unwanted) chosen.delete(id);
    return cards(call);
  },
  "/share_api/recv_share_prop": ({ world, uid }) => {
    const earned = world.part(Earnings).of(uid);
    if (earned.share_prop_count >= RECORDER_SHARES_A_DAY) throw new Refusal(500, "今日分享次数已用完");
    const { tid } = world.whereabouts(uid).team_info;
    // The stake is that of the player's current team. The share is counted only afterwards, so a
    // refused recorder does not use one up.
    giveRecorder(world, uid, world.part(Teams).ofMember(tid, uid).betLevel);
    earned.share_prop_count++;
    world.report(uid, "shared", {});
    return {};
  },
  "/prop/use_video_prop": ({ world, uid, fields }) => {
    giveRecorder(world, uid, fields.whole("level"));
    world.part(Earnings).of(uid).video_count++;
    world.report(uid, "watchedVideo", {});
    return {};
  },
};
