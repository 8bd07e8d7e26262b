import { component, Component, type Label, type Node, type Sprite } from "engine";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { Gender } from "client/Scripts/Service/Constant";
import { Util } from "client/Scripts/Utils/Util";
import { setSpriteLocalUrl } from "../ZozUtils";

/** Longer names are cut to so many characters. */
export const NAME_LENGTH = 8;
const [NARROWEST_PLATE, PLATE_OF_CUT_NAME, WIDEST_NAME] = [158, 230, 166];
/** The width that the plate's ends and the gender mark add to the name's. */
const MARGIN = 68;

export function showGender(sprite: Sprite, gender: number): void {
  setSpriteLocalUrl(
    sprite,
    `ui/settle_popup/gender${gender === Gender.Female ? Gender.Female : Gender.Male}`,
  );
}

/** A player's name on a plate that fits it, and the team tag that goes with it. */
@component("PlayerNameCtrl")
export class PlayerNameCtrl extends Component {
  nameLabel!: Label;
  genderSprite!: Sprite;
  bgNode!: Node;
  tagSprite!: Sprite;
  tagLabel!: Label;

  setInfo(nickname: string, gender: number, vipLevel = 0): void {
    const { nameLabel, bgNode } = this;
    nameLabel.text = nickname;
    // A name that is too wide loses letters, since the letters are too small to shrink.
    for (let length = NAME_LENGTH; length > 1 && nameLabel.node.width > WIDEST_NAME; length--)
      nameLabel.text = Util.truncateString(nickname, length);
    const isCut = nameLabel.text !== nickname;
    bgNode.width = isCut ? PLATE_OF_CUT_NAME : Math.max(NARROWEST_PLATE, nameLabel.node.width + MARGIN);
    VipNickName.of(nameLabel).setNickName(nameLabel.text, vipLevel);
    this.genderSprite.node.x = 26 - bgNode.width / 2;
    showGender(this.genderSprite, gender);
  }

  /** Colour 0 is the own party's; without one there is no tag. */
  setTag(color: number | undefined): void {
    this.tagSprite.node.active = color !== undefined;
    if (color === undefined) return;
    setSpriteLocalUrl(this.tagSprite, `ui/game/tag_${color}`);
    this.tagLabel.text = color ? "对手" : "队友";
  }
}
