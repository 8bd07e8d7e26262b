/*
 * Runs the VIP page. The body stays hidden until the player's VIP record arrives; then `show`
 * picks the first level and showLevel fills in the texts, the bar, the privileges and the banner.
 * The arrows go through `turn` to the same showLevel, so `shown` has a single writer. showLevel
 * reads the stored answer, so it must not run before the record is there; hiding the body, arrows
 * included, ensures that.
 */
import {
  clamp,
  component,
  stopTweens,
  tween,
  type Label,
  type Node,
  type Sprite,
  type SpriteFrame,
} from "engine";
import { ApiVip, type VipProgress } from "client/Scripts/Service/ApiVip";
import { VipPrivilegeConfig, VipPrivileges } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";
import { MAX_LEVEL, progressAt } from "./progress";
import type { VipBasePrivilegeItem, VipPlusPrivilegeItem } from "./VipPrivilegeItem";

export const PROGRESSBAR_WIDTH = 686;
export const BANNER_STEP = 750;
const TURN_SECONDS = 0.3;

/**
 * The prefab creates its cells from these two lists, and showPrivileges addresses the cells by the
 * same index.
 */
export const basePrivileges = VipPrivileges.filter(({ isPlus }) => !isPlus);
export const plusPrivileges = VipPrivileges.filter(({ isPlus }) => isPlus);

type VipParams = { targetLevel?: number } | undefined;

/** Shows one VIP level at a time: the player's progress towards it, and what it grants. */
@component("Vip")
export class Vip extends UIView<VipParams> {
  /** Everything but the header. It is hidden when the player's VIP record did not load. */
  body!: Node;
  /** Its children are the levels' banners. */
  strip!: Node;
  backBackground!: Sprite;
  frontBackground!: Sprite;
  backgrounds: SpriteFrame[] = [];
  levelLabel!: Label;
  previousButton!: Node;
  nextButton!: Node;
  progressLines: Label[] = [];
  progressBar!: Node;
  baseCells: VipBasePrivilegeItem[] = [];
  plusCells: VipPlusPrivilegeItem[] = [];
  baseCount!: Label;
  plusCount!: Label;

  /**
   * Holds the VIP record. `show` receives it when it arrives, and showLevel reads it again from
   * `answer` on later turns.
   */
  private readonly info = new Need(this, () => ApiVip.getVipInfo(), this.show, { tells: true });
  /** The level that the page shows. */
  private shown = 0;
  /** The player has turned to another level than his own. */
  private hasTurned = false;

  override beforeEnter(): Promise<void> {
    // Hidden first, so that no empty labels or usable arrows appear while the request runs.
    this.body.active = false;
    return this.info.ask();
  }

  private show({ vip_info }: { vip_info: VipProgress }): void {
    this.body.active = true;
    // A level that the player has turned to wins over the requested one, which wins over his own.
    // If the record is shown again, the page therefore doesn't jump away from what he is looking
    // at. Zero seconds places it without a slide.
    this.showLevel(this.hasTurned ? this.shown : (this.route.params?.targetLevel ?? vip_info.vip_level), 0);
  }

  onPrevious(): void {
    this.turn(-1);
  }

  onNext(): void {
    this.turn(1);
  }

  private turn(way: number): void {
    this.hasTurned = true;
    this.showLevel(this.shown + way, TURN_SECONDS);
  }

  onOpenBaseExplain(): void {
    uiManager.open(UI.VipBaseExplain);
  }

  onOpenPlusExplain(): void {
    uiManager.open(UI.VipPlusExplain);
  }

  private showLevel(wanted: number, seconds: number): void {
    // The clamp also serves a player at level 0, who gets the page of V1.
    const level = (this.shown = clamp(wanted, 1, MAX_LEVEL));
    const { vip_info } = this.info.answer!;
    const [line1, line2, fraction] = progressAt(level, vip_info);
    this.levelLabel.text = `V${level}`;
    this.previousButton.active = level > 1;
    this.nextButton.active = level < MAX_LEVEL;
    this.progressLines[0]!.text = line1;
    this.progressLines[1]!.text = line2;
    // The fraction is capped so the bar can't outgrow its track; 0.25 gives 171.5 of 686.
    this.progressBar.width = PROGRESSBAR_WIDTH * Math.min(fraction, 1);
    this.showPrivileges(level, vip_info);
    this.turnTo(level - 1, seconds);
  }

  private showPrivileges(level: number, { vip_level, period_progress }: VipProgress): void {
    const granted = VipPrivilegeConfig[level]!.privileges;
    for (const [cells, rows, count] of [
      [this.baseCells, basePrivileges, this.baseCount],
      [this.plusCells, plusPrivileges, this.plusCount],
    ] as const) {
      // setData comes before setProgress below, which reads the privilege that setData stores.
      for (const [index, { id }] of rows.entries())
        cells[index]!.setData(id, { active: granted.includes(id) });
      count.text = `可获得${rows.filter(({ id }) => granted.includes(id)).length}`;
    }
    // Spending in the period matters just for the player's own level, so the plate is hidden on
    // other pages and on privileges which that level doesn't grant.
    for (const [index, { id }] of plusPrivileges.entries())
      this.plusCells[index]!.setProgress(period_progress, level === vip_level && granted.includes(id));
  }

  /** The other banners are made transparent, since a wide window would show them. */
  private turnTo(page: number, seconds: number): void {
    const { strip, frontBackground: front, backBackground: back } = this;
    const x = -BANNER_STEP * page;
    const hideOthers = () =>
      strip.children.forEach((banner, index) => (banner.opacity = index === page ? 255 : 0));
    // A quick second tap interrupts the running turn. Without this, the old slide would go on and
    // its hideOthers would later hide the banner now wanted.
    for (const node of [strip, front.node]) stopTweens(node);
    // The picture in front moves to the back before the new one replaces it, so the fade starts
    // from the old level's background.
    back.frame = front.frame;
    front.frame = this.backgrounds[page]!;
    if (!seconds) {
      strip.x = x;
      return hideOthers();
    }
    // An earlier hideOthers left this banner transparent, so it must be made visible before it
    // slides in. The one sliding out is hidden when the slide ends.
    strip.children[page]!.opacity = 255;
    front.node.opacity = 0;
    tween(front.node).to(seconds, { opacity: 255 }).start();
    tween(strip).to(seconds, { x }).call(hideOthers).start();
  }
}
