/*
 * Fills in the subject card and chooses the first page each time the guide is opened; turning
 * pages and closing are left to the base class.
 */
import { component, type Sprite, type SpriteFrame } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { GuidePopup } from "client/games/RoomGame/Scripts/GuidePopup";
import { tmproom } from "client/Scripts/Service/protobuf";

type Params = { showPageIndex?: number; cardType?: number } | undefined;

@component("RodUroGuidePopup")
export class RodUroGuidePopup extends GuidePopup<Params> {
  /** The subject card on the second page. */
  sprCard!: Sprite;
  /** The card pictures by card type. */
  frames: SpriteFrame[] = [];
  protected readonly seenKey = StorageType.RodUroModeGuidePopup;
  protected readonly buttonName = "vuv规则";

  override init(params?: Params): void {
    this.sprCard.frame = this.frames[params?.cardType ?? tmproom.RodUroCardType.LCC_2] ?? null;
    // An index of 1 or more makes a reference; 0 or none leaves the button turning pages.
    this.isReference = !!params?.showPageIndex;
    this.pageView.turnTo(params?.showPageIndex ?? 0, 0);
    // Comes last because the button's label depends on both the reference flag and the page.
    this.markPage();
  }
}
