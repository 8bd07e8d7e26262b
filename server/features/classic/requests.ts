/*
 * Turns the JSON commands of the classic game into moves at a table and packs the answers into
 * bytes again. The handler at the end decodes a message, refuses an unknown command, finds the
 * table by `rid` and runs the matching entry of `commands`. The entries get their fields through
 * `read`, which lets nothing but whole numbers pass; whether a move is due is left to the rules. A
 * new hand is paid for here, before the move reaches the table.
 */
import type { ClassicCommand, Commands } from "client/Scripts/Service/classicWire";
import { BombPlace, ReplaceHandCardCostConfig } from "client/Scripts/Service/Constant";
import { Command, CurrencyType } from "client/Scripts/Service/Enums";
import { DataSerializer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { goods, pay } from "server/economy";
import { Refusal, type Handlers } from "server/feature";
import { hooks } from "server/table/hooks";
import { takeSeat } from "server/table/tables";
import { Places } from "server/features/places/places";
import type { World } from "server/world";
import { checkReplace } from "./rules";
import { matesOf, playerOf } from "./rules/game";
import { gameOverOf, snapshotOf } from "./rules/views";
import { ClassicTables, type ClassicTable } from "./table";

/** Seconds that the game-over screen counts down. */
const RESULTS_TIME = 30;

interface Order<Field> {
  world: World;
  table: ClassicTable;
  uid: number;
  /** A whole number of the command, or the fallback where it is absent. */
  read(field: Field, fallback?: number): number;
}

/**
 * One entry per command, or the table does not compile. Each entry can read no other fields than
 * its own command has.
 */
type CommandTable = {
  [C in ClassicCommand]: (order: Order<keyof Commands[C]["fields"]>) => Commands[C]["answer"] | void;
};

const commands: CommandTable = {
  [Command.EnterGame]: ({ table, uid }) => takeSeat(table, uid),
  [Command.QuitGame]: ({ table, uid }) => table.leave(uid),

  [Command.SyncGameState]({ world, table, uid }) {
    // A watcher's client never says that it enters.
    if (!table.has(uid)) {
      world.part(Places).watch(uid);
      table.enter(uid);
    }
    return snapshotOf(table.state, table.viewerOf(uid), world.calendar.now);
  },

  [Command.SyncGameOverInfo]({ world, table, uid }) {
    if (!table.state.isOver) throw new Refusal(500, "游戏还没有结束");
    // The calendar counts in milliseconds: 12,400 after the end, 12 seconds have passed and 18
    // remain. From 30 seconds on the answer stays 0.
    const passed = Math.floor((world.calendar.now - table.endedAt) / 1000);
    return { ...gameOverOf(table.state, uid), balance_remain_time: Math.max(0, RESULTS_TIME - passed) };
  },

  [Command.Play]({ table, uid, read }) {
    const cardId = read("card_id");
    // A `card_id` of 0 draws, while an absent one is refused by `read`. With a card, a `card_type`
    // of 0 or none means a defuse.
    if (!cardId) return table.act(uid, { kind: "draw" });
    if (read("card_type", 0)) return table.act(uid, { kind: "play", cardId });
    return table.act(uid, { kind: "defuse", cardId, order: read("order", BombPlace.Anywhere) });
  },

  [Command.AskFor](order) {
    // Both ends of a demand use this command: the asker names a target, the asked player sends a
    // card without one.
    if (order.read("target", 0)) aim(order);
    else give(order);
  },
  [Command.Switch]: aim,
  [Command.Transfer]: aim,
  [Command.PlaySuperTransfer]: aim,
  [Command.SuperAskGiveCard]: give,
  [Command.PlaySuperSwitch]: ({ table, uid, read }) =>
    table.act(uid, { kind: "choose", targets: [read("uid_1"), read("uid_2")] }),

  [Command.ReplaceHandCard]({ world, table, uid }) {
    // The check comes before the payment, so a replacement that is refused costs nothing. Without
    // a seat both are skipped, as `playerOf` would throw.
    if (table.has(uid)) {
      checkReplace(table.state, playerOf(table.state, uid));
      payForReplacement(world, table, uid);
    }
    return table.act(uid, { kind: "replace" });
  },

  [Command.GetMateHandCards]({ table, uid, read }) {
    const mates = table.has(uid) ? matesOf(table.state, playerOf(table.state, uid)) : [];
    const mate = mates.find((other) => other.uid === read("target"));
    if (!mate) throw new Refusal(500, "只能查看队友的手牌");
    return { cards: mate.hand, super_card_type: mate.superCard };
  },
};

function aim({ table, uid, read }: Order<"target">): void {
  table.act(uid, { kind: "choose", targets: [read("target")] });
}

function give({ table, uid, read }: Order<"card_id">): void {
  table.act(uid, { kind: "give", cardId: read("card_id") });
}

function payForReplacement(world: World, { seating }: ClassicTable, uid: number): void {
  if (hooks.some((hook) => hook.grants?.(world, seating, uid, "freeReplacement"))) return;
  const round = hooks.map((hook) => hook.roundOf?.(world, seating, uid)).find((won) => won !== undefined);
  const { normal, challenge } = ReplaceHandCardCostConfig;
  // Round 0 counts as a round and costs `challenge[1]`; outside of rounds the bet level sets the
  // price. Where no price is listed, the replacement is free.
  const price = round === undefined ? normal[seating.betLevel] : challenge[round + 1];
  if (price)
    pay(world, uid, (price.currency_type === CurrencyType.Coin ? goods.coins : goods.diamonds)(price.amount));
}

/** The classic game. Its commands and answers are JSON. */
const quarrow: Handlers = {
  "cgame.GameActionRsp": ({ world, uid, message }) => {
    const { command, param } = DataSerializer.buffer2Obj(message.data) ?? {};
    // The test for a number also keeps out inherited names such as "toString", which `in` alone
    // would accept.
    if (typeof command !== "number" || !(command in commands))
      throw new Refusal(404, `接口不存在: ${String(command)}`);
    const read = (field: string, fallback?: number) => {
      const value = (param as Record<string, unknown> | undefined)?.[field] ?? fallback;
      if (!Number.isSafeInteger(value)) throw new Refusal(400, `参数错误: ${field}`);
      return value as number;
    };
    const tables = world.part(ClassicTables);
    // There is nothing wrong with leaving a game that is gone.
    const table = command === Command.QuitGame ? tables.find(read("rid")) : tables.get(read("rid"));
    // Quitting a table that is gone leaves `answer` undefined, and so do entries that return
    // nothing; the client then gets an empty object.
    const answer = table && commands[command as ClassicCommand]({ world, table, uid, read });
    return { data: DataSerializer.obj2Buffer({ event: command, message: answer ?? {} }) };
  },
};

export const requests = { quarrow };
