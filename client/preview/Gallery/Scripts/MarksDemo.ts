/*
 * Gives sample values to whatever badges, emblems and buffs the prefab wired in, then starts the
 * number and the countdown. Nothing changes afterwards until a press of the button rolls the
 * number up.
 */
import { component, Component } from "engine";
import type { AENumberChange } from "client/Scripts/Component/AENumberChange";
import type { Badge } from "client/Scripts/Component/Badge";
import type { CountDowmHelper } from "client/Scripts/Component/CountDowmHelper";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import type { TeamPowerBuff } from "client/Scripts/Component/TeamPowerBuff";

/** Badges, emblems and running numbers. */
@component("MarksDemo")
export class MarksDemo extends Component {
  badges: Badge[] = [];
  emblems: TeamAvatarComp[] = [];
  buffs: TeamPowerBuff[] = [];
  number!: AENumberChange;
  countdown!: CountDowmHelper;

  override onLoad(): void {
    for (const [index, badge] of this.badges.entries()) {
      badge.setData({ vip_level: index + 1, period_diam: 8000 });
    }
    for (const [index, emblem] of this.emblems.entries()) {
      // Levels rise in steps of four: the five emblems get 1, 5, 9, 13 and 17, with icons from 1-1
      // to 5-5.
      emblem.init({ tid: index + 1, icon: `${index + 1}-${index + 1}`, level: index * 4 + 1 });
    }
    this.buffs[0]?.setPower(1, true);
    this.buffs[1]?.setPower(2, false);
    this.number.setNum(100);
    this.countdown.setData(3_600_000, "剩余时间：");
  }

  onRoll(): void {
    // Counts on from the number's own curNum, so presses add up: from 100 the first one aims at
    // 12,445.
    this.number.changeTo(1.2, this.number.curNum + 12_345);
  }
}
