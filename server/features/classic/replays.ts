import { zlibSync } from "fflate";
import { bytesOf, toBase64 } from "engine/portable";
import { RewardType } from "client/Scripts/Service/ActReward";
import type { Push, RecordedAction, WornSkins } from "client/Scripts/Service/classicWire";
import { DressType } from "client/Scripts/Service/Constant";
import { PushEvent } from "client/Scripts/Service/Enums";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { Wardrobes } from "server/economy";
import { Refusal } from "server/feature";
import type { Terms } from "server/table/hooks";
import { RECORDER } from "server/table/rules";
import type { World } from "server/world";
import type { Game } from "./rules/game";
import { SHOWING } from "./rules/turns";
import { snapshotOf } from "./rules/views";

/** They end a wait in which players think about another hand. */
const OFFER = new Set([PushEvent.ReplaceHandCard, PushEvent.StartPlay]);

/** Every push of one game, with its time and the whole table as it was then. */
export class Recording {
  readonly actions: RecordedAction[] = [];

  /** Milliseconds in which the players were offered other hands, and nothing moved. */
  private idle = 0;

  add(game: Game, { event, message }: Push, now: number): void {
    const sinceLast = now - this.idle - (this.actions.at(-1)?.time ?? now);
    if (OFFER.has(event)) this.idle += Math.max(0, sinceLast - SHOWING.deal * 1000);
    this.actions.push({
      time: now - this.idle,
      action_type: event,
      action_data: JSON.stringify(message),
      // A seek must not land behind the last explosion, where there is nothing left to watch.
      game_info: game.isOver ? "" : JSON.stringify(snapshotOf(game, RECORDER, now)),
    });
  }
}

const SEEN_AT_TABLE: [RewardType, DressType][] = [
  [RewardType.Scenes, DressType.Scene],
  [RewardType.TimerAnim, DressType.CountDown],
  [RewardType.GameCard, DressType.GameCard],
];

type Replay = AnswerOf<"/game_api/get_playback_info">;

/** The finished games, by room id. */
export class Replays {
  private readonly kept = new Map<number, Replay>();

  constructor(private readonly world: World) {}

  keep({ rid, seats }: Terms, { actions }: Recording): void {
    const game_data = toBase64(zlibSync(bytesOf(JSON.stringify(actions))));
    this.kept.set(rid, { game_data, skin_array: seats.map(({ uid }) => this.skinsOf(uid)) });
  }

  get(rid: number): Replay {
    const replay = this.kept.get(rid);
    if (!replay) throw new Refusal(500, "回放已过期");
    return replay;
  }

  private skinsOf(uid: number): WornSkins {
    const wardrobe = this.world.part(Wardrobes).of(uid);
    const dress_array = SEEN_AT_TABLE.flatMap(([kind, prop_type]) =>
      wardrobe.worn(kind).map((prop_id) => ({ prop_type, prop_id })),
    );
    return { uid, dress_array };
  }
}
