/*
 * Draws one prop card and lets a tap change whether it goes into the next match. `PropSelect`
 * creates the cards and calls `init` again on each redraw, so a card may be given a different prop
 * at any time. A tap asks the server first, then saves the choice on the device, and last updates
 * `TeamStore`, which leads back to a new `init`.
 */
import { component, Component, type Label, type Sprite, type SpriteFrame } from "engine";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Api } from "client/Scripts/Service/Api";
import type { PropCard } from "client/Scripts/Service/routes/store";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { propUseStatusKey, TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";

/** A card with any other status is not owned. */
export const [UNCHOSEN, CHOSEN] = [0, 1];

export function openPropStore(): void {
  uiManager.open(UI.Store, { tab: "Prop" });
}

/** One prop card in the lobby. A tap takes it into the next match, or leaves it at home. */
@component("MatchPropItem")
export class MatchPropItem extends Component {
  propBgSprite!: Sprite;
  propSprite!: Sprite;
  selectSprite!: Sprite;
  propNumLabel!: Label;
  /** By status. */
  grounds: SpriteFrame[] = [];
  marks: SpriteFrame[] = [];
  addGround!: SpriteFrame;

  /**
   * Set by `init`, which must run before a tap or a look at `isOwned`.
   */
  private card!: PropCard;
  private isMatching = false;

  init({ data, isMatching }: { data: PropCard; isMatching: boolean }): void {
    const { prop_id, status, num } = (this.card = data);
    const picture = ConfigStore.getPropStore()[prop_id]?.pic;
    this.isMatching = isMatching;
    // A status without a ground of its own falls back to the add ground.
    this.propBgSprite.frame = this.grounds[status] ?? this.addGround;
    this.selectSprite.frame = isMatching ? null : (this.marks[status] ?? null);
    this.propNumLabel.text = status === UNCHOSEN ? String(num) : "";
    this.propSprite.node.active = this.isOwned;
    if (picture) AssetUtil.setRemoteSpriteFrame(this.propSprite, picture);
  }

  @noRepeat()
  async onClickPropSelect(): Promise<void> {
    if (this.isMatching) return;
    if (!this.isOwned) return openPropStore();
    const { prop_id, status } = this.card;
    // The id goes into just one of the two lists: a tap on an unchosen card 7 sends it to be used,
    // a tap on a chosen one to be put back.
    const isWanted = status === UNCHOSEN;
    const answer = await granted(
      Api.updatePropCardsUseStaus({
        use_prop_list: isWanted ? [prop_id] : [],
        un_use_prop_list: isWanted ? [] : [prop_id],
        bet_level: TeamStore.teamInfo.betLevel,
      }),
    );
    // After a refusal neither the device nor the store changes, so the card keeps its old mark.
    if (!answer) return;
    // Must come before the update: the device's choice wins over the server's, and an old one
    // would undo this tap.
    StorageUtil.setItem(propUseStatusKey(prop_id), isWanted ? CHOSEN : UNCHOSEN);
    await TeamStore.updateProps(answer);
  }

  private get isOwned(): boolean {
    return this.card.status === CHOSEN || this.card.status === UNCHOSEN;
  }
}
