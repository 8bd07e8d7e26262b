/*
 * Announces what a random event has done and starts the matching animation on the board. The event
 * type picks the icon, the title and, through describe, the sentence; the changed bombs are then
 * looked up on the grids and handed to the animation. Nothing here is awaited, so onAdded returns
 * while animations may still run.
 */
import { component, markup, type Label, type Node, type RichContent, type RichText } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import { tmproom } from "client/Scripts/Service/protobuf";
import { VEzevAnimDoubleDamage, VEzevAnimRamppage } from "../Anim/eventAnimations";
import { getRandomEventDesc, type GameInfo } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { playSound } from "../Global/BCResMgr";
import type { Subject } from "../Handler/Presentation";

const { BCGE_DoubleDamage, BCGE_GatherCoin, BCGE_Rampage } = tmproom.BCGridEventType;

interface RandomEvent extends Subject {
  eventType: number;
  gameInfo: GameInfo;
  /** The bombs that it has changed. */
  zadoChange?: tmproom.BCZadoInfo[];
}

/** Says what an event has done, and sets it going on the board. Whoever opens it gives it its time. */
@component("VEzevDealRandomEventCenter")
export class VEzevDealRandomEventCenter extends CenterBase<RandomEvent> {
  iconCoin!: Node;
  iconDoubleDamage!: Node;
  iconRampage!: Node;
  labEvent!: Label;
  labDes!: RichText;

  protected onAdded(event: RandomEvent): void {
    const { uid, bindEffect, eventType, zadoChange = [] } = event;
    this.iconCoin.active = eventType === BCGE_GatherCoin;
    this.iconDoubleDamage.active = eventType === BCGE_DoubleDamage;
    this.iconRampage.active = eventType === BCGE_Rampage;
    this.labEvent.text = `${getRandomEventDesc(eventType)}事件`;
    this.labDes.text = markup`${bindEffect ? "祸福同享。" : ""}${BCGameMgr.ins.getNickName(uid)}${describe(event)}`;

    // Ids without a bomb on the grids drop out. If bombs 7 and 8 have changed and only 8 is found,
    // one is animated, while the text still counts two.
    const bombs = zadoChange.flatMap(({ zadoId }) => BCLayerMgr.gridLayer.getZado(zadoId) ?? []);
    const [first, carrier] = [bombs[0], BCLayerMgr.roadLayer.getIcon(uid)];
    if (first && eventType === BCGE_DoubleDamage) {
      playSound("double_damage");
      for (const bomb of bombs) VEzevAnimDoubleDamage.play(bomb);
    }
    // Takes only the first bomb found, and also needs the piece of the player who will carry it.
    if (first && carrier && eventType === BCGE_Rampage) VEzevAnimRamppage.play(first, carrier);
  }
}

/**
 * Any type other than the two tested first ends in the texts about carrying a bomb.
 */
function describe({ uid, eventType, gameInfo, zadoChange = [] }: RandomEvent): RichContent {
  const { length } = zadoChange;
  if (eventType === BCGE_GatherCoin) return "投掷获取喵币";
  if (eventType === BCGE_DoubleDamage)
    return length
      ? markup`场上${length}个炸弹获得火焰附魔，它们造成的<color=#FFE250>伤害翻倍</color>`
      : "场上没有可附魔的炸弹，事件结束";
  if (length)
    return markup`将<color=#FFE250>最高等级</color>的炸弹携带到身上，当其经过另一个玩家时，产生爆炸`;
  // Nothing has changed, so the game that came with the event tells the reason: the player already
  // carries a bomb, or there was none to take.
  return BCGameMgr.ins.getGamerByUid(uid, gameInfo)?.zado ? "已携带炸弹，事件结束" : "场上没有炸弹，事件结束";
}
