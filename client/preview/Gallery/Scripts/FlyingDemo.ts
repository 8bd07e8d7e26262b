/*
 * Sends sample chat lines, gifts, announcements and entrance effects over the scene, one method
 * for each kind. Most go straight to UIUtil; an entrance loads its own prefab and is appended to a
 * node of this page. Two counters step through the samples and wrap round, so the buttons can be
 * pressed on and on.
 */
import { component, Component, PrefabAsset, type Node, type TouchEvent } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { EnterEffect } from "client/Scripts/Component/EnterEffect";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { vipUpgradeBarrage } from "client/Scripts/ZozAdaptor/push/barrage";

const effects = [12_001, 12_002, 12_003, 12_004];
const words = ["大家好呀！", "这一局我稳了", "快拆弹快拆弹！", "再来一局？", "收到，马上到"];

/** What flies over the scene: chat lines, announcements, gifts and entrances. */
@component("FlyingDemo")
export class FlyingDemo extends Component {
  entrances!: Node;
  private entered = 0;
  private said = 0;

  /** What players say; after them comes a gift. */
  onLine(): void {
    const uiUtil = UIUtil.getInstance();
    // With five words the remainder runs from 0 to 5. Seats 0 to 4 find a word, while 5 finds none
    // and sends the gift, after which the round starts again.
    const seat = this.said++ % (words.length + 1);
    const person = (nickname: string) => ({ uid: 1, seat: 1, nickname });
    const word = words[seat];
    if (word) uiUtil.showDanmu({ uid: seat, nickname: "小橘", word, seat, avatar: "", listen_range: 2 });
    else {
      uiUtil.showReceiveGiftDanmu({
        ...{ from_info: person("汪汪"), to_info: person("滚滚"), gift_id: 2003, num: 3 },
        ...{ broadcast: 0, extra: "魅力值+30" },
      });
    }
  }

  onBarrage(): void {
    const { uid, avatar = "", nickname = "" } = Account.getUserInfo();
    for (const level of [5, 8]) {
      UIUtil.getInstance().showGlobalBarrage(vipUpgradeBarrage({ uid: uid!, avatar, nickname }, level));
    }
  }

  async onEnter(): Promise<void> {
    const prefab = await AssetsHandler.loadAssets("Common", "Prefab/EnterEffect", PrefabAsset, this.node);
    // The counter moves on after the prefab has loaded, and the fifth entrance takes the first
    // effect again. Each id in effects needs a config with an svga, since both are read without a
    // check.
    const { extra } = ConfigStore.getEnterEffectConfig(effects[this.entered++ % effects.length])!;
    const effect = prefab!.create();
    this.entrances.append(effect);
    effect.need(EnterEffect).setData({ svgaUrl: extra!.svga!, text: "小橘 进来了" });
  }

  /**
   * The gift id arrives as text from the tree, hence the conversion.
   */
  onGift(event: TouchEvent, giftId: string): void {
    UIUtil.getInstance().showGiftAnimation(Number(giftId), 1, null, null);
  }
}
