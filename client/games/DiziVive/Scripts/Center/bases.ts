/*
 * Shows a building with a text for a player on a base, and for the round in which bases rise.
 * BuildingCenter borrows one building from the pool and returns it on removal.
 * VEzevTriggerBaseCenter chooses its course by the parameter's kind, while VEzevSpecialBaseCenter
 * has a single one. For an upgrade, the building here starts one level lower and grows while the
 * grid layer is told to upgrade the base on the board.
 */
import { component, type Label, type Node } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { clickInterval } from "client/Scripts/Utils/decorators";
import { logRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import type { VEzevGameBase } from "../Board/VEzevGameBase";
import { BASE_MAX_LEVEL, getTriggerBaseCost, getUpgradeBaseCost } from "../Define/rules";
import type { GameInfo } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr, VEzevPools } from "../Global/BCLayerMgr";
import { playSound } from "../Global/BCResMgr";
import { SocketVEzev } from "../Global/requests";

/** A building, with a text below it. */
export abstract class BuildingCenter<Param> extends CenterBase<Param> {
  baseRoot!: Node;
  labDes!: Label;
  private base: VEzevGameBase | null = null;

  override onRemove(): void {
    VEzevPools.recycle("GamerBase", this.base);
  }

  /**
   * Takes a building from the pool only the first time; later calls reset the same one. It belongs
   * to no player here, hence the owner -1, and it hides its badge.
   */
  protected addBase(seatNum: number, level: number): VEzevGameBase {
    this.base ??= VEzevPools.take("GamerBase", this.baseRoot);
    this.base.setData(-1, seatNum, level, false);
    return this.base;
  }
}

/** `coinChange` is the change of the player's own coins, so it is negative. */
type BaseParam = { uid: number; gameInfo: GameInfo } & (
  | { kind: "own" | "kept" }
  | { kind: "toll"; owner: number; coinChange: number }
  | { kind: "upgraded"; cardCount: number; coinChange: number }
);

/** A player on a base: the offer to upgrade their own and its answer, or the toll on another's. */
@component("VEzevTriggerBaseCenter")
export class VEzevTriggerBaseCenter extends BuildingCenter<BaseParam> {
  /** The two answers to the offer. */
  buttons!: Node;
  /** Building and text; they move up for the buttons. */
  root!: Node;

  @clickInterval(200)
  onTouchConfirm(): void {
    // The reply can come after the center has closed, hence the check. After a refusal the buttons
    // stay, so the player can answer again.
    SocketVEzev.upgradeBase({ isUpgrade: true }).then(
      () => this.valid && (this.buttons.active = false),
      logRefusal,
    );
  }

  @clickInterval(200)
  onTouchCancel(): void {
    SocketVEzev.upgradeBase({ isUpgrade: false }).catch(logRefusal);
  }

  /**
   * The toll, upgrade and kept courses never touch the buttons, so they rely on this state.
   */
  protected override resetCenter(): void {
    this.offer(false);
  }

  /**
   * Toll and upgrade leave first because they show a building of their own: the owner's, or one at
   * the earlier level. An open offer returns without a pause, since it waits for the player's
   * answer; the other courses last as long as their text or animation.
   */
  protected async onAdded(param: BaseParam): Promise<void> {
    if (param.kind === "toll") return await this.refreshByTriggerOther(param.owner, param.coinChange);
    if (param.kind === "upgraded") return await this.refreshByUpgrade(param.cardCount, param.coinChange);
    const [name, level] = [this.name, this.showBaseOf(param.uid)];
    if (param.kind === "kept") return await this.tell(`${name}选择不升级基地`, 1.5);
    if (level >= BASE_MAX_LEVEL) return await this.tell(`${name}基地已达到最高等级，回合结束`, 2.5);
    this.offer(BCGameMgr.ins.isSelf(param.uid));
    // The text follows the buttons, so only the player on the base reads the price. At level 2 it
    // quotes the cost of level 3 and promises Lv.3.
    this.labDes.text = this.buttons.active
      ? `当前基地等级为${level}，是否要花费${getUpgradeBaseCost(level + 1)}喵币升级，升级后，炸弹基础效果变更为Lv.${level + 1}`
      : `${name}踩到了基地地格`;
  }

