import { component, copyNode, tween, type Label, type Node, type Sprite } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import { tmproom } from "client/Scripts/Service/protobuf";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import type { VEzevCard } from "../Board/VEzevCard";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr, VEzevPools } from "../Global/BCLayerMgr";
import { BCResMgr, playSound, showCardDes } from "../Global/BCResMgr";
import { HAND_SCALE } from "../Layer/VEzevCardLayer";

const { BCSkillType: Skill } = tmproom;

interface Deal {
  /** The receivers and their cards, in the order of the deal. */
  hands: tmproom.CardItem[];
  /** The text of a special round; other deals have none. */
  labToast?: string;
}

/** The pile leans to the left and to the right, card by card from the top. */
const PILE = [
  { x: -16, y: 0, angle: 11 },
  { x: 15, y: 0, angle: -9 },
] as const;

/** Cards fly from a pile to the hand, and to the other players' panels. */
@component("VEzevDealCardCenter")
export class VEzevDealCardCenter extends CenterBase<Deal> {
  /** The banner and the text of a special round. */
  specialNode!: Node;
  labDes!: Label;
  cardRoot!: Node;
  /** The template of the pile's cards. */
  cardBack!: Node;

  protected override resetCenter(): void {
    this.cardRoot.destroyChildren();
  }

  protected async onAdded({ hands, labToast = "" }: Deal): Promise<void> {
    const isSpecial = (this.specialNode.active = !!labToast);
    this.labDes.text = labToast;
    await Promise.all([this.deal(hands, isSpecial), this.pause(isSpecial ? 3 : 0)]);
  }

  private async deal(hands: tmproom.CardItem[], isSpecial: boolean): Promise<void> {
    await this.pause(0.083);
    const count = hands.flatMap(({ cardInfo }) => cardInfo).length;
    const pile = await this.layPile(Math.max(count + (isSpecial ? 2 : 0), 2));
    await this.pause(isSpecial ? 1.917 : 0.417);
    for (const { uid, cardInfo } of hands)
      await Promise.all(cardInfo.map((card, index) => this.fly(pile.shift()!, index, uid, card)));
  }

  /** The two upper cards come together, and the rest is there at once. */
  private async layPile(size: number): Promise<Node[]> {
    const pile = Array.from({ length: size }, (_, depth) => {
      const card = Object.assign(copyNode(this.cardBack), PILE[depth % 2], {
        zIndex: size - depth,
        active: depth < 2,
      });
      this.cardRoot.append(card);
      return card;
    });
    playSound("card_together");
    const arrivals = pile.slice(0, 2).flatMap((card) => {
      const arrival = tween(card).to(0.167, { x: card.x, y: 0, scale: 1 });
      Object.assign(card, { x: 3, y: -72, scale: 1.2, opacity: 0 });
      return [arrival, tween(card).to(0.067, { opacity: 255 })];
    });
    await this.steps.move(...arrivals);
    for (const card of pile) card.active = true;
    return pile;
  }

  private async fly(back: Node, index: number, uid: number, card: tmproom.BCCardInfo): Promise<void> {
    const { cardLayer, infoLayer } = BCLayerMgr;
    const isOwn = BCGameMgr.ins.isSelf(uid);
    const { x, y } = isOwn ? cardLayer.getSelfAnimEndPos() : infoLayer.positionOf(uid);
    await this.steps.move(
      tween(back)
        .delay(0.083 * index)
        .to(0.167, { angle: 0, scale: 1.2 })
        .call(() => playSound("deal_card"))
        .to(0.417, { x, y: y - this.cardRoot.y, scale: 0.3 }),
    );
    back.destroy();
    if (isOwn) cardLayer.addCard(card);
  }
}

interface Play {
  uid: number;
  cardInfo: tmproom.BCCardInfo;
  /** The partner that a bind card has chosen. */
  bindUid: number;
}

/** A played card comes to the middle, from the hand or from its player's panel, and says what it does. */
@component("VEzevPlayCardCenter")
export class VEzevPlayCardCenter extends CenterBase<Play> {
  cardRoot!: Node;
  lab1!: Label;
  lab2!: Label;
  private card: VEzevCard | null = null;

  override onRemove(): void {
    VEzevPools.recycle("VEzevCard", this.card);
  }

  protected override resetCenter(): void {
    this.onRemove();
    this.lab1.text = this.lab2.text = "";
  }

  protected async onAdded(play: Play): Promise<void> {
    const { node } = (this.card =
      BCLayerMgr.cardLayer.takeCard(play.uid, play.cardInfo) ?? this.fromPanel(play));
    this.cardRoot.adopt(node);
    await this.steps.move(
      tween(node).to(0.278, { scale: 1.3 }).to(0.144, { scale: 1.4 }).to(0.078, { scale: 1 }),
      tween(node)
        .to(0.333, { x: 0, y: 0 })
        .call(() => AudioUtil.playUseCard(play.uid))
        .to(0.167, { y: -16 }),
    );
    [this.lab1.text = "", this.lab2.text = ""] = linesOf(play);
  }

  private fromPanel({ uid, cardInfo }: Play): VEzevCard {
    const card = VEzevPools.take("VEzevCard", this.node);
    Object.assign(card.node, BCLayerMgr.infoLayer.positionOf(uid), { scale: HAND_SCALE });
    card.setData(cardInfo);
    return card;
  }
}

function linesOf({ uid, cardInfo, bindUid }: Play): string[] {
  const [name, partner] = [uid, bindUid].map((one) => BCGameMgr.ins.getNickName(one));
  const lines: Record<number, string[]> = {
    [Skill.BCUpgradeZado]: [`${name}提升了自己场上炸弹的等级`],
    [Skill.BCRandZado]: [`${name}使用了移动炮塔`, BCGameMgr.ins.isSelf(uid) ? "请投掷炸弹" : ""],
    [Skill.BCBindUser]: [
      `${name}选择了${partner}，接下来的一个回合内，他们双方将会重复彼此在下一个地格生效的所有内容`,
    ],
    [Skill.BCBigNumber]: [`${name}使用了大大大，下一次`, "投掷炸弹时点数为4-6"],
  };
  return lines[cardInfo.skillType] ?? [];
}

/** The selected card, large, while it could be played. */
@component("VEzevPreviewCardCenter")
export class VEzevPreviewCardCenter extends CenterBase<{ skillType: number }> {
  sprCard!: Sprite;
  labCardDes!: Label;

  protected onAdded({ skillType }: { skillType: number }): void {
    this.sprCard.frame = BCResMgr.getCardIcon(skillType);
    showCardDes(this.labCardDes, skillType);
  }
}
