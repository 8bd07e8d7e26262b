/*
 * Runs the naming popup as a small state machine. The records give the step through `stepOf`,
 * `render` shows it, and the two buttons move it on: a proposal leads to waiting, while the other
 * partner's confirmation finishes it. Since both partners act on the same star, newly arrived
 * records may change the step while the popup is open, and `show` decides whether what is being
 * typed survives that.
 */
import { component, type EditBox, type Label, type Node } from "engine";
import { ActLoveSkyStarState as State } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { standingIn, type SkyStanding } from "./records";

const tips = {
  propose: "点击确认将名字传送给伴侣再次确认; 确认后星星将不可更换名字。",
  wait: "请等待伴侣确认命名",
  answer:
    "这是您伴侣命名的星星，点击确认将命名成功，\n确认后星星将不可更换名字;\n点击重新命名即可为星星重新起名",
  done: "",
};

/** What the player can do about the name. */
type Step = keyof typeof tips;

/** One partner proposes the star's name; the other confirms it or proposes another. */
@component("ActLoveSkyNameStar")
export class ActLoveSkyNameStar extends UIView {
  nameEditBox!: EditBox;
  /** Lies over the box while the name cannot be changed. */
  lock!: Node;
  tip!: Label;
  btnRename!: Node;
  btnConfirm!: Node;

  private step: Step = "propose";
  /**
   * True from the tap on rename until records are next applied. It selects the request and tells
   * `show` which step the typing started from.
   */
  private isRenaming = false;

  private readonly records = new Need(this, () => ApiAct.getActUserInfo(), this.show, {
    tells: true,
    awaited: true,
  });

  /**
   * Waits for the first records, because the step is unknown before them. Without an answer, or
   * when the name is already settled, the result is false.
   */
  override async beforeEnter(): Promise<boolean> {
    await this.records.ask();
    return !!this.records.answer && this.step !== "done";
  }

  /** What the player is typing stays, unless the partner was first. */
  private show(records: AnswerOf<"/act_api/get_user_act_info">): void {
    const standing = standingIn(records);
    if (!standing) return this.close();
    const step = stepOf(standing);
    if (step === "done") return this.finish();
    // The player is typing if the records still give the step from which the typing began:
    // "answer" for a renaming, "propose" for a first name. If the partner's proposal arrives
    // during a first name, the step becomes "answer" and the box takes the partner's text.
    const isTyping = this.step === "propose" && step === (this.isRenaming ? "answer" : "propose");
    // Before the view is loaded the box and the hint are still unset, so the first records have to
    // go through.
    if (this.loaded && isTyping) return;
    this.isRenaming = false;
    this.nameEditBox.text = standing.self_star.name ?? "";
    this.render(step);
  }

  @noRepeat()
  async onConfirm(): Promise<void> {
    const name = this.nameEditBox.text;
    if (!name) return uiManager.toast("请先输入星星名称");
    const isAnswer = this.step === "answer";
    const propose = this.isRenaming ? ApiAct.renameStar : ApiAct.nameStar;
    // If the request is not granted, step and text stay as they were and the player can try again.
    // The view may be gone by the time it is, hence the `valid` check before waiting is rendered.
    if (!(await granted(isAnswer ? ApiAct.confirmNameStar() : propose(name)))) return;
    if (isAnswer) this.finish();
    else if (this.valid) this.render("wait");
  }

  /**
   * The step goes back to "propose" on this device alone; the records keep saying "answer" until
   * the new name is sent.
   */
  onRename(): void {
    this.isRenaming = true;
    this.nameEditBox.text = "";
    this.render("propose");
    this.nameEditBox.focus();
  }

  /** The confirmation's own answer and the next records both tell it, or the partner was first. */
  private finish(): void {
    if (this.step !== "done") uiManager.toast("命名成功");
    this.step = "done";
    this.close();
  }

  private render(step: Step): void {
    this.step = step;
    this.tip.text = tips[step];
    this.lock.active = step !== "propose";
    this.btnConfirm.active = step !== "wait";
    this.btnRename.active = step === "answer";
    // While waiting no button is shown, so the hint moves up into their place.
    this.tip.node.y = step === "wait" ? -154 : -241;
  }
}

/**
 * `self_star.uid` is compared with the account to tell the partner who proposed, who waits, from
 * the one who has to answer. A state that is neither waiting nor settled allows a proposal.
 */
function stepOf({ star_state, self_star }: SkyStanding): Step {
  if (star_state === State.WAIT_CONFIRM) return Account.isSelf(self_star.uid) ? "wait" : "answer";
  return star_state === State.SET_SUCCESS ? "done" : "propose";
}
