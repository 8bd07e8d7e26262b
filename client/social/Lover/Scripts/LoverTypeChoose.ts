/*
 * Lets a player choose between a nest for one and a nest for two, and holds the nest that follows
 * in the same view. A choice starts the embedded nest at its first stage, and `moveTo` fades from
 * one to the other while `isAtNest` remembers which of them is in front. The `back` provided for
 * injection empties the nest before it goes back.
 */
import { component, stopTweens, tween, type Node, type TouchEvent } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { drawPlayer } from "client/Scripts/Component/drawPlayer";
import { InjectionKeys, provide } from "client/Scripts/Service/Injection";
import { LoverStage } from "client/Scripts/Service/Interface";
import { Account } from "client/Scripts/Store/Account";
import { UIView } from "client/Scripts/UI2/UIView2";
import { observe } from "client/Scripts/Utils/observe";
import { FADE_SECONDS, type LoverHome } from "./LoverHome";

export const BANNER_HEIGHT = 520;

/** Where a player without a nest decides for one alone or for two, and then builds it. */
@component("LoverTypeChoose")
export class LoverTypeChoose extends UIView {
  avatar!: AvatarComp;
  choice!: Node;
  nest!: LoverHome;
  private isAtNest = false;

  override start(): void {
    observe(this, () => drawPlayer(Account.getUid(), this.avatar));
  }

  override onEnable(): void {
    provide(InjectionKeys.LoverTypeChoose, { back: () => this.leave() });
  }

  /** `isSingle` is "true" or empty. */
  onTypeChoose(_touch: TouchEvent, isSingle: string): void {
    // The choice stays active until its fade has ended, so a second tap could otherwise start the
    // nest again.
    if (this.isAtNest) return;
    const uid = Account.getUid();
    this.moveTo(true);
    this.nest.init(
      isSingle
        ? { uid, mateUid: uid, stage: LoverStage.ChooseRing }
        : { uid, stage: LoverStage.ChooseCandidate },
    );
  }

  /**
   * Returns to the choice from a stage where something is still being chosen. Without a stage,
   * when married or while a proposal waits, the base class takes over.
   */
  override back(): void {
    const stage = this.nest.record?.stage;
    const isSettled = !stage || stage === LoverStage.Married || stage === LoverStage.WaitConfirm;
    if (this.isAtNest && !isSettled) this.moveTo(false);
    else super.back();
  }

  private leave(): void {
    this.nest.vacate();
    this.back();
  }

  /** The choice sinks below the banner while the nest comes up, or the other way round. */
  private moveTo(isAtNest: boolean): void {
    this.isAtNest = isAtNest;
    const [coming, going] = isAtNest ? [this.nest.node, this.choice] : [this.choice, this.nest.node];
    // A fade-out still running from a quick change of mind would end by deactivating the node that
    // is now coming.
    stopTweens(coming);
    stopTweens(going);
    coming.active = true;
    tween(this.choice)
      .to(FADE_SECONDS, { y: isAtNest ? -BANNER_HEIGHT : 0 })
      .start();
    tween(coming).to(FADE_SECONDS, { opacity: 255 }).start();
    tween(going).to(FADE_SECONDS, { opacity: 0 }).set({ active: false }).start();
  }
}
