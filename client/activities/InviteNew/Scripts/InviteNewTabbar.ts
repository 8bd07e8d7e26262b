/*
 * Switches between the two tabs of the invitation page. A tap on a tab restyles the labels, slides
 * buttons and indicator to the places in `TABS`, shows one content and hides the other, and
 * scrolls back to the top. Labels, contents and `TABS` are matched by index, so all three must
 * keep the same order.
 */
import { component, stopTweens, tween, type Label, type Node, type ScrollView } from "engine";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";

/** The chosen tab grows and pushes the other one aside. */
export const TABS = [
  { text: "邀请开宝箱", selectedX: -104, plainX: -156, width: 288 },
  { text: "邀请官认证计划", selectedX: 80, plainX: 132, width: 336 },
] as const;

/**
 * `fontSize` and `bold` belong to the label, `color` and `opacity` to its node; `slideTabTo`
 * splits them.
 */
const SELECTED = { color: 0xd28131, opacity: 255, fontSize: 36, bold: true };
const PLAIN = { color: 0xffffff, opacity: 190, fontSize: 24, bold: false };
const SLIDE_SECONDS = 0.2;

/** The page of rewards for sharing and inviting. Each tab fetches its data when it is first shown. */
@component("InviteNewTabbar")
export class InviteNewTabbar extends UIView {
  tabbarLabels: Label[] = [];
  tabbarIndicator!: Node;
  tabContents: Node[] = [];
  scrollView!: ScrollView;

  private currentTabIndex = 0;

  override onLoad(): void {
    // With a duration of 0 the first tab is put in place without a visible slide.
    this.slideTabTo(0, 0);
  }

  onTab(_touch: unknown, index: string): void {
    this.setCurrentTab(Number(index));
  }

  setCurrentTab(index: number): void {
    // A tap on the open tab changes nothing, not even the scroll position.
    if (index === this.currentTabIndex) return;
    this.currentTabIndex = index;
    this.slideTabTo(index, SLIDE_SECONDS);
    for (const [place, content] of this.tabContents.entries()) content.active = place === index;
    this.scrollView.scrollToTop();
  }

  private slideTabTo(index: number, seconds: number): void {
    const slide = (node: Node, goals: { x: number; width?: number }) => {
      // A quick second tap would otherwise leave two tweens pulling the node to different places.
      stopTweens(node);
      tween(node).to(seconds, goals).start();
    };
    for (const [place, label] of this.tabbarLabels.entries()) {
      const { color, opacity, ...font } = place === index ? SELECTED : PLAIN;
      Object.assign(label, font);
      Object.assign(label.node, { color, opacity });
      // The label's parent moves, so that the button travels with its text. Choosing tab 1 takes
      // tab 0 from -104 to -156 and tab 1 from 132 to 80.
      slide(label.node.parent!, { x: TABS[place]![place === index ? "selectedX" : "plainX"] });
    }
    slide(this.tabbarIndicator, { x: TABS[index]!.selectedX, width: TABS[index]!.width });
  }

  onOpenRule(): void {
    uiManager.open(UI.InviteNewExplain);
  }
}
