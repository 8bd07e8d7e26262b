/*
 * Asks for the winners of a given day and draws a cell for each, or a notice if there are none.
 * Showing the same day again only renews the request, while another day first clears the page, so
 * neither list nor notice stands there until its answer comes.
 */
import { component, Component, Label, type Node } from "engine";
import { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Drawing } from "client/Scripts/Utils/drawing";
import { Need } from "client/Scripts/Utils/need";
import { getChildComponent, initTransformChilds } from "client/Scripts/Utils/util/nodes";
import { strClamp } from "client/Scripts/Utils/util/text";

/** The winners of one day. */
@component("ActCoinSummerLuckyPage")
export class ActCoinSummerLuckyPage extends Component {
  notPlayer!: Node;
  layout!: Node;

  private day = 0;
  /**
   * Day 0 means that no day has been set yet, and nothing is requested. An answer without a list
   * counts as one without winners.
   */
  private readonly result = new Need(
    this,
    () => (this.day ? ApiAct.getLotteryResult(this.day) : null),
    ({ result_array: winners = [] }) => this.winners.show(() => this.draw(winners)),
  );
  private readonly winners = new Drawing(this);

  show(day: number): void {
    const isOther = day !== this.day;
    // Set before asking, because the request reads the day from here.
    this.day = day;
    if (!isOther) return void this.result.ask();
    this.winners.end();
    this.layout.active = this.notPlayer.active = false;
    this.result.askAnew();
  }

  private draw(winners: readonly number[]): void {
    this.notPlayer.active = !winners.length;
    this.layout.active = !!winners.length;
    initTransformChilds(this.layout, winners.length);
    for (const [index, uid] of winners.entries()) {
      const [cell, user] = [this.layout.children[index]!, UserCache.getUserInfo(uid)];
      cell.need(AvatarComp).init(user ?? { uid });
      getChildComponent(cell, "lab_name", Label)!.text = strClamp(user?.nickname, 3);
    }
  }
}
