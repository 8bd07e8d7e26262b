/*
 * Turns a push into one sentence and pops it up on a plate. `tell` asks `describe` for the
 * sentence, which takes the names from `who` and the wording of played cards from `used`. The
 * sentence stays until the next push that has one, or until `clear`.
 */
import { component, Component, stopTweens, tween, type Label, type Node } from "engine";
import type { Push } from "client/Scripts/Service/classicWire";
import { CardTitle, CardType } from "client/Scripts/Service/Constant";
import { PushEvent } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { GameStore } from "client/Scripts/Store/GameStore";
import { strClamp } from "client/Scripts/Utils/util/text";
import { nameOf } from "../Seats/names";

/** A line over the piles that says who has just done what to whom. */
@component("LastMove")
export class LastMove extends Component {
  label!: Label;
  plate!: Node;

  /** A push that is no move leaves the line as it is. */
  tell(push: Push): void {
    const text = describe(push);
    if (!text) return;
    this.label.text = text;
    // Measured after the text is set, or the plate would fit the sentence before.
    this.plate.width = this.label.node.width + 56;
    this.node.active = true;
    this.node.scale = 0.85;
    // A second push within 0.2 seconds would otherwise find the earlier tween still working on the
    // scale.
    stopTweens(this.node);
    tween(this.node).to(0.2, { scale: 1 }, { easing: "backOut" }).start();
  }

  clear(): void {
    this.node.active = false;
  }
}

function who(uid: number): string {
  return Account.isSelf(uid) ? "你" : strClamp(nameOf(uid) ?? "对手", 6);
}

function used(uid: number, type: CardType | 0 | undefined, target = 0): string {
  // A target of 0 or undefined drops this part. Whoever aims at themselves reads as 自己, so the
  // name is not repeated.
  const aim = target ? ` 对 ${target === uid ? "自己" : who(target)}` : "";
  return `${who(uid)}${aim} 使用了【${CardTitle[type ?? 0]}】`;
}

function describe({ event, message }: Push): string | null {
  switch (event) {
    case PushEvent.TakeCard:
      // A push without the card gives the neutral wording, as does each card but the bomb.
      return `${who(message.take_card_uid)} ${message.card?.type === CardType.Diru ? "摸到了炸弹！" : "摸了一张牌"}`;
    case PushEvent.GiveCard:
      return used(message.play_card_uid, message.card.type, message.target);
    case PushEvent.Transfer: {
      // The push is not asked which transfer it was: the store's last card decides, so it must
      // still be that card when `tell` runs.
      const isDouble = GameStore.last_card?.type === CardType.TransferDouble;
      return used(
        message.transfer_uid,
        isDouble ? CardType.TransferDouble : CardType.Transfer,
        message.be_transfer_uid,
      );
    }
    case PushEvent.SuperTransfer:
      return used(message.transfer_uid, CardType.SuperTransfer, message.be_transfer_uid);
    case PushEvent.SwitchCard:
    case PushEvent.SuperSwitchCard:
      return `${who(message.switch_uid)} 和 ${who(message.be_switch_uid)} 交换了手牌`;
    case PushEvent.BeAskCard:
    case PushEvent.SuperAskCard:
      return `${who(message.be_ask_uid)} 给了 ${who(message.target)} 一张牌`;
    case PushEvent.ZadoDead:
      return `${who(message.dead_uid)} 被炸飞了！`;
    default:
      return null;
  }
}
