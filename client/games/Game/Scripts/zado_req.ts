import { Command } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { GameStore, type Gamer } from "client/Scripts/Store/GameStore";
import { DataSerializer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";

/** The server's picture of the whole game. */
interface Snapshot {
  mode: number;
  bet_level: number;
  gamers: Gamer[];
}

async function send(command: Command): Promise<unknown> {
  const param = { uid: Account.getUid(), rid: GameStore.getRid(), command };
  const { body } = await zozSocket.send({
    cmd: "quarrow",
    typeUrl: "cgame.GameActionReq",
    action: "cgame.GameActionRsp",
    param: { data: DataSerializer.obj2Buffer({ param, command }) },
  });
  return (body as { data?: { message?: unknown } }).data?.message;
}

export function reqSync(): Promise<Snapshot> {
  return send(Command.SyncGameState) as Promise<Snapshot>;
}

export async function reqQuit(): Promise<void> {
  await send(Command.QuitGame);
}
