import { component, Component, type Label } from "engine";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { currentNest } from "./nest";

/** The stage shown while a proposal waits for its answer. */
@component("LoverWaiting")
export class LoverWaiting extends Component {
  tip!: Label;

  override async start(): Promise<void> {
    const { mateUid = 0, ringId } = currentNest();
    const mate = await UserCache.asyncGetUserInfo(mateUid);
    const ring = ConfigStore.getRingConfig(ringId);
    if (this.valid)
      this.tip.text = `你正在使用${ring?.name ?? ""}\n向${mate?.nickname ?? "TA"}求婚\n请等待回复`;
  }
}
