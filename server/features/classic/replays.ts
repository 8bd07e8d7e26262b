import { zlibSync } from "fflate";
import { bytesOf, toBase64 } from "engine/portable";
import { RewardType } from "client/Scripts/Service/ActReward";
import type { Push, RecordedAction, WornSkins } from "client/Scripts/Service/classicWire";
import { DressType } from "client/Scripts/Service/Constant";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { Wardrobes } from "server/economy";
import { Refusal } from "server/feature";
import type { Terms } from "server/table/hooks";
import { RECORDER } from "server/table/rules";
import type { World } from "server/world";
import type { Game } from "./rules/game";
import { snapshotOf } from "./rules/views";

/** Every push of one game, with its time and the whole table as it was then. */
export class Recording {
  readonly actions: RecordedAction[] = [];

  add(game: Game, { event, message }: Push, now: number): void {
    this.actions.push({
      time: now,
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
