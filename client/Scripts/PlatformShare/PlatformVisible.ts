import { component, Component } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";

/** Hides its node at hosts that have no use for it. The browser shows what the prefab shows. */
@component("PlatformVisible", { order: -1 })
export class PlatformVisible extends Component {
  wechat = true;
  qq = true;
  oppo = true;
  byteDance = true;
  android = true;

  override onLoad(): void {
    this.refresh();
  }

  refresh(): void {
    const { isWeChat, isQQ, isOPPO, isByteDance, isAndroid } = platform;
    if (isWeChat) this.node.active = this.wechat;
    else if (isQQ) this.node.active = this.qq;
    else if (isOPPO) this.node.active = this.oppo;
    else if (isByteDance) this.node.active = this.byteDance;
    else if (isAndroid) this.node.active = this.android;
  }
}
