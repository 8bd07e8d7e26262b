/*
 * Turns a cgame.GameActionRsp message into a call on one cat table. The handler decodes the
 * buffer, checks the command's name, finds the table by the command's own rid and runs the
 * matching entry in commands, whose answer is encoded for the reply. Bad input ends in a thrown
 * Refusal. The rules of play stay with the table, which gets its moves through act.
 */
import { Command, PushEvent } from "client/games/Zoz/Scripts/net/wire";
import { DataSerializer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { Refusal, type Handlers } from "server/feature";
import { Places } from "server/features/places/places";
import { takeSeat } from "server/table/tables";
import type { World } from "server/world";
import { snapshotOf } from "./snapshot";
import { DECK, playerOf } from "./state";
import { askForMore, CatTables, type CatTable } from "./table";

interface Order {
  world: World;
  table: CatTable;
  uid: number;
  /** Reads a field of the command, and refuses anything but a whole number. */
  read(field: string): number;
}

/** A command that returns nothing is answered with "ok". */
const commands: Record<Command, (order: Order) => object | void> = {
  [Command.EnterGame]: ({ table, uid }) => takeSeat(table, uid),
  [Command.PlayCard]: ({ table, uid, read }) => table.act(uid, { play: read("card_id") }),
  [Command.ExchangeCard]: ({ table, uid, read }) => table.act(uid, { swapWith: read("target") }),
  [Command.OneMoreGame]: ({ world, table, uid }) => askForMore(world, table, uid),
  [Command.Quit]: ({ table, uid }) => table.leave(uid),
  [Command.HeartBeat]() {},

  [Command.Sync]({ world, table, uid }) {
    // A watcher's client never says that it enters.
    if (!table.has(uid)) {
      world.part(Places).watch(uid);
      table.enter(uid);
    }
    // seenBy compares the viewer with the seats, so the number from viewerOf decides which hands
    // show their faces.
    return snapshotOf(table.state, table.viewerOf(uid), world.calendar.now);
  },

  [Command.CancelAuto]({ table, uid }) {
    if (!table.has(uid)) throw new Refusal(500, "你不在这局游戏中");
    table.takeOver(uid);
    table.step(({ tell }) => tell(() => ({ event: PushEvent.PushEventCancelDeposit, message: {} })));
  },

  // The new face must exist in DECK: a number card of 10 passes, one of 11 is refused.
  // Object.assign changes the card in place and keeps its id, because a Face has none. Nothing is
  // pushed here.
  [Command.UpdateCard]({ world, table, uid, read }) {
    if (!world.part(CatTables).allowsCardEditor || !table.has(uid)) throw new Refusal(403, "不能修改手牌");
    const card = playerOf(table.state, uid).cards.find(({ id }) => id === read("card_id"));
    const face = DECK.find(({ type, score }) => type === read("card_type") && score === read("num"));
    if (!card || !face) throw new Refusal(500, "没有这张牌");
    Object.assign(card, face);
  },
};

/** These commands succeed even when their game is gone. */
const FORGIVEN: readonly Command[] = [Command.Quit, Command.HeartBeat];

/**
 * hasOwn keeps inherited names such as "toString" from passing as commands.
 */
const isCommand = (name: unknown): name is Command =>
  typeof name === "string" && Object.hasOwn(commands, name);

/** The game is the one that the command names: the envelope may carry a party room's id. */
const angry_cat: Handlers = {
  "cgame.GameActionRsp": ({ world, uid, message }) => {
    const { command, param } = DataSerializer.buffer2Obj(message.data) ?? {};
    if (!isCommand(command)) throw new Refusal(404, `接口不存在: ${String(command)}`);
    // A missing param object, a string such as "7" and a fraction all end in the same 400.
    const read = (field: string) => {
      const value = (param as Record<string, unknown> | undefined)?.[field];
      if (!Number.isSafeInteger(value)) throw new Refusal(400, `参数错误: ${field}`);
      return value as number;
    };
    const tables = world.part(CatTables);
    // Even the forgiven commands need a whole number as rid. When find yields no table, answer
    // stays undefined and the client gets "ok".
    const table = FORGIVEN.includes(command) ? tables.find(read("rid")) : tables.get(read("rid"));
    const answer = table && commands[command]({ world, table, uid, read });
    return { data: DataSerializer.obj2Buffer({ message: answer ?? "ok" }) };
  },
};

export const requests = { angry_cat };
