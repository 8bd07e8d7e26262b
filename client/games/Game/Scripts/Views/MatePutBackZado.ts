/*
 * Announces the place of a bomb that was put back. `setData` closes other views, then fills in the
 * text and the title; a timer from `setDuration`, or a direct `hide`, destroys the node.
 */
import { ClipPlayer, component, Component, type Label, type Sprite, type SpriteFrame } from "engine";
import { GameSceneAssetKey, GameSceneUtil } from "client/Scripts/AssetsManager/GameSceneUtil";
import { GameStore } from "client/Scripts/Store/GameStore";
import { hideOtherView } from "../Manager/overlays";

/** Tells where the viewer's side has put a bomb back. */
@component("MatePutBackZado")
export class MatePutBackZado extends Component {
  label1!: Label;
  titleSprite!: Sprite;
  backs: Sprite[] = [];
  mateHelpDefbombSpriteFrame!: SpriteFrame;
  selfDefbombSpriteFrame!: SpriteFrame;

  setData(position: number, zadoWasViewers = false, viewerDefused = false): void {
    hideOtherView();
    for (const back of this.backs) GameSceneUtil.dress(back, GameSceneAssetKey.CardBack);
    // The wording for the last card needs a pile of at least two: place 5 of 5 reads as last,
    // while place 1 of 1 keeps its number.
    const total = GameStore.getTotalCardsNum();
    this.label1.text = total > 1 && position === total ? "最后一张" : `第${position}张`;
    // The viewer's own defuse wins over ownership of the bomb; with neither flag set, the title
    // keeps the frame it already has.
    if (viewerDefused) this.titleSprite.frame = this.selfDefbombSpriteFrame;
    else if (zadoWasViewers) this.titleSprite.frame = this.mateHelpDefbombSpriteFrame;
  }

  setDuration(seconds: number): void {
    this.after(seconds, () => this.hide());
  }

  onEnterAnimationCompleted(): void {
    this.node.need(ClipPlayer).play("putBackZadoLoop");
  }

  hide(): void {
    this.node.destroy();
  }
}
