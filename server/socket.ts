import { decode, encode, type connector, type Partly } from "client/Scripts/Service/protobuf";
import { withAddresses } from "./addresses";
import type { Backend } from "./backend";
import { Dropped } from "./faults";
import { Refusal } from "./feature";
import { requests } from "./features";
import { refusal } from "./http";

/** What carries a connection's frames to the client. */
export interface Wire {
  /** The host name and port under which the client reached the server. */
  host: string;
  send(frame: Uint8Array): void;
  cut(): void;
}

/** One player's connection; `uid` is 0 until the player is bound to it. */
export class Connection {
  uid = 0;

  constructor(private readonly wire: Wire) {}

  /** The envelope's `action` names the message; a refusal has none. */
  send(envelope: Partly<connector.RspBody> & { action: string }, message?: object): void {
    const body = message ? encode(envelope.action, withAddresses(message, this.wire.host)) : new Uint8Array();
    this.wire.send(encode("connector.RspBody", { ...envelope, body }));
  }

  /** Ends it without the closing handshake, as a lost network does. */
  cut(): void {
    this.wire.cut();
  }
}

export class Sockets {
  private readonly open = new Set<Connection>();
  /** Whoever has lost a connection since the server began. */
  private readonly lost = new Set<number>();

  constructor(private readonly game: Backend) {}

  /** Answers the callbacks that the wire calls for each frame and when it closes. */
  accept(wire: Wire): { receive(frame: Uint8Array): void; closed(): void } {
    const connection = new Connection(wire);
    this.open.add(connection);
    return {
      receive: (frame) => void this.answerFrame(connection, frame),
      closed: () => {
        this.open.delete(connection);
        this.lost.add(connection.uid);
      },
    };
  }

  push(uid: number, action: string, message: object): void {
    const envelope = { uid, action, dataType: "push", code: 200 };
    const worded = this.game.wording(message);
    for (const connection of this.open) if (uid && connection.uid === uid) connection.send(envelope, worded);
  }

  /** Those who are bound to a connection. */
  get players(): number[] {
    return [...new Set([...this.open].map(({ uid }) => uid))].filter(Boolean);
  }

  online(uid: number): boolean {
    return this.players.includes(uid);
  }

  isCutOff(uid: number): boolean {
    return this.lost.has(uid) && !this.online(uid);
  }

  /** Cuts one player off, or everybody: they are gone at once. */
  cut(uid?: number): void {
    for (const connection of this.open) {
      if (uid !== undefined && connection.uid !== uid) continue;
      this.open.delete(connection);
      connection.cut();
    }
  }

  private async answerFrame(connection: Connection, frame: Uint8Array): Promise<void> {
    let head = { uid: 0, rid: 0, seq: 0, cmd: "", action: "" };
    try {
      const { body, ...rest } = decodeOrRefuse("connector.ReqBody", frame);
      head = rest;
      const { cmd, action, rid } = head;
      await this.game.faults.strike(action);
      if (!connection.uid && cmd !== "conn") throw new Refusal(401, "连接未绑定用户");
      const handler = requests.get(`${cmd} ${action}`);
      if (!handler) {
        console.warn(`The local server has no request ${cmd} ${action}`);
        throw new Refusal(404, `接口不存在: ${cmd} ${action}`);
      }
      const message = decodeOrRefuse(action.replace(/Rsp$/, "Req"), body);
      this.game.world.calendar.catchUp();
      const answer = handler({ world: this.game.world, uid: connection.uid, rid, message, connection });
      // An answer that is there goes out at once. Otherwise the next request's pushes could overtake it.
      const reply = answer instanceof Promise ? await answer : answer;
      connection.send({ ...head, dataType: "rsp", code: 200 }, this.game.wording(reply ?? {}));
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
    // A message that cannot be encoded again is refused here, or it would fail later in an answer or a push.
    encode<string>(name, message);
    return message;
  } catch {
    throw new Refusal(400, `无法解析消息: ${name}`);
  }
}
