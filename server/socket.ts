import type { IncomingMessage } from "node:http";
import type { Duplex } from "node:stream";
import { WebSocketServer, type WebSocket } from "ws";
import { decode, encode, type connector, type Partly } from "client/Scripts/Service/protobuf";
import type { GameServer } from "./index";
import { Dropped } from "./faults";
import { Refusal } from "./feature";
import { requests } from "./features";
import { refusal } from "./http";

/** One player's connection; `uid` is 0 until the player is bound to it. */
export class Connection {
  uid = 0;

  constructor(private readonly socket: WebSocket) {}

  send(envelope: Partly<connector.RspBody>): void {
    if (this.socket.readyState === this.socket.OPEN) this.socket.send(encode("connector.RspBody", envelope));
  }

  /** Ends it without the closing handshake, as a lost network does. */
  cut(): void {
    this.socket.terminate();
  }
}

export class Sockets {
  private readonly server = new WebSocketServer({ noServer: true, maxPayload: 1_000_000 });
  private readonly open = new Set<Connection>();

  constructor(private readonly game: GameServer) {}

  accept(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    this.server.handleUpgrade(request, socket, head, (ws) => {
      const connection = new Connection(ws);
      this.open.add(connection);
      ws.on("message", (data) => void this.answer(connection, data as Buffer));
      ws.on("close", () => this.open.delete(connection));
      ws.on("error", (error) => console.warn("A player's socket failed:", error.message));
    });
  }

  push(uid: number, action: string, message: object): void {
    const envelope = { uid, action, dataType: "push", code: 200, body: encode(action, message) };
    for (const connection of this.open) if (uid && connection.uid === uid) connection.send(envelope);
  }

  /** Those who are bound to a connection. */
  get players(): number[] {
    return [...new Set([...this.open].map(({ uid }) => uid))].filter(Boolean);
  }

  online(uid: number): boolean {
    return this.players.includes(uid);
  }

  /** Cuts one player off, or everybody: they are gone at once. */
  cut(uid?: number): void {
    for (const connection of this.open) {
      if (uid !== undefined && connection.uid !== uid) continue;
      this.open.delete(connection);
      connection.cut();
    }
  }

  private async answer(connection: Connection, frame: Buffer): Promise<void> {
    let head = { uid: 0, rid: 0, seq: 0, cmd: "", action: "" };
    try {
      const { body, ...rest } = decodeOrRefuse("connector.ReqBody", frame);
      head = rest;
      const { cmd, action, rid } = head;
      await this.game.faults.strike(action);
      if (!connection.uid && cmd !== "conn") throw new Refusal(401, "连接未绑定用户");
      const handler = requests.get(`${cmd} ${action}`);
      if (!handler) throw new Refusal(404, `接口不存在: ${cmd} ${action}`);
      const message = decodeOrRefuse(action.replace(/Rsp$/, "Req"), body);
      const reply = await handler({ world: this.game.world, uid: connection.uid, rid, message, connection });
      connection.send({ ...head, dataType: "rsp", code: 200, body: encode(action, (reply ?? {}) as object) });
    } catch (error) {
      if (error instanceof Dropped) return connection.cut();
      const { code, msg } = refusal(error, `${head.cmd} ${head.action}`);
      connection.send({ ...head, dataType: "rsp", code, desc: msg });
    }
  }
}

function decodeOrRefuse<Name extends string>(name: Name, bytes: Uint8Array) {
  try {
    const message = decode(name, bytes);
    // Numbers that nobody can write again would fail later, in the answer or in what others are told.
    encode<string>(name, message);
    return message;
  } catch {
    throw new Refusal(400, `无法解析消息: ${name}`);
  }
}
