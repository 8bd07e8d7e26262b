/*
 * Fills short notices about turns, special grids and the end of the game. Each center writes its
 * texts in onAdded from its parameter and the current game. The card and rampage centers return
 * promises that last for their pauses; the others finish at once and set no time of their own. The
 * two notices with an avatar share the show method of HeadCenter.
 */
import { component, markup, type Label, type Node, type RichText, type Sprite } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Drawing } from "client/Scripts/Utils/drawing";
import { CARD_MAX } from "../Define/rules";
import { getRandomEventDesc, type GameInfo } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { BCResMgr } from "../Global/BCResMgr";
import type { Subject } from "../Handler/Presentation";

// Centers that only tell something.

/** A player's avatar in the seat's frame, with a line below. */
export abstract class HeadCenter<Param> extends CenterBase<Param> {
  sprFrame!: Sprite;
  avatarCom!: AvatarComp;
  labDes!: Label;
  private readonly player = new Drawing(this);

  /**
   * The line is passed as a function of the name, so that avatar and text are filled in the same
   * drawing step. The whole center hides if the uid is not in the game.
   */
  protected show(uid: number, text: (name: string) => string): void {
    const game = BCGameMgr.ins;
    this.node.active = !!game.getGamerByUid(uid);
    this.sprFrame.frame = BCResMgr.getPlayerHeadFrame(game.getSeatNumOfUid(uid));
    this.player.show(() => {
      this.avatarCom.init(game.getAvatar(uid));
      this.labDes.text = text(game.getNickName(uid));
    });
  }
}

@component("VEzevGamerPendingCenter")
export class VEzevGamerPendingCenter extends HeadCenter<Subject> {
  protected onAdded({ uid }: Subject): void {
    this.show(uid, (name) => `${name}的回合`);
  }
}

@component("VEzevGameOverCenter")
export class VEzevGameOverCenter extends HeadCenter<undefined> {
  protected onAdded(): void {
    // An empty ranking gives uid 0 with 0 coins instead of failing.
    const [{ uid = 0, curCoin = 0 } = {}] = BCGameMgr.ins.getRanking();
    const maxCoin = BCGameMgr.ins.gameInfo?.maxCoin ?? 0;
    // The leader's coins decide which ending is told. With a maxCoin of 1000, a leader with 1000
    // has won by coins; one with 990 has won because the rounds ran out.
    this.show(uid, (name) =>
      curCoin >= maxCoin
        ? `${name}达到了${maxCoin}获胜喵币数，游戏结束`
        : `已到最大回合数，${name}的喵币最多获得胜利，游戏结束`,
    );
  }
}

@component("VEzevTriggerFireZadoCenter")
export class VEzevTriggerFireZadoCenter extends CenterBase<Subject> {
  lab1!: Label;
  /** Asks for the throw. */
  lab2!: Node;

  protected onAdded({ uid }: Subject): void {
    this.lab1.text = `${BCGameMgr.ins.getNickName(uid)}踩到了炮塔地格`;
    // Only the player who has to throw sees the request; the others just read who stepped on the
    // grid.
    this.lab2.active = BCGameMgr.ins.isSelf(uid);
  }
}

type CardGrid = Subject & { gameInfo: GameInfo; cardCount: number };

@component("VEzevTriggerCardCenter")
export class VEzevTriggerCardCenter extends CenterBase<CardGrid> {
  labBind!: Node;
  lab1!: Label;
  lab2!: Label;

  protected onAdded({ uid, bindEffect = false, gameInfo, cardCount }: CardGrid): Promise<void> {
    // The note about a full hand needs both fewer than two cards gained and a hand at CARD_MAX in
    // the game passed in. Two cards that just fill the hand get no note.
    const isCutShort =
      cardCount < 2 && (BCGameMgr.ins.getGamerByUid(uid, gameInfo)?.cards.length ?? 0) >= CARD_MAX;
    this.labBind.active = bindEffect;
    this.lab1.text = `${BCGameMgr.ins.getNickName(uid)}在卡牌地格获得了`;
    this.lab2.text = `${cardCount}张卡牌${isCutShort ? "（卡牌已满）" : ""}`;
    return this.pause(2);
  }
}

type EventGrid = Subject & { eventType: number };

@component("VEzevTriggerRandomEventCenter")
export class VEzevTriggerRandomEventCenter extends CenterBase<EventGrid> {
  labDes1!: Label;
  labDes2!: RichText;

  protected onAdded({ uid, eventType }: EventGrid): void {
    this.labDes1.text = `${BCGameMgr.ins.getNickName(uid)}踩到了随机事件地格`;
    this.labDes2.text = markup`触发了<color=#FFE250>${getRandomEventDesc(eventType)}事件</color>`;
  }
}

/** It opens in the middle of a walk, while the adopted game still has the bomb on its carrier. */
@component("VEzevTriggerRampageCenter")
export class VEzevTriggerRampageCenter extends CenterBase<tmproom.RampageTriggerInfo> {
  labDes!: RichText;

  protected async onAdded({
    addCoinUid,
    loseCoinUid,
    coinChange,
  }: tmproom.RampageTriggerInfo): Promise<void> {
    const game = BCGameMgr.ins;
    const [carrier, victim] = [game.getNickName(addCoinUid), game.getNickName(loseCoinUid)];
    // Level and fire come from the bomb on the carrier. If none is found, the text says level 0
    // and shows no fire.
    const zado = game.getGamerByUid(addCoinUid)?.zado;
    const fire = zado?.doubleDamage ? markup`<img src='icon_fire' align=center offset=2/>` : "";
    this.labDes.text = markup`${carrier}发起横冲直撞，使用${zado?.zadoLevel ?? 0}级炸弹${fire}爆破了${victim}，获得了${coinChange}喵币`;
    BCLayerMgr.roadLayer.playRampageZadoAnim(addCoinUid);
    // The amount goes from uid to toUid, so the victim is the payer here.
    const payment = { uid: loseCoinUid, toUid: addCoinUid, changeCoin: coinChange };
    // Ends with the slower of the two: after at least 3 seconds, or later if the coins take
    // longer. The bomb's animation above is not waited for.
    await Promise.all([BCLayerMgr.infoLayer.playCoinChangeAnimByOther([payment]), this.pause(3)]);
  }
}
