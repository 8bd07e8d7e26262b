/*
 * Shows one couple's star and lets a player take light from it. `setData` picks the looks from the
 * level and starts or stops the pulsing circles. A tap runs through local checks, then the
 * request, and finally writes the remaining light back into the data object it was given. The
 * component may be handed another star at any time, also while a request is under way.
 */
import {
  component,
  Component,
  distance,
  stopTweens,
  tween,
  type Label,
  type Node,
  type Skeleton,
  type TouchEvent,
} from "engine";
import type { PlayerFace } from "client/activities/TeamUp/Scripts/PlayerFace";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import type { SpriteCircle } from "client/Scripts/DefaultTexture/SpriteCircle";
import { RewardType } from "client/Scripts/Service/ActReward";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showReceived } from "client/Scripts/Utils/showReceived";
import type { ShownStar } from "./records";
import { trackTap } from "./trackTap";

/** From level 1 on: the radii of the two circles, and the name's letters. */
const SIZE_CONFIG = [
  { inner: 52, outer: 82, fontSize: 16 },
  { inner: 55, outer: 88, fontSize: 16 },
  { inner: 60, outer: 96, fontSize: 18 },
  { inner: 65, outer: 103, fontSize: 20 },
  { inner: 71, outer: 112, fontSize: 22 },
];

/** In design units. Smaller letters cannot be read on a phone. */
const SMALLEST_NAME = 20;

/** A touch that moves more pixels than this drags the sky and is no tap. */
const LONGEST_TAP = 20;

/** A couple's star. While it has light its circles pulse, and a tap takes a diamond. */
@component("ActLoveSkyStar")
export class ActLoveSkyStar extends Component {
  starSpine!: Skeleton;
  emptyPlaceHolder!: Node;
  starName!: Label;
  avatarPanel!: Node;
  partners: PlayerFace[] = [];
  circle1!: SpriteCircle;
  circle2!: SpriteCircle;
  tooltip!: Node;

  data!: ShownStar;

  setData(star: ShownStar): void {
    // Levels count from 1: level 3 reads entry 2, and level 0 finds nothing, which shows the empty
    // place instead.
    const size = SIZE_CONFIG[star.level - 1];
    // Has to be set before `shine`, which reads the level from it.
    this.data = star;
    this.emptyPlaceHolder.active = !size;
    this.starSpine.node.active = !!size;
    this.avatarPanel.active = this.starName.node.active = !!size && !!star.uid && !!star.cp_uid;
    this.shine(star.remain_diamond > 0);
    if (!size) return;
    this.starName.text = star.name;
    // Levels 1 to 3 have 16 or 18 in the table and are raised to 20; level 5 keeps its 22.
    this.starName.fontSize = Math.max(SMALLEST_NAME, size.fontSize);
    // The node follows the outer circle, so a level 3 star measures 192 by 192.
    this.node.resize(size.outer * 2, size.outer * 2);
    this.partners[0]!.show(star.uid);
    this.partners[1]!.show(star.cp_uid);
    this.starSpine.skin = star.skin;
    this.starSpine.play(`lv${star.level}`, { loop: true });
  }

  toggleToolTip(show: boolean): void {
    this.tooltip.active = show;
    // Lifts the star above its neighbours, which would otherwise cover the tooltip, and puts it
    // back when the tooltip goes.
    this.node.zIndex = Number(show);
  }

  @noRepeat()
  async onGerReward({ position, startPosition }: TouchEvent): Promise<void> {
    // The end of a drag also arrives here as a click, so the distance from the start of the touch
    // decides.
    if (distance(position, startPosition) > LONGEST_TAP) return;
    const star = this.data;
    // The ids are sorted as strings, so a couple has one key whichever partner comes first: 12 and
    // 7 give "12_7" both ways.
    trackTap("点击星空", { cp_couple: [star.uid, star.cp_uid].map(String).toSorted().join("_") });
    this.toggleToolTip(false);
    // Stored before the checks below, so a tap on an empty or dark star also ends the first-visit
    // tooltip.
    StorageUtil.setItem(StorageType.ActLoveSkyStarTipShowed, true);
    if (star.level < 1) return uiManager.toast("您暂无星星，请先前往命名星星");
    if (star.remain_diamond <= 0) return uiManager.toast("该星星暂无星光,请前往查看另一星星");
    // The ids are taken from the star remembered at the tap, not from `data`, which may change
    // during the request.
    const answer = await granted(
      ApiAct.receiveStarDiamond({
        target_cp_uid: star.cp_uid,
        target_uid: star.uid,
      }),
    );
    if (!answer) return;
    const rewardArray = [{ type: RewardType.Diamond, id: 1, num: 1, days: 0 }];
    showReceived(rewardArray, UI.ActLoveSkyRewardPreview);
    // Changes the shared object, so a holder of the same star, such as the wide sky's list, sees
    // the new light when it shows the star again.
    star.remain_diamond = Math.max(0, answer.remain_diamond);
    // By now the node may be gone or show another star, whose circles must not follow this answer.
    if (this.valid && this.data === star) this.shine(star.remain_diamond > 0);
  }

  private shine(on: boolean): void {
    // Stays empty when there is no light or the level has no entry; both circles are then hidden.
    const size = on && SIZE_CONFIG[this.data.level - 1];
    for (const { node } of [this.circle1, this.circle2]) {
      // The pulse runs forever, so an earlier one has to be stopped before the same node gets a
      // new one.
      stopTweens(node);
      node.active = !!size;
    }
    if (!size) return;
    // The circles move against each other: at level 1 the inner one grows from 52 to about 57
    // while the outer one shrinks from 82 to about 74.
    pulse(this.circle1, size.inner, { wait: 0.33, scale: 1.1, hold: 0.2 });
    pulse(this.circle2, size.outer, { wait: 0, scale: 0.9, hold: 0.1 });
  }
}

function pulse(
  circle: SpriteCircle,
  radius: number,
  { wait, scale, hold }: Record<"wait" | "scale" | "hold", number>,
): void {
  // An unchanged radius is not assigned again; the node's size is set in either case.
  if (circle.radius !== radius) circle.radius = radius;
  circle.node.resize(radius * 2, radius * 2);
  tween(circle.node)
    .delay(wait)
    .to(1, { scale }, { easing: "sineIn" })
    .delay(hold)
    .to(1, { scale: 1 }, { easing: "sineOut" })
    .forever()
    .start();
}
