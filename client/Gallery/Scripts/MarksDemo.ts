/*
 * Gives a set of small display components sample values on load, so that their variants can be
 * compared. The lists are filled by wires, and the position in a list decides the values.
 * Afterwards a tap on the banner shows its entry as JSON, and onRoll sets the number running.
 */
import { component, Component, type NodeEvent } from "engine";
import { services } from "client/FirstScene/scripts/services";
import type { AENumberChange } from "client/Scripts/Component/AENumberChange";
import type { Badge } from "client/Scripts/Component/Badge";
import type { CountDowmHelper } from "client/Scripts/Component/CountDowmHelper";
import { Swiper } from "client/Scripts/Component/Swiper";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import type { TeamPowerBuff } from "client/Scripts/Component/TeamPowerBuff";

const pictures = ["party-popper", "wrapped-gift", "trophy"];

/** Badges, emblems, running numbers and a banner. */
@component("MarksDemo")
export class MarksDemo extends Component {
  badges: Badge[] = [];
  emblems: TeamAvatarComp[] = [];
  buffs: TeamPowerBuff[] = [];
  number!: AENumberChange;
  countdown!: CountDowmHelper;
  banner!: Swiper;

  override onLoad(): void {
    for (const [index, badge] of this.badges.entries()) {
      badge.setData({ vip_level: index + 1, period_diam: 8000 });
    }
    // Positions 0, 1 and 2 give the levels 1, 5 and 9, with the icons 1-1, 2-2 and 3-3.
    for (const [index, emblem] of this.emblems.entries()) {
      emblem.init({ tid: index + 1, icon: `${index + 1}-${index + 1}`, level: index * 4 + 1 });
    }
    // The optional calls let a prefab wire fewer than two buffs.
    this.buffs[0]?.setPower(1, true);
    this.buffs[1]?.setPower(2, false);
    this.number.setNum(100);
    this.countdown.setData(3_600_000, "剩余时间：");
    this.banner.setData(
      pictures.map((name, index) => ({ img: `/files/avatar/${name}.png`, reddot: index, name })),
    );
    this.node.on(Swiper.EventType.SwiperClicked, ({ data }: NodeEvent) =>
      services.uiUtil.toast(JSON.stringify(data)),
    );
  }

  onRoll(): void {
    // The target is counted from the current number: after the initial 100 the first call aims at
    // 12,445.
    this.number.changeTo(1.2, this.number.curNum + 12_345);
  }
}
