import { component, Component, type Label } from "engine";
import { LoverStage } from "client/Scripts/Service/Interface";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Need } from "client/Scripts/Utils/need";
import { observe } from "client/Scripts/Utils/observe";
import { currentNest, fetchStage, type NestRecord } from "./nest";

/** The stage shown while a proposal waits for its answer. */
@component("LoverWaiting")
export class LoverWaiting extends Component {
  tip!: Label;
  private readonly nest = currentNest();
  /** The partner's answer comes by no push. */
  private readonly answer = new Need(this, () => fetchStage(Account.getUid()), this.goOn, {
    awaited: true,
  });

  private goOn(now: Partial<NestRecord>): void {
    if (now.stage === LoverStage.WaitConfirm) return;
    if (now.stage === LoverStage.Married) Account.updateUserInfo();
    this.nest.nextStage({ uid: Account.getUid(), ...now });
  }

  override start(): void {
    const { mateUid = 0, ringId } = this.nest;
    observe(this, () => {
      const [ring, mate] = [ConfigStore.getRingConfig(ringId), UserCache.getUserInfo(mateUid)];
      this.tip.text = `你正在使用${ring?.name ?? ""}\n向${mate?.nickname ?? "TA"}求婚\n请等待回复`;
    });
  }
}