  private get name(): string {
    return BCGameMgr.ins.getNickName(this.param.uid);
  }

  /** Only a bound partner can pass their own base this way. */
  private refreshByTriggerOther(owner: number, coinChange: number): Promise<void> {
    const { uid } = this.param;
    // Draws the owner's base as well as giving its level, so it must run before the return for an
    // own base.
    const toll = getTriggerBaseCost(this.showBaseOf(owner));
    if (owner === uid) return this.tell(`${this.name}路过自己的基地，无需缴纳过路费`, 2.5);
    // Here coinChange is negative for the payer, and the flight takes the amount paid: -300
    // becomes 300 from uid to owner. The coins fly while the text stands.
    BCLayerMgr.infoLayer.playCoinChangeAnimByOther([{ uid, toUid: owner, changeCoin: -coinChange }]);
    return this.tell(`${this.name}路过${BCGameMgr.ins.getNickName(owner)}的基地，缴纳${toll}过路费`, 2.5);
  }

  private async refreshByUpgrade(cardCount: number, coinChange: number): Promise<void> {
    const { uid, gameInfo } = this.param;
    // The game passed in already holds the new level. For level 3 the building starts at 2 and
    // plays Lv2toLv3, and the cost is that of level 3, as the offer quoted it.
    const level = BCGameMgr.ins.getGamerBaseLevel(uid, gameInfo);
    const cards = `获得${cardCount}张卡牌${cardCount > 0 ? "" : "(手牌已满)"}`;
    this.labDes.text = `${this.name}支付${getUpgradeBaseCost(level)}喵币将基地升级为${level}级，${cards}`;
    playSound("upgrade_base");
    BCLayerMgr.gridLayer.upgradeBase(uid, level);
    await this.steps.step(this.addBase(BCGameMgr.ins.getSeatNumOfUid(uid), level - 1).upgrade(level));
    // Runs after the building has grown. The change goes in as it is, negative, because it is
    // added to the player's coins.
    BCLayerMgr.infoLayer.playCoinChangeAnimBySystem(uid, coinChange);
  }

  /** Shows that player's base, and returns its level. */
  private showBaseOf(uid: number): number {
    const level = BCGameMgr.ins.getGamerBaseLevel(uid, this.param.gameInfo);
    return this.addBase(BCGameMgr.ins.getSeatNumOfUid(uid), level).level;
  }

  private offer(isOffered: boolean): void {
    this.buttons.active = isOffered;
    this.root.y = isOffered ? 34 : 0;
  }

  private tell(text: string, seconds: number): Promise<void> {
    this.labDes.text = text;
    return this.pause(seconds);
  }
}

interface SpecialBaseParam {
  toLevel: number;
  /** The players whose bases rise. */
  gamerList: tmproom.BaseChangeItem[];
  /**
   * The finished text itself, not a label component.
   */
  labToast: string;
}

/** The round in which the lowest level of a base rises. */
@component("VEzevSpecialBaseCenter")
export class VEzevSpecialBaseCenter extends BuildingCenter<SpecialBaseParam> {
  protected async onAdded({ toLevel, gamerList, labToast }: SpecialBaseParam): Promise<void> {
    this.labDes.text = labToast;
    // One building stands for all the bases, in the colour of seat 1 whoever plays there. For a
    // toLevel of 3 it waits at level 2 until the growth below.
    const base = this.addBase(1, toLevel - 1);
    await this.pause(2);
    playSound("upgrade_base");
    // Each base on the board goes to its own newLevel, and all of them start together with the
    // building shown here.
    for (const { uid, newLevel } of gamerList) BCLayerMgr.gridLayer.upgradeBase(uid, newLevel);
    await base.upgrade(toLevel);
  }
}
