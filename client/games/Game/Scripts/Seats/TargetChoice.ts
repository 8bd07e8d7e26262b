import { component, Component, type Label } from "engine";
import { CardType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { GameStore, isAlive, type Gamer } from "client/Scripts/Store/GameStore";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { reqAskFor, reqSuperExchange, reqSuperTransfer, reqSwitch, reqTransfer } from "../zado_req";
import { NewbieGuide } from "../Guide/NewbieGuide";
import type { Player } from "./Player";

/** What each card sends once its targets are chosen. */
const REQUESTS: Partial<Record<CardType, (first: number, second: number) => Promise<unknown>>> = {
  [CardType.Demand]: (target) => reqAskFor(target),
  [CardType.Exchange]: (target) => reqSwitch(target),
  [CardType.Transfer]: (target) => reqTransfer(target, 1),
  [CardType.TransferDouble]: (target) => reqTransfer(target, 2),
  [CardType.SuperTransfer]: (target) => reqSuperTransfer(target),
  [CardType.SuperExchange]: reqSuperExchange,
};

/** Seconds for which the second of two picks is shown. */
const PAUSE = 0.3;

function isOffered(gamer: Gamer, type: CardType): boolean {
  const needsOther = type === CardType.Demand || type === CardType.Exchange;
  if (needsOther && Account.isSelf(gamer.uid)) return false;
  if (NewbieGuide.forbidsTarget(gamer.uid)) return false;
  return isAlive(gamer) && (type !== CardType.Demand || gamer.cards_number > 0);
}

/** Darkens the table while the player picks a card's target. The choice cannot be cancelled. */
@component("TargetChoice")
export class TargetChoice extends Component {
  tipLabel!: Label;
  private seats: Player[] = [];

  open(seats: Player[], type: CardType, count: number): void {
    this.seats = seats.filter(({ gamer }) => isOffered(gamer, type));
    this.tipLabel.text = `请选择${count}名玩家`;
    this.ask(type, count);
  }

  close(): void {
    if (!this.valid) return;
    this.rest();
    this.node.destroy();
  }

  /** A choice that the server refuses is made again. The push of one that it takes closes the view. */
  private ask(type: CardType, count: number): void {
    this.node.active = true;
    Emitter.fire(CustomMessage.ChooseMask, true);
    const send = ([first = 0, second = 0]: number[]) => {
      this.rest();
      REQUESTS[type]?.(first, second).catch(() => this.valid && this.ask(type, count));
    };
    for (const seat of this.seats)
      seat.setChooseTargetState((uid) => (count > 1 ? this.pick(uid, send) : send([uid])));
  }

  private rest(): void {
    for (const seat of this.seats) seat.setChooseTargetState(null);
    GameStore.selectedPlayers = [];
    Emitter.fire(CustomMessage.ChooseMask, false);
    this.node.active = false;
  }

  /** Picks one of two targets. A second tap on a seat takes the pick back. */
  private pick(uid: number, send: (uids: number[]) => void): void {
    const before = GameStore.selectedPlayers;
    if (before.length === 2) return;
    const picks = before.includes(uid) ? before.filter((other) => other !== uid) : [...before, uid];
    GameStore.selectedPlayers = picks;
    for (const seat of this.seats) seat.setSelectedState(picks.indexOf(seat.uid));
    if (picks.length === 2) this.after(PAUSE, () => send(picks));
  }
}
