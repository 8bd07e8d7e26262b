/*
 * Fills one floating wish and fits its width to the words. The area calls `setData` each time it
 * takes a node from the pool, so everything shown has to be set anew there. The width is ready
 * when `setData` returns, and the area uses it for spacing and travel.
 */
import { component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Drawing } from "client/Scripts/Utils/drawing";
import { strClamp } from "client/Scripts/Utils/util/text";
import type { ActLunarYearPrayerItem } from "./records";

/** The caps have room for so many characters; each further one widens the middle. */
const FREE_LETTERS = 4;
const LETTER_WIDTH = 26;
const HIGHLIGHT_MARGIN = 37;

/** A floating wish. Its origin is its left end. */
@component("ActLunerYearPrayerItem")
export class ActLunerYearPrayerItem extends Component {
  labNickname!: Label;
  labPrayer!: Label;
  /** The highlight around the player's own lanterns. */
  sprPreview!: Node;
  sprLeft!: Sprite;
  sprMid!: Sprite;
  sprRight!: Sprite;
  /** By kind. */
  sprLeftList: SpriteFrame[] = [];
  sprMidList: SpriteFrame[] = [];
  sprRightList: SpriteFrame[] = [];
  avatarComp!: AvatarComp;

  /**
   * The area reads the `uid` from here when the wish is tapped.
   */
  data!: ActLunarYearPrayerItem;
  private readonly sender = new Drawing(this);

  setData(lantern: ActLunarYearPrayerItem): void {
    const kind = lantern.lantern_type - 1;
    this.data = lantern;
    this.labPrayer.text = lantern.words;
    this.sprLeft.frame = this.sprLeftList[kind]!;
    this.sprMid.frame = this.sprMidList[kind]!;
    this.sprRight.frame = this.sprRightList[kind]!;
    this.sprPreview.active = Account.isSelf(lantern.uid);
    this.setNodeSize();
    // The sender may not be in the cache. The avatar is then cleared, so that a reused node
    // doesn't keep the previous face.
    this.sender.show(() => {
      const user = UserCache.getUserInfo(lantern.uid);
      this.labNickname.text = strClamp(user?.nickname, 6);
      if (user) this.avatarComp.init(user);
      else this.avatarComp.clear();
    });
  }

  /**
   * Eight Chinese characters are 4 more than fit, so the middle becomes 26 * 4 + 5 = 109 wide.
   * With the middle at x 76, the right cap starts at 185, the wish is 185 + 176 = 361 wide and the
   * highlight 398. The order matters, as each width builds on the one before.
   */
  private setNodeSize(): void {
    const [middle, right] = [this.sprMid.node, this.sprRight.node];
    const more = getWordLength(this.data.words) - FREE_LETTERS;
    middle.width = more > 0 ? LETTER_WIDTH * more + 5 : 2;
    right.x = middle.x + middle.width;
    this.node.width = right.x + right.width;
    this.sprPreview.width = this.node.width + HIGHLIGHT_MARGIN;
  }
}

/** In Chinese characters; any other counts half. */
function getWordLength(text: string): number {
  // Chinese characters are counted twice before halving: three of them and "abc" give (6 + 3) / 2
  // = 4.5, rounded up to 5.
  return Math.ceil((text.length + (text.match(/[\u4e00-\u9fa5]/g)?.length ?? 0)) / 2);
}
