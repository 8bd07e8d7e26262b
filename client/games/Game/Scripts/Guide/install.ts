/*
 * Links the scripted games to the game socket: the chosen script is stored first, because each
 * MockSocket reads it in its constructor.
 */
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { Example } from "./Example";
import { Example2 } from "./Example2";
import { MockSocket } from "./MockSocket";

const scripts = { Example, Example2 };

export type ScriptName = keyof typeof scripts;

/** The next mock connection plays this script. */
export function install(name: ScriptName): void {
  MockSocket.setMockData(scripts[name]);
  zozSocket.createMockSocket = (uid) => new MockSocket(uid);
}
