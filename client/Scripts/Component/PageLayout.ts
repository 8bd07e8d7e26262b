import { component, Component, Widget, type Node } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Unit } from "client/Scripts/Utils/util/nodes";
import { menuButtonBottom, menuButtonMiddle } from "./menuButton";
import { screenOf } from "./screenOf";

const IPAD_HEADER_TOP = 48;
const MOST_SAFE_AREA = 32;
/** Where the title stands while something shows at the menu button, in design units from the middle. */
const TITLE_BESIDE = -75;

/** Of the home scene's tab bar. */
export const TAB_BAR_HEIGHT = 110;

/** By how much the tab bar is lifted over the device's home bar. */
export function tabBarLift(): number {
  return Math.min(platform.getBottomSafeAreaHeight(), MOST_SAFE_AREA);
}

type Margins = Partial<Record<"left" | "top" | "bottom", number>>;

/** Places the parts of a page against the host's menu button and the lower edge of the screen, when it starts. */
@component("PageLayout")
export class PageLayout extends Component {
  /** Its upper edge comes to lie on the middle line of the menu button. */
  header: Node | null = null;
  /** Stands to the left of the menu button. */
  capsuleAside: Node | null = null;
  capsuleAsideGap = 0;
  /** Stands in the middle, and gives way while something shows in `capsuleAside`. */
  title: Node | null = null;
  content: Node | null = null;
  /** Stretches the content from below the menu button down to `bottom`. */
  adaptiveContentSize = false;
  /** Between the menu button and the content. */
  top = 0;
  bottom = 0;
  footer: Node | null = null;
  footerBottom = 0;
  /** Content and footer keep clear of the home scene's tab bar. */
  hasTabBar = false;
  tabBarHeight = TAB_BAR_HEIGHT;

  override start(): void {
    if (this.header) this.setHeaderPosition();
    if (this.capsuleAside) {
      this.setCapsuleAsidePosition();
      this.listen(this.capsuleAside, "child-changed", this.setTitlePosition);
      this.setTitlePosition();
    }
    if (this.content && this.adaptiveContentSize) this.setAdaptiveContentSize();
    if (this.footer) this.setFooterPosition();
  }

  setHeaderPosition(): void {
    align(this.header, { top: platform.isIPadSystem ? IPAD_HEADER_TOP : menuButtonMiddle() });
  }

  setCapsuleAsidePosition(): void {
    const width = this.capsuleAside?.width ?? 0;
    align(this.capsuleAside, {
      left: Unit.toRpx(platform.menuButton.left) - this.capsuleAsideGap - width,
    });
  }

  private setTitlePosition(): void {
    const isBeside = this.capsuleAside!.children.some(({ active }) => active);
    if (this.title) this.title.x = isBeside ? TITLE_BESIDE : 0;
  }

  /** To be called again after a change of `top`, `bottom` or `hasTabBar`. */
  setAdaptiveContentSize(): void {
    align(this.content, {
      top: menuButtonBottom() + this.top,
      bottom: this.bottom + this.tabBarRoom,
    });
  }

  setFooterPosition(): void {
    align(this.footer, { bottom: this.footerBottom + this.tabBarRoom });
  }

  private get tabBarRoom(): number {
    return this.hasTabBar ? this.tabBarHeight + tabBarLift() : 0;
  }
}

/** Leaves the node alone where the host does not say where its menu button is. */
function align(node: Node | null, margins: Margins): void {
  if (!node || Object.values(margins).some(Number.isNaN)) return;
  const widget = node.get(Widget) ?? node.add(Widget);
  // Re-enabling makes the widget align at once and watch its new target.
  widget.enabled = false;
  Object.assign(widget, margins, { target: screenOf(node) });
  widget.enabled = true;
}
