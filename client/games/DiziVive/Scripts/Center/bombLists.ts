/*
 * Shows the bombs of one grid with their owners and prices, as a question whether to remove them,
 * as their removal or as the payment for them. All three centers hand a grid and the owners to
 * leave out to the shared `list`, which fills the rows and returns the bombs found. The question
 * adds those up and the payment turns them into coin transfers. An answer to the question only
 * goes out as a `dealZado` request; nothing on the board changes here until a center with the
 * outcome is added.
 */
import { component, Component, markup, type Label, type Node, type RichText } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import { tmproom } from "client/Scripts/Service/protobuf";
import { VEzevAudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";
import { logRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { getDiziVive } from "../Define/rules";
import type { GameInfo } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { playSound, setSeatNodeColor } from "../Global/BCResMgr";
import { showToast, SocketVEzev } from "../Global/requests";
import type { Subject } from "../Handler/Presentation";

// The centers of a player who has stepped on other players' bombs: the question, and its two answers.

const priceOf = ({ zadoLevel, doubleDamage }: tmproom.BCZadoInfo) => getDiziVive(zadoLevel, doubleDamage);

/** One bomb: whose it is, how strong, and what it costs. A list leaves out the parts that it does not need. */
@component("VEzevZadoRow")
export class VEzevZadoRow extends Component {
  labNickname!: Label;
  /** Takes the owner's colour. */
  iconFrame!: Node;
  labLevel: Label | null = null;
  iconDoubleDamage: Node | null = null;
  labZado: RichText | null = null;
  labCoin: Label | null = null;

  /**
   * The price comes in as finished text, because its wording differs from center to center.
   */
  show(bomb: tmproom.BCZadoInfo, price: string): void {
    const { uid, zadoLevel, doubleDamage } = bomb;
    this.labNickname.text = BCGameMgr.ins.getNickName(uid);
    setSeatNodeColor(this.iconFrame, BCGameMgr.ins.getSeatNumOfUid(uid));
    if (this.labLevel) this.labLevel.text = `Lv${zadoLevel}`;
    if (this.iconDoubleDamage) this.iconDoubleDamage.active = doubleDamage;
    const fire = doubleDamage ? markup`<img src='icon_fire' align=center offset=3/>` : "";
    if (this.labZado) this.labZado.text = markup`的 ${zadoLevel}级${fire} 炸弹`;
    if (this.labCoin) this.labCoin.text = price;
  }
}

export abstract class ZadoListCenter<Param> extends CenterBase<Param> {
  /** The rows, one for each other player. */
  rows: VEzevZadoRow[] = [];
  labDes!: Label;

  /**
   * Puts the weakest bomb in the first row and hides the rows left over. A missing grid counts as
   * one without bombs, so it hides them all. `price` only words the sum, which comes from
   * `priceOf`: 16000 for a burning bomb of level 6.
   */
  protected list(
    grid: tmproom.BCGridItem | null | undefined,
    excluded: number[],
    price = (coins: number) => `${coins}`,
  ) {
    const bombs = BCGameMgr.ins.getOtherZadoInfoByGridInfo(grid, excluded);
    for (const [index, row] of this.rows.entries()) {
      const bomb = bombs[index];
      row.node.active = !!bomb;
      if (bomb) row.show(bomb, price(priceOf(bomb)));
    }
    // Bombs beyond the last row are not shown but are still returned, so totals and payments
    // include them.
    return bombs;
  }
}

/**
 * Grid, card and partner are looked up in this game, not in the one that `BCGameMgr` has adopted.
 */
type Question = Subject & { gameInfo: GameInfo };

@component("VEzevTriggerZadoCenter")
export class VEzevTriggerZadoCenter extends ZadoListCenter<Question> {
  buttons!: Node;
  btnConfirm!: Node;
  warnAnim!: Node;
  /** -1 without such a card. */
  private dismantleCardId = -1;

  /** The alarm does not sound over a page that covers the board. */
  override onDisable(): void {
    AudioUtil.stopAudio(VEzevAudioName.trigger_zado);
  }

  onTouchConfirm(): void {
    if (BCGameMgr.ins.checkUnsitToast()) return;
    // Repeats the test that greys the button, so that -1 is never sent as a card.
    if (this.dismantleCardId < 0) return showToast("没有拆除卡牌");
    SocketVEzev.dealZado({ isDismantle: true, cardId: this.dismantleCardId }).catch(logRefusal);
  }

  onTouchCancel(): void {
    if (!BCGameMgr.ins.checkUnsitToast()) SocketVEzev.dealZado({ isDismantle: false }).catch(logRefusal);
  }

  protected onAdded({ uid, gameInfo }: Question): void {
    const game = BCGameMgr.ins;
    const bombs = this.list(game.getGridInfo(game.getGamerGridId(uid, gameInfo), gameInfo), [uid]);
    // Bombs of level 2 and of level 6 with double damage make 1600 + 16000 = 17600.
    this.labDes.text = `踩到炸弹，共需支付${bombs.reduce((sum, bomb) => sum + priceOf(bomb), 0)}喵币，是否拆弹`;
    this.dismantleCardId = game.getTargetCardId(uid, tmproom.BCSkillType.BCDismantle, gameInfo);
    GrayUtil.changeGrayEffect(this.btnConfirm, this.dismantleCardId < 0);
    // Other players see the same question, but without buttons, warning or sound.
    this.buttons.active = this.warnAnim.active = game.isSelf(uid);
    if (game.isSelf(uid)) playSound("trigger_zado", true);
  }
}

/** `gridInfo` is the grid as it was before. */
type Answer = Subject & { gridInfo: tmproom.BCGridItem | null };

@component("VEzevDismantleCenter")
export class VEzevDismantleCenter extends ZadoListCenter<Answer> {
  protected onAdded({ uid, gridInfo }: Answer): void {
    this.list(gridInfo, [uid]);
    this.labDes.text = `${BCGameMgr.ins.getNickName(uid)} 拆除了`;
    BCLayerMgr.gridLayer.getGrid(gridInfo?.gridId)?.dig(uid);
  }
}

/** A partner pays for the same bombs, less those of the two of them. */
@component("VEzevUndismantleCenter")
export class VEzevUndismantleCenter extends ZadoListCenter<Answer & Question> {
  protected async onAdded({ uid, bindEffect, gameInfo, gridInfo }: Answer & Question): Promise<void> {
    const game = BCGameMgr.ins;
    // With `bindEffect` the partner's bombs drop out too, so the list can be empty although the
    // grid has bombs.
    const excluded = bindEffect ? [uid, game.getBindUid(uid, gameInfo)] : [uid];
    const bombs = this.list(gridInfo, excluded, (coins) => `支付了${coins}喵币`);
    const name = game.getNickName(uid);
    if (!bindEffect) this.labDes.text = `${name} 触发了`;
    else
      this.labDes.text = bombs.length
        ? `${name} 祸福同享`
        : `祸福同享\n${name} 触发了 ${name}的炸弹\n不结算喵币`;
    // A partner's payment sets off no explosion on the grid.
    if (!bindEffect) BCLayerMgr.gridLayer.getGrid(gridInfo?.gridId)?.explode(uid);
    // One transfer for each bomb, from the payer to its owner, at the same price that its row
    // shows.
    const payments = bombs.map((bomb) => ({ uid, toUid: bomb.uid, changeCoin: priceOf(bomb) }));
    const paid = this.pause(0.63).then(() => BCLayerMgr.infoLayer.playCoinChangeAnimByOther(payments));
    // The center stays for `pause(3)` at least, and longer if the coins are still flying by then.
    await Promise.all([paid, this.pause(3)]);
  }
}
