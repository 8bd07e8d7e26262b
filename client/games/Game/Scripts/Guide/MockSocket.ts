import type { HostSocket } from "engine";
import { GameServerManager } from "client/Scripts/Loading/GameServerManager";
import type { CommandObject, Push } from "client/Scripts/Service/classicWire";
import { FriendState } from "client/Scripts/Service/Constant";
import { Command } from "client/Scripts/Service/Enums";
import { decode, encode, type Messages, type Partly } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { DataSerializer } from "client/Scripts/ZozAdaptor/DataSerializer";
import type { ScriptedSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import type { Response, Script } from "./script";

type Request = Messages["connector.ReqBody"];

const [OPEN, CLOSED] = [1, 3];
const LATENCY_MS = 20;

/** Plays the server of a scripted game. It sends a push only when one is asked for. */
export class MockSocket implements ScriptedSocket {
  private static script: Script;

  readyState = OPEN;
  onopen: HostSocket["onopen"] = null;
  onerror = null;
  onclose = null;
  private readonly pushes: Push[];
  private readonly responses: Response[];
  private handler: HostSocket["onmessage"] = null;
  /** The index of the next push. */
  private cursor = 0;

  /** Installs the script that the next mock plays. */
  static setMockData(script: Script): void {
    this.script = script;
  }

  static steper() {
    return this.script.stepConfig();
  }

  constructor(uid: number) {
    this.pushes = MockSocket.script.pushMsgs({ uid });
    this.responses = MockSocket.script.responseMsgs();
    GameServerManager.ins.setUserState(FriendState.InGame);
    Account.setTyro(true);
    setTimeout(() => this.onopen?.(), 0);
  }

  /** A new handler gets the script from its first push. */
  set onmessage(handler: HostSocket["onmessage"]) {
    this.handler = handler;
    this.cursor = 0;
  }

  send(frame: Uint8Array): void {
    const request = decode("connector.ReqBody", frame);
    setTimeout(() => (request.cmd === "quarrow" ? this.act(request) : this.answer(request)), LATENCY_MS);
  }

  nextMessage(): void {
    const push = this.pushes[this.cursor++];
    if (!push) return;
    const body = encode("cgame.PushGameAction", { data: DataSerializer.obj2Buffer(push) });
    this.deliver({ action: "cgame.PushGameAction", dataType: "push", body });
  }

  close(): void {
    this.readyState = CLOSED;
  }

  /** Every command is answered before the next push: the table asks again for what it takes for lost. */
  private act(request: Request): void {
    const { data } = decode("cgame.GameActionReq", request.body);
    const { command, param } = DataSerializer.buffer2Obj(data) as CommandObject;
    const isPlay = param.command === Command.Play;
    const entry = this.responses.find(({ card_id, command_id }) =>
      isPlay ? card_id === param.card_id : command_id === command,
    );
    const answer = { data: DataSerializer.obj2Buffer({ event: command, message: entry?.data ?? {} }) };
    this.answer(request, encode("cgame.GameActionRsp", answer));
    // A draw and a defuse have no entry, and go on too.
    if (entry?.next ?? isPlay) this.nextMessage();
  }

  /** Requests to other services get an empty body. */
  private answer(request: Request, body: Uint8Array = new Uint8Array()): void {
    this.deliver({ ...request, dataType: "rsp", body });
  }

  private deliver(envelope: Partly<Messages["connector.RspBody"]>): void {
    this.handler?.({ data: encode("connector.RspBody", { ...envelope, code: 200, desc: "ok" }) });
  }
}
