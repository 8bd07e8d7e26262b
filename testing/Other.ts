/*
 * Plays one player at the server without a client, by signed form posts and by encoded messages
 * over a socket. `connect` must come before `ask`. Each request carries a number under which its
 * answer is awaited, while pushes are collected for `pushes` to decode later. Waiting goes through
 * the `finish` that the constructor is given, so that its owner can let time pass meanwhile.
 */
import type { HostSocket } from "engine/host";
import { objectToForm, textsOf, type Fields } from "client/Scripts/Service/form";
import {
  decode,
  encode,
  type MessageName,
  type Messages,
  type Partly,
} from "client/Scripts/Service/protobuf";
import type { AnswerOf, FieldsOf, Path } from "client/Scripts/Service/RouteTable";
import { Refusal } from "server/feature";
import { requests } from "server/features";
import { LOCAL_ORIGIN, type LocalNetwork } from "server/localNetwork";
import { signature, tokenFor } from "server/sign";
import type { Push } from "server/world";

type Request = Extract<MessageName, `${string}Req`>;
/**
 * Pairs names by their stem: "connector.BindUserReq" is answered by "connector.BindUserRsp".
 */
type AnswerTo<R extends Request> = R extends `${infer Stem}Req`
  ? Messages[`${Stem}Rsp` & MessageName]
  : never;
type Envelope = Messages["connector.RspBody"];

/** A player whom a test plays at the server. What the server refuses rejects with its `Refusal`. */
export class Other {
  /** Goes with every socket request: the room that the player is in. */
  rid = 0;
  /**
   * Kept across reconnections, and still encoded.
   */
  private readonly received: Envelope[] = [];
  private readonly waiting = new Map<number, (answer: Envelope) => void>();
  private socket: HostSocket | null = null;
  /**
   * Goes on counting after a reconnection, so no two requests of this player share a number.
   */
  private seq = 0;

  constructor(
    readonly uid: number,
    private readonly network: LocalNetwork,
    private readonly finish: <T>(promise: Promise<T>) => Promise<T>,
  ) {}

  async post<P extends Path>(path: P, fields?: FieldsOf<P>): Promise<AnswerOf<P>> {
    // The given fields come last, so a test can replace the player's id or token. The signature
    // covers these texts and is added afterwards.
    const texts = textsOf({ uid: this.uid, sid_new: tokenFor(this.uid), ...(fields as Fields) });
    const body = objectToForm({ ...texts, sign: signature(path, Object.entries(texts)) });
    const { text } = await this.finish(this.network.post(LOCAL_ORIGIN + path, { body }));
    const answer = JSON.parse(text) as { code: number; msg: string; data: AnswerOf<P> };
    if (answer.code !== 200) throw new Refusal(answer.code, answer.msg);
    return answer.data;
  }

  /** `cmd` names the service, where several take the same message. */
  async ask<R extends Request>(name: R, message: Partly<Messages[R]>, cmd?: string): Promise<AnswerTo<R>> {
    // 1 is the open state of a web socket. A player who never connected has no socket and fails
    // here too.
    if (this.socket?.readyState !== 1) throw new Error(`Player ${this.uid} is not connected`);
    const action = name.replace(/Req$/, "Rsp");
    // The request is sent under its answer's name. `serviceOf` runs only without `cmd`, so naming
    // the service avoids its error for ambiguous messages.
    const head = { uid: this.uid, rid: this.rid, seq: ++this.seq, cmd: cmd ?? serviceOf(action), action };
    // Registered before sending, so that even an immediate answer finds its resolver.
    const answered = new Promise<Envelope>((resolve) => this.waiting.set(head.seq, resolve));
    this.socket.send(encode("connector.ReqBody", { ...head, body: encode<string>(name, message as object) }));
    const { code, desc, body } = await this.finish(answered);
    if (code !== 200) throw new Refusal(code, desc);
    return decode(action, body) as unknown as AnswerTo<R>;
  }

  /** All of that name so far, oldest first. */
  pushes<Name extends Push>(name: Name): Messages[Name][] {
    const named = this.received.filter(({ action }) => action === name);
    return named.map(({ body }) => decode(name, body) as Messages[Name]);
  }

  async connect(): Promise<void> {
    this.disconnect();
    const socket = (this.socket = this.network.openSocket(`${LOCAL_ORIGIN}/ws`));
    socket.onmessage = ({ data }) => {
      const envelope = decode("connector.RspBody", new Uint8Array(data as ArrayBuffer));
      // An answer whose number nobody waits for is dropped.
      if (envelope.dataType === "push") this.received.push(envelope);
      else this.waiting.get(envelope.seq)?.(envelope);
    };
    // The handler is set with no `await` after opening, so an open event that comes later is not
    // missed. Binding has to follow, since `ask` refuses a socket that is not open.
    await this.finish(new Promise<void>((resolve) => (socket.onopen = resolve)));
    await this.ask("connector.BindUserReq", { secret: tokenFor(this.uid) });
  }

  disconnect(): void {
    // Acts on the network's sockets as a whole, so each player needs a network of his own, as
    // `Game.other` gives him.
    this.network.dropSockets();
  }
}

/**
 * Keys read "service action". The space before the action makes the whole name match, not just its
 * ending. Exactly one key must fit, otherwise the caller has to pass `cmd`.
 */
function serviceOf(action: string): string {
  const [key, second] = [...requests.keys()].filter((one) => one.endsWith(` ${action}`));
  if (!key || second) throw new Error(`${key ? "Several services answer" : "No service answers"} ${action}`);
  return key.split(" ")[0]!;
}
