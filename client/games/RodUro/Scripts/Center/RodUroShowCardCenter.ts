import { component, markup, tween, type Label, type Node, type RichText, type SpriteFrame } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import type { CardFlipHelper } from "client/Scripts/Component/CardFlipHelper";
import { RodUroAudioList } from "client/Scripts/Utils/AudioName";
import { RodUroAudioMgr } from "client/Scripts/Utils/RodUroAudioMgr";
import { fadeOut } from "../Component/fades";
import { RodUroCardName } from "../Define/RodUroEnum";
import { RodUroLayerMgr as layers } from "../Global/RodUroLayerMgr";

/** The scale of the subject card in the corner of the table. */
export const THEME_SCALE = 0.533;

/** The round's subject card turns in the light, and flies to its corner. */
@component("RodUroShowCardCenter")
export class RodUroShowCardCenter extends CenterBase<{ cardType: number }> {
  richTitle!: RichText;
  labDesc!: Label;
  cardFlipHelper!: CardFlipHelper;
  light!: Node;
  /** The card pictures by card type; 0 is the back. */
  frames: SpriteFrame[] = [];

  protected async onAdded({ cardType }: { cardType: number }): Promise<void> {
    const name = RodUroCardName[cardType] ?? "";
    this.richTitle.text = markup`本轮为 <color=#ffd241><b>${name}</b></color> 主题牌`;
    this.labDesc.text = `你打出的所有牌都会被宣称为${name}`;
    RodUroAudioMgr.ins.playAudio(RodUroAudioList.show_card);
    await this.flipCard(cardType);
    await this.flyCard();
    layers.themeLayer.showLayer(cardType);
    layers.centerLayer.close(this);
  }

  /** Two and a half turns, slowly where the face shows. */
  private flipCard(cardType: number): Promise<void> {
    const sprBack = this.frames[0]!;
    const flip = this.cardFlipHelper.init({ sprFront: this.frames[cardType] ?? sprBack, sprBack });
    const toFace = () => tween(flip).set({ angle: 0 }).to(1.2, { angle: 180 }, { easing: "quadOut" });
    tween(this.light).by(8, { angle: -180 }).start();
    return this.steps.move(toFace().to(1, { angle: 360 }, { easing: "quadIn" }).repeat(2).sequence(toFace()));
  }

  private flyCard(): Promise<void> {
    const corner = this.node.toLocal(layers.themeLayer.getCardWorldPosition());
    fadeOut(this.light);
    return this.steps.move(
      tween(this.cardFlipHelper.node).to(0.6, { ...corner, scale: THEME_SCALE }, { easing: "quartIn" }),
    );
  }
}
