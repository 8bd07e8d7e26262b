import { Refusal, type Call, type Routes } from "server/feature";
import { PerPlayer } from "server/perPlayer";
import { Backpacks } from "server/economy";

const DOUBLE_XP = 1;
const recorders: Readonly<Record<number, number>> = { 1: 1204, 2: 1205 };

/** What a player takes into the next match, and how often props were earned today. */
class Choice {
  readonly chosen = new Set<number>();
  video_count = 0;
  share_prop_count = 0;
}

export class Choices extends PerPlayer<Choice> {
  protected create(): Choice {
    return new Choice();
  }
}

/** The cards that the player owns and that count at the stake. */
function cards({ world, uid, fields }: Call<"bet_level">) {
  const owned = world.part(Backpacks).of(uid).propCards;
  const { chosen, video_count, share_prop_count } = world.part(Choices).of(uid);
  const prop_list = [DOUBLE_XP, recorders[fields.whole("bet_level")] ?? 0]
    .filter((id) => owned[id])
    .map((id) => ({ prop_id: id, status: chosen.has(id) ? 1 : 0, num: owned[id] ?? 0 }));
  return { prop_list, video_count, share_prop_count };
}

export const routes: Routes = {
  "/prop_api/get_buff_card": cards,
  "/prop_api/use_buff_card": (call) => {
    const { world, uid, fields } = call;
    const { chosen } = world.part(Choices).of(uid);
    const [wanted, unwanted] = [fields.list("use_prop_list"), fields.list("un_use_prop_list")];
    const owned = world.part(Backpacks).of(uid).propCards;
    if (wanted.some((id) => !owned[id])) throw new Refusal(500, "道具不足");
    for (const id of wanted) chosen.add(id);
    for (const id of unwanted) chosen.delete(id);
    return cards(call);
  },
};
