import { component, Component, type Label } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { costsStrength, STRENGTH } from "client/Scripts/Service/strength";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { GONE, Latest } from "client/Scripts/Utils/latest";

/** The player's strength, in the lobby of a match that costs some. */
@component("StrengthCounter")
export class StrengthCounter extends Component {
  strengthLabel!: Label;

  private readonly answer = new Latest(this);

  override start(): void {
    this.node.active = costsStrength(TeamStore.teamInfo);
    if (!this.node.active) return;
    this.listen(Emitter, CustomMessage.CurrencyChanged, this.refresh);
    this.refresh();
  }

  async onClickStrength(): Promise<void> {
    const [error, record] = await Api.getUserStrength();
    if (!error && this.valid) uiManager.open(UI.SupplyStrengthAlert, record);
  }

  private async refresh(): Promise<void> {
    const answer = await this.answer.of(Api.getUserStrength());
    if (answer === GONE || answer[0]) return;
    this.strengthLabel.text = `${answer[1].strength_info.strength}/${STRENGTH.most}`;
  }
}
