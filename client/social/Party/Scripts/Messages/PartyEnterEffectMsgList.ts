import { component, Component, type Prefab } from "engine";
import { EnterEffectQueue, type Entrance } from "client/Scripts/BundleScripts/Party/EnterEffectQueue";
import { EnterEffect } from "client/Scripts/Component/EnterEffect";
import { PartyStore } from "client/Scripts/Store/PartyStore";

/** The banners of those who come in with an entrance effect. Several play at once, one below the other. */
@component("PartyEnterEffectMsgList")
export class PartyEnterEffectMsgList extends Component {
  msgItemPrefab!: Prefab;

  override onEnable(): void {
    const { unsubscribe } = EnterEffectQueue.ins.subscribe((entrance) => this.onMsgPush(entrance));
    this.whileEnabled.atEnd(unsubscribe);
  }

  /** What a page has covered does not go on when that page is gone. */
  override onDisable(): void {
    this.node.destroyChildren();
  }

  private onMsgPush({ rid, sendNick, svga }: Entrance): void {
    if (rid !== PartyStore.rid) return;
    const banner = this.msgItemPrefab.create();
    this.node.append(banner);
    banner.need(EnterEffect).setData({ svgaUrl: svga, text: `${sendNick} 进来了` });
  }
}
