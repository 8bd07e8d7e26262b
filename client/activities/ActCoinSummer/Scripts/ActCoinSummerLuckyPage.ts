import { component, Component, Label, type Node } from "engine";
import { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { UserCache } from "client/Scripts/Store/UserCache";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { getChildComponent, initTransformChilds } from "client/Scripts/Utils/util/nodes";
import { strClamp } from "client/Scripts/Utils/util/text";

/** The winners of one day. */
@component("ActCoinSummerLuckyPage")
export class ActCoinSummerLuckyPage extends Component {
  notPlayer!: Node;
  layout!: Node;

  private day = 0;
  private readonly asking = new Latest(this);

  async show(day: number): Promise<void> {
    if (day !== this.day) this.layout.active = this.notPlayer.active = false;
    this.day = day;
    const winners = await this.asking.of(fetchWinners(day));
    if (winners === GONE) return;
    this.notPlayer.active = !winners.length;
    this.layout.active = !!winners.length;
    initTransformChilds(this.layout, winners.length);
    for (const [index, winner] of winners.entries()) {
      const cell = this.layout.children[index]!;
      cell.get(AvatarComp)!.init(winner);
      getChildComponent(cell, "lab_name", Label)!.text = strClamp(winner.nickname, 3);
    }
  }
}

/** A failure reads as a day without winners. */
async function fetchWinners(day: number) {
  const [, answer] = await ApiAct.getLotteryResult(day);
  const uids = answer?.result_array ?? [];
  const users = await UserCache.getUserInfos(uids);
  return uids.map((uid) => users.get(uid) ?? { uid, nickname: "" });
}
