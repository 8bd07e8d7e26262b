import { Button, clamp, component, Component, stopTweens, tween, type Node } from "engine";
import { createPartyRoom } from "client/Scripts/BundleScripts/Party/createPartyRoom";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { tapsOn } from "../track";
import { fadingStartY, PARTY_OFFSET, type PartyHost } from "./PartyHost";
import { TabName } from "./tabs";

/** The scroll offset, in design units, at which the party rooms' header is fully shown. */
const fadingEndY = 1120;

/** Opacity (of 255) that the haze gains for each design unit scrolled. */
const HAZE = 8;

const track = tapsOn("语音房列表页");

/** The party rooms' header and buttons. They replace the player's header as the home page scrolls to the rooms. */
@component("PartyBar")
export class PartyBar extends Component {
  topNode!: Node;
  /** The tier's plate reaches below the header's edge, so it gives way to what scrolls there. */
  tier!: Node;
  partyUI!: Node;
  partyHeader!: Node;
  partyRefreshBtn!: Node;
  backToTopBtn!: Node;
  /** A gradient that hides the page where it scrolls under the header. */
  haze!: Node;
  /** The home page's room list; null until that page is built. */
  rooms: PartyHost | null = null;
  private isMain = false;
  private offersWayUp = false;

  override onLoad(): void {
    this.listen(ZozEmitter, CustomMessage.HomeScrolling, this.onScroll);
  }

  showTab(tab: TabName): void {
    this.isMain = tab === TabName.Main;
    this.partyUI.active = this.isMain;
    this.topNode.active = tab !== TabName.Friend;
    this.topNode.opacity = 255;
    this.offerWayUp(false);
    this.showHaze(0);
    this.showHeader(0);
  }

  onScroll(y: number): void {
    if (!this.isMain) return;
    this.showHeader(clamp((y - fadingStartY) / (fadingEndY - fadingStartY), 0, 1));
    this.showHaze(clamp(y * HAZE, 0, 255));
    this.offerWayUp(y > fadingStartY);
  }

  /** Shows the party header again after half a second, in case the list was still too short to scroll to. */
  onScrollToParty(): void {
    this.onScroll(PARTY_OFFSET);
    this.after(0.5, () => this.onScroll(PARTY_OFFSET));
  }

  private showHaze(opacity: number): void {
    this.haze.opacity = opacity;
    this.tier.opacity = 255 - opacity;
    this.tier.active = opacity < 255;
  }

  /** Cross-fades from the player's header (`part` 0) to that of the party rooms (1). */
  private showHeader(part: number): void {
    this.partyHeader.active = part > 0;
    this.partyHeader.opacity = part * 255;
    if (this.isMain) {
      this.topNode.active = part < 1;
      this.topNode.opacity = 255 - part * 255;
    }
    this.partyRefreshBtn.need(Button).interactable = part > 0;
    this.partyRefreshBtn.opacity = part > 0 ? 255 : 0;
  }

  /** The button fades in or out; the last call counts. */
  private offerWayUp(isOffered: boolean): void {
    if (isOffered === this.offersWayUp) return;
    this.offersWayUp = isOffered;
    const { backToTopBtn } = this;
    backToTopBtn.active = true;
    stopTweens(backToTopBtn);
    tween(backToTopBtn)
      .to(0.1, { opacity: isOffered ? 255 : 0 })
      .call(() => (backToTopBtn.active = isOffered))
      .start();
  }

  @noRepeat()
  async onPartyRefresh(): Promise<void> {
    track("刷新");
    tween(this.partyRefreshBtn)
      .to(0.4, { angle: -360 }, { easing: "cubicInOut" })
      .set({ angle: 0 })
      .call(() => ZozEmitter.emit(CustomMessage.ScrollToParty))
      .start();
    await this.rooms?.reload();
  }

  onCreatePartyRoom(): void {
    track("创房");
    createPartyRoom();
  }

  onBackToTop(): void {
    track("返回游戏首页tab");
    ZozEmitter.emit(CustomMessage.ScrollToTop);
  }
}
