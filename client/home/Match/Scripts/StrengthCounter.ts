/*
 * Shows the player's strength as "current/most" while the team's match costs some. A Need fetches
 * the record and writes the label, start decides once whether the node shows and asks again on
 * currency changes, and a tap fetches a record of its own for the supply dialog.
 */
import { component, Component, type Label } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { firstOf } from "client/Scripts/Service/serverTime";
import { costsStrength, STRENGTH } from "client/Scripts/Service/strength";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need } from "client/Scripts/Utils/need";

/** The player's strength, in the lobby of a match that costs some. */
@component("StrengthCounter")
export class StrengthCounter extends Component {
  strengthLabel!: Label;

  /**
   * changesAt gives the moment of the next refill: were refillSeconds 300, a last_get_time of 1000
   * would give 1300.
   */
  private readonly strength = new Need(
    this,
    () => (costsStrength(TeamStore.teamInfo) ? Api.getUserStrength() : null),
    ({ strength_info }) => (this.strengthLabel.text = `${strength_info.strength}/${STRENGTH.most}`),
    { changesAt: ({ strength_info }) => firstOf([strength_info.last_get_time + STRENGTH.refillSeconds]) },
  );

  override start(): void {
    this.node.active = costsStrength(TeamStore.teamInfo);
    if (this.node.active) this.listen(Emitter, CustomMessage.CurrencyChanged, () => this.strength.ask());
  }

  /**
   * The component may be gone once the answer comes, hence the look at valid after the wait.
   */
  async onClickStrength(): Promise<void> {
    const [error, record] = await Api.getUserStrength();
    if (!error && this.valid) uiManager.open(UI.SupplyStrengthAlert, record);
  }
}
