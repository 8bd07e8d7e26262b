/*
 * Lays out a gift message with the gift's picture on the giver's side and two texts beside it, the
 * whole at most MAX_WIDTH wide.
 */
import { component, type Label, type Sprite } from "engine";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import type { ShownMessage } from "../messages";
import { fitText, IMessageBase, MAX_WIDTH, stackTexts } from "./IMessageBase";

const GAP = 16;

/** A gift, on the side of its giver, and what it brought. */
@component("IMsgGift")
export class IMsgGift extends IMessageBase {
  text!: Label;
  extraText!: Label;
  picture!: Sprite;

  setData({ wire, chatBubbleConfig: { textColor, extTextColor } }: ShownMessage): void {
    const picture = this.picture.node;
    const [room, side] = [picture.width + GAP, Account.isSelf(wire.sendUid) ? 1 : -1];
    fitText(this.text, wire.msgContent, textColor, MAX_WIDTH - room);
    fitText(this.extraText, wire.giftDesc, extTextColor, MAX_WIDTH - room);
    // With texts 100 wide and a picture of 80, room is 96. For the player's own gift the texts run
    // from -98 to 2 and the picture from 18 to 98; for another's gift this is mirrored.
    const texts = stackTexts(this.text, this.extraText, (width) => -(width + side * room) / 2);
    this.node.resize(texts.width + room, Math.max(texts.height, picture.height));
    picture.x = (side * (texts.width + GAP)) / 2;

    AssetUtil.dropPicture(this.picture);
    // Without this a gift that has no known picture would keep the one set before.
    this.picture.frame = null;
    const url = ConfigStore.getGiftInfo(wire.giftId)?.pic;
    if (url) AssetUtil.setRemoteSpriteFrame(this.picture, url);
  }
}
