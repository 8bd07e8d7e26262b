/*
 * Builds a tappable item for each configured face and sends the id of the tapped one to the room.
 * The view waits for `ConfigStore.arrival` before it enters, then fills its list from the config
 * and closes when the player loses the seat. Sending draws nothing here; `PartyEmojiShower` plays
 * the face.
 */
import { component, Component, type Label, type Prefab, type ScrollView, type Sprite } from "engine";
import type { EmojiConfig } from "client/Scripts/Store/config/ConfigInfo";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { react } from "client/Scripts/Utils/observe";
import { logRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";

/** The faces that a seated member can send. It stays open for the next one. */
@component("PartyEmojiList")
export class PartyEmojiList extends UIView {
  emojiList!: ScrollView;
  emojiPrefab!: Prefab;

  override beforeEnter(): Promise<void> {
    return ConfigStore.arrival;
  }

  override onLoad(): void {
    // The list is read once, so a later change of the config does not reach an open view.
    for (const face of ConfigStore.getEmojiList()) {
      const item = this.emojiPrefab.create();
      item.need(PartyEmojiItem).setData(face);
      this.emojiList.content!.append(item);
    }
    // With `atOnce: false` only a change of `isSit` counts, not its value at opening.
    react(this, () => PartyStore.isSit, this.onSeatChange, { atOnce: false });
  }

  private onSeatChange(isSit: boolean): void {
    if (!isSit) this.close();
  }
}

@component("PartyEmojiItem")
export class PartyEmojiItem extends Component {
  emojiSprite!: Sprite;
  emojiName!: Label;
  private faceId = 0;

  setData({ id, name, pic }: EmojiConfig): void {
    this.faceId = id;
    this.emojiName.text = name;
    AssetUtil.setRemoteSpriteFrame(this.emojiSprite, pic, { fallback: "Party|Texture/emoji_placeholder" });
  }

  /** The face shows when its push comes back. */
  onTap(): void {
    // A refusal goes to `logRefusal`, and the view stays as it is.
    SocketParty.sendEmoji({ faceId: this.faceId }).catch(logRefusal);
  }
}
