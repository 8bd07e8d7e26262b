import { component } from "engine";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { fetchPartner } from "../partner";
import type { PlayerFace } from "../PlayerFace";

/** Asks before a team parts, which costs its points. */
@component("TeamLeave")
export class TeamLeave extends UIView<{ cpUid: number }> {
  partner!: PlayerFace;
  doneText = "解除成功";
  /** The partner may be the first to leave. */
  private readonly team = new Need(
    this,
    fetchPartner,
    (partner) => partner !== this.route.params.cpUid && this.close(),
  );

  override init({ cpUid }: { cpUid: number }): void {
    this.partner.show(cpUid);
  }

  @noRepeat()
  async onTouchDisbind(): Promise<void> {
    const isDone = async () => (await fetchPartner())[1] === 0;
    if (!(await carriedOut(ApiAct.exitTeam10(), { isDone }))) return;
    uiManager.toast(this.doneText);
    // The page refetches when this closes, which may have been before the answer.
    if (this.valid) this.close();
    else uiManager.tellTop();
  }
}
