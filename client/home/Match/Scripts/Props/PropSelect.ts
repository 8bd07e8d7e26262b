import { component, Component, type Node, type Prefab } from "engine";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { observe } from "client/Scripts/Utils/observe";
import { CHOSEN, MatchPropItem, openPropStore } from "./MatchPropItem";

/** The lobby's row of prop cards. While the team matches it shows only those that go into the game. */
@component("PropSelect")
export class PropSelect extends Component {
  propList!: Node;
  propPrefab!: Prefab<MatchPropItem>;
  btnAdd!: Node;
  tip!: Node;

  override onEnable(): void {
    observe(this.whileEnabled, this.renderProps);
  }

  onAddClick(): void {
    openPropStore();
  }

  private renderProps(): void {
    const { isMatching, propList } = TeamStore;
    const cards = propList.filter(({ status }) => !isMatching || status === CHOSEN);
    const slots = this.propList.all(MatchPropItem);
    for (const spare of slots.slice(cards.length)) spare.node.destroy();
    for (const [index, data] of cards.entries()) (slots[index] ?? this.addSlot()).init({ data, isMatching });
    this.btnAdd.active = this.tip.active = !isMatching;
  }

  private addSlot(): MatchPropItem {
    const slot = this.propPrefab.create();
    this.propList.append(slot);
    // The add slot stays the last.
    this.propList.append(this.btnAdd);
    return slot.need(MatchPropItem);
  }
}
