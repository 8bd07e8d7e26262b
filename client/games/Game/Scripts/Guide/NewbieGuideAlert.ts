import { component, Component, copyLook, Sprite, stage, stopTweens, tween } from "engine";
import type { Label, Node } from "engine";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import type { TouchBlocker } from "client/Scripts/Component/TouchBlocker";
import { Api } from "client/Scripts/Service/Api";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { MockSocket } from "./MockSocket";
import type { GuideStep } from "./script";

/** In seconds. */
const [FADE, MOVE] = [0.3, 0.2];
/** Seconds in which the push that brought a step sets up the controls that it points at. */
const COPY_DELAY = 0.1;

/** Shows one step of the tutorial over the table. */
@component("NewbieGuideAlert")
export class NewbieGuideAlert extends Component {
  maskNode!: Node;
  tipsBox!: Node;
  mainLabel!: Label;
  tipsLabel!: Label;
  /** Takes the copies of the highlighted controls. */
  nodeContainer!: Node;
  handNode!: Node;
  moveableHandNode!: Node;
  touchBlocker!: TouchBlocker;
  /** Lies over everything while any tap moves the script on. */
  clickArea!: Node;

  private config: GuideStep[] = [];
  /** Of the highlighted controls, each with its copy. */
  private pictures: [Sprite, Sprite][] = [];

  override onLoad(): void {
    thinkingDataUtil.track(TDEvent.AppViewScreen, { screen_name: "教程" });
    this.config = MockSocket.steper();
  }

  /** A player's picture may come only after the copy was made. */
  override update(): void {
    for (const [{ frame }, copy] of this.pictures) if (copy.frame !== frame) copy.frame = frame;
  }

  setup(index: number): void {
    this.node.active = true;
    const step = this.config[index]!;
    this.clear();
    tween(this.node).to(FADE, { opacity: 255 }).start();
    if (step.task_id) Api.doCompleteTask(step.task_id);

    this.mainLabel.text = step.mainText;
    this.tipsLabel.text = step.tipsText;
    stopTweens(this.tipsBox);
    tween(this.tipsBox).to(MOVE, step.tipsPosition).start();
    this.maskNode.active = step.mask;
    this.point(step);

    this.clickArea.active = step.clickToNext;
    if (step.allowTouch) this.touchBlocker.passAll();
    else this.touchBlocker.blockAll();
    this.after(COPY_DELAY, () => step.highlightNodes.forEach((path) => this.highlight(path)));
  }

  hide(): void {
    this.clear();
    tween(this.node).to(FADE, { opacity: 0 }).set({ active: false }).start();
  }

  onClick(): void {
    this.clickArea.active = false;
    zozSocket.nextMessage();
  }

  private clear(): void {
    this.stopTimer();
    this.nodeContainer.destroyChildren();
    this.pictures = [];
    for (const node of [this.node, this.handNode, this.moveableHandNode]) stopTweens(node);
  }

  private point({ handPosition: from, targetPosition: to }: GuideStep): void {
    const { handNode: resting, moveableHandNode: stroking } = this;
    resting.active = !to;
    stroking.active = !!to;
    if (!to) return void tween(resting).to(MOVE, from).start();
    stroking.place(from.x, from.y);
    stroking.opacity = 0;
    tween(stroking)
      .to(0.2, { opacity: 255 })
      .delay(0.3)
      .to(1, to, { easing: "cubicOut" })
      .delay(0.3)
      .to(0.2, { opacity: 0 })
      .to(0.2, from)
      .forever()
      .start();
  }

  /** A tap on the copy of a button does what the button does. */
  private highlight(path: string): void {
    const control = stage.root.find(path);
    if (!control) return;
    // A control that has only just been shown may not be laid out yet.
    stage.arrange();
    const copy = copyLook(control);
    copy.active = true;
    this.nodeContainer.append(copy);
    copy.worldPosition = control.worldPosition;
    const copies = copy.all(Sprite);
    this.pictures.push(...control.all(Sprite).map((sprite, at): [Sprite, Sprite] => [sprite, copies[at]!]));
  }
}
