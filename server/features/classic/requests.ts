import { DataSerializer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { Command, GamerState, GameState } from "client/Scripts/Service/Enums";
import { Refusal, type Handlers } from "server/feature";
import { Games, type Game } from "server/features/match/games";

/** Everything that a table shows. Nobody holds cards yet. */
function snapshot({ matchType, betLevel, startTime, sides }: Game) {
  const isAlone = sides.every((side) => side.length === 1);
  const gamers = sides.flatMap((side, party) =>
    side.map((uid) => ({
      uid,
      state: GamerState.Gaming,
      cards_number: 0,
      party_id: isAlone ? -1 : party,
    })),
  );
  return { mode: matchType, bet_level: betLevel, start_time: startTime, state: GameState.Started, gamers };
}

/** The classic game. Its commands and answers are JSON. */
const quarrow: Handlers = {
  "cgame.GameActionRsp": ({ world, uid, message }) => {
    const games = world.part(Games);
    const command = DataSerializer.buffer2Obj(message.data)?.["command"];
    const answer = (record: object) => ({ data: DataSerializer.obj2Buffer({ message: record }) });
    if (command === Command.EnterGame) games.ofPlayer(uid);
    else if (command === Command.SyncGameState) return answer(snapshot(games.ofPlayer(uid)));
    else if (command === Command.QuitGame) games.leave(uid);
    else throw new Refusal(404, `接口不存在: ${String(command)}`);
    return answer({});
  },
};

export const requests = { quarrow };
