/*
 * Tells the player whom he has proposed to and with which ring, and moves the nest on once the
 * proposal is settled. The `Need` fetches the player's own record and hands it to `goOn`, which
 * either keeps this stage or gives the nest the one that `stageOf` derives.
 */
import { component, Component, type Label } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { LoverStage } from "client/Scripts/Service/Interface";
import type { CoupleRecord } from "client/Scripts/Service/routes/lover";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Need } from "client/Scripts/Utils/need";
import { observe } from "client/Scripts/Utils/observe";
import { currentNest, stageOf } from "./nest";

/** The stage shown while a proposal waits for its answer. */
@component("LoverWaiting")
export class LoverWaiting extends Component {
  tip!: Label;
  private readonly nest = currentNest();
  /** The partner's answer comes by no push. */
  private readonly answer = new Need(
    this,
    () => Api.getMarriageInfo({ target_uid: Account.getUid() }),
    this.goOn,
    { awaited: true },
  );

  private goOn(couple: CoupleRecord): void {
    const { marry_info: home, propose_info } = couple;
    // A single nest stands until the proposal is accepted.
    if (propose_info?.id && (!home.cur_ring || home.uid === home.mate_uid)) return;
    const uid = Account.getUid();
    // After a refusal this is the choice of a candidate again, or the player's single nest if he
    // still has one.
    const now = stageOf(couple, uid);
    if (now.stage === LoverStage.Married) Account.updateUserInfo();
    this.nest.nextStage({ uid, ...now });
  }

  override start(): void {
    const { mateUid = 0, ringId } = this.nest;
    // Ring and mate may reach their stores late; until then the ring's name is blank and the mate
    // reads TA.
    observe(this, () => {
      const [ring, mate] = [ConfigStore.getRingConfig(ringId), UserCache.getUserInfo(mateUid)];
      this.tip.text = `你正在使用${ring?.name ?? ""}\n向${mate?.nickname ?? "TA"}求婚\n请等待回复`;
    });
  }
}
