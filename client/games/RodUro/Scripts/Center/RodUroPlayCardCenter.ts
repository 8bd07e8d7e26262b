/*
 * Shows what lies on the table, either a play whose cards fly in from the player or a challenge
 * that turns them up. onAdded picks the way by showState, and both take their cards from the pool
 * through layCards. The cards stay in cardNodes until onRemove returns them to the pool, which
 * resetCenter does as well. Titles follow the animation: a play is announced once its cards have
 * landed, and the verdict on a challenge once the last card is turned.
 */
import { component, tween, type Label, type Node } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { RodUroAudioList } from "client/Scripts/Utils/AudioName";
import { Drawing } from "client/Scripts/Utils/drawing";
import { RodUroAudioMgr } from "client/Scripts/Utils/RodUroAudioMgr";
import { popIn } from "../Component/fades";
import type { RodUroCard } from "../Component/RodUroCard";
import { ERodUroSkinAction as Action, RodUroCardName, RodUroGameConst } from "../Define/RodUroEnum";
import { playSkinAction } from "../Global/RodUroEmitter";
import { RodUroLayerMgr as layers, RodUroPoolsMgr } from "../Global/RodUroLayerMgr";
import { RodUroMgr } from "../Global/RodUroMgr";
import { placeInRow } from "./tableRow";

interface Play {
  showState: "出牌";
  playCardUid: number;
  subjectCardType: number;
  cardCount: number;
}

interface Query extends Pick<Play, "playCardUid" | "subjectCardType"> {
  showState: "质疑";
  queryUid: number;
  cards: tmproom.RodUroCardInfo[];
  /** The play was a lie. */
  isQuerySuccess: boolean;
}

type IPlayCardCenterParam = Play | Query;

/** The cards on the table: laid there face down, or turned up by a challenge. */
@component("RodUroPlayCardCenter")
export class RodUroPlayCardCenter extends CenterBase<IPlayCardCenterParam> {
  locationLayout!: Node;
  titlePanel!: Node;
  labTitle!: Label;
  /** The shout of a challenge. */
  shout!: Node;
  private cardNodes: RodUroCard[] = [];
  private readonly title = new Drawing(this);

  protected override resetCenter(): void {
    this.onRemove();
    this.titlePanel.active = this.shout.active = false;
  }

  protected onAdded(param: IPlayCardCenterParam): Promise<void> {
    return param.showState === "出牌" ? this.play(param) : this.query(param);
  }

  /**
   * The splice empties cardNodes while handing the cards over, so a second call returns nothing
   * twice.
   */
  override onRemove(): void {
    RodUroPoolsMgr.recycle("Card", ...this.cardNodes.splice(0));
  }

  private async play({ playCardUid: uid, cardCount, subjectCardType }: Play): Promise<void> {
    const { cardLayer, gamerLayer } = layers;
    const game = RodUroMgr.ins;
    const isFromHand = uid === game.getWatchUid();
    playSkinAction({ uid, action: Action.chupai, extra: { playCardCount: cardCount } });
    // The player's own uid can also be the watched one, so this check has to come first. The other
    // branch is left for a hand that belongs to somebody else.
    if (Account.isSelf(uid)) cardLayer.removeCardsByHoldCards(game.watcherCards);
    else if (isFromHand) cardLayer.initCard(game.watcherCards);
    RodUroAudioMgr.ins.playAudio(RodUroAudioList.play_card);
    // The cards leave 0.033 seconds apart. Of three, the last starts at 0.066 and lands at 0.299.
    const flights = this.layCards(cardCount).map(({ node }, index) => {
      const worldPosition = isFromHand
        ? cardLayer.getCardAnimLocation()
        : gamerLayer.getCardAnimLocation(uid);
      // This overrides the place that layCards has just given the card, and the tween then brings
      // it back there.
      Object.assign(node, { worldPosition, scale: 0.4 });
      return tween(node)
        .delay(0.033 * index)
        .to(0.233, { ...placeInRow(index, cardCount), scale: 1 });
    });
    await this.steps.move(...flights);
    this.refreshTitle(uid, `打出了${cardCount}张${RodUroCardName[subjectCardType]}`);
  }

  private async query({
    queryUid,
    playCardUid,
    cards,
    subjectCardType,
    isQuerySuccess,
  }: Query): Promise<void> {
    RodUroAudioMgr.ins.playAudio(RodUroAudioList.query);
    this.refreshTitle(queryUid, "选择质疑");
    popIn(this.shout, 2.4);
    playSkinAction({ uid: queryUid, action: Action.zhiyi });
    // The cards lie in place at once and turn one after another: three of them start at 0.5, 0.833
    // and 1.166 seconds.
    const turns = this.layCards(cards.length).map((card, index) => {
      const face = cards[index]!;
      // The stamp waits for the end of the turn, so it can't give the card away. A card counts as
      // true if it has the subject type or is LCC_4, whatever the subject.
      return card
        .turnUp(face, 0.5 + 0.333 * index, RodUroGameConst.CARD_FLIP_TIME)
        .call(() => card.stamp([subjectCardType, tmproom.RodUroCardType.LCC_4].includes(face.cardType)));
    });
    await this.steps.move(...turns);
    this.refreshTitle(queryUid, isQuerySuccess ? "质疑成功" : "质疑失败");
    // The two players always get opposite reactions, both chosen by isQuerySuccess.
    playSkinAction({ uid: queryUid, action: isQuerySuccess ? Action.zhiyichenggong : Action.zhiyishibai });
    playSkinAction({
      uid: playCardUid,
      action: isQuerySuccess ? Action.beizhiyichenggong : Action.beizhiyishibai,
    });
    // Keeps this method pending for another 1.5 seconds, during which the verdict can be read.
    await this.pause(1.5);
  }

  /**
   * Replaces cardNodes without recycling, so the former cards must be back in the pool by then, or
   * they would be lost to it.
   */
  private layCards(count: number): RodUroCard[] {
    return (this.cardNodes = Array.from({ length: count }, (_, index) => {
      const card = RodUroPoolsMgr.take("Card", this.locationLayout);
      Object.assign(card.node, placeInRow(index, count));
      return card;
    }));
  }

  private refreshTitle(uid: number, deed: string): void {
    this.title.show(() => (this.labTitle.text = RodUroMgr.ins.getNickName(uid) + deed));
    popIn(this.titlePanel, 0.8);
  }
}
