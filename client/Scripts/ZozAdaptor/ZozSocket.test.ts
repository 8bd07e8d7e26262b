/*
 * Plays the server for a `ZozSocket` under a fake clock. `installHost` makes each connection
 * attempt create a `Line`, which lands in `lines`; a test then opens it, answers its requests or
 * lets it die, and moves the clock to see when the next one appears. Events of the connection are
 * collected in `heard`. Since `Math.random` gives 0 unless a test changes it, waiting times have
 * no random part and can be checked to the millisecond.
 */
import "engine/testing";
import { beforeEach, expect, test, vi } from "vitest";
import { installHost, type HostSocket } from "engine/host";
import { plainHost } from "engine/plainHost";
import { decode, encode } from "client/Scripts/Service/protobuf";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { standIn } from "client/standIn";
import { askGame } from "./ask";
import { NetStateEvents, ZozEmitter } from "./ZozEmitter";
import { ZozSocket } from "./ZozSocket";

/** A connection whose far end is the test. */
class Line {
  /**
   * Numbers as in a WebSocket: 0 connecting, 1 open, 3 closed. `usable` asks for 1, and a request
   * does not wait for the bind above 1.
   */
  readyState = 0;
  onopen = () => {};
  onmessage = (_event: { data: Uint8Array }) => {};
  onclose = (_event: object) => {};
  readonly asked: { seq: number; action: string }[] = [];
  readonly since = Date.now();

  constructor(readonly address: string) {
    lines.push(this);
  }

  open(): void {
    this.readyState = 1;
    this.onopen();
  }

  send(frame: Uint8Array): void {
    this.asked.push(decode("connector.ReqBody", frame));
  }

  /** The request of that number, or the latest one. */
  answer({ code = 200, desc = "", seq = this.asked.at(-1)!.seq } = {}): Promise<unknown> {
    // The answer repeats the action of its request. A `SocketError` made from it therefore has an
    // `action` and counts as a refusal, not as silence.
    const { action } = this.asked.find((request) => request.seq === seq)!;
    this.onmessage({ data: encode("connector.RspBody", { seq, code, desc, action, dataType: "rsp" }) });
    // Moves no time, but lets the promise callbacks run, so what follows the answer, such as the
    // end of a bind, is done when this resolves.
    return vi.advanceTimersByTimeAsync(0);
  }

  /**
   * Does not call `onclose`, so a test can also use it for a line that has died without telling
   * the socket.
   */
  close(): void {
    this.readyState = 3;
  }

  die(): void {
    this.close();
    this.onclose({ code: 1006, reason: "" });
  }
}

let lines: Line[];
let socket: ZozSocket;
const heard: string[] = [];

installHost({ ...plainHost, openSocket: (address) => new Line(address) as unknown as HostSocket });
standIn(Account, { getAuthInfo: () => ({ uid: 7, sid: "", sid_new: "SECRET" }) });
for (const name of [NetStateEvents.Disconnect, NetStateEvents.ReconnectSuccess, NetStateEvents.SignedOut]) {
  ZozEmitter.on(name, () => heard.push(name));
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, "log").mockReturnValue();
  // Makes the patience exactly 3 s at first and takes the random spread out of renewals.
  vi.spyOn(Math, "random").mockReturnValue(0);
  vi.stubGlobal("fetch", async () => new Response());
  lines = [];
  heard.length = 0;
  socket = new ZozSocket();
  socket.wsHostList = ["ws://one", "ws://two"];
});

/**
 * The order matters: `open` makes the socket send its bind request at once, and `answer` replies
 * to the latest request.
 */
async function bound(): Promise<Line> {
  const connected = socket.connect();
  lines.at(-1)!.open();
  await lines.at(-1)!.answer();
  await connected;
  return lines.at(-1)!;
}

test("each host is tried three times with growing patience, until one binds the player", async () => {
  const connected = vi.fn();
  socket.connect().then(connected);
  await vi.advanceTimersByTimeAsync(51_000);
  expect(lines.map(({ address }) => address.slice(5))).toEqual("one one one two two two one".split(" "));
  const times = lines.map(({ since }) => (since - lines[0]!.since) / 1000);
  // The patience stays at 3 s for three attempts, then doubles to 6, 12 and 24 s, where it is
  // capped. The starts are thus 0, 3, 6, 9, 9 + 6 = 15, 15 + 12 = 27 and 27 + 24 = 51.
  expect(times).toEqual([0, 3, 6, 9, 15, 27, 51]);
  // One that opens and refuses for now is as good as none.
  lines.at(-1)!.open();
  await lines.at(-1)!.answer({ code: 500 });
  expect(connected).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(24_000);
  lines.at(-1)!.open();
  // Opening starts a new limit of 24 s for the bind, so an answer after 23 s is still in time.
  await vi.advanceTimersByTimeAsync(23_000);
  await lines.at(-1)!.answer();
  expect(connected).toHaveBeenCalledOnce();
  expect(heard).toEqual(["reconnect_success"]);
  await vi.advanceTimersByTimeAsync(3000);
  expect(lines).toHaveLength(8);
});

test("a connection that closes is replaced after half a second, a silent one after three heartbeats", async () => {
  const first = await bound();
  // Just short of 12 s, when the third unanswered heartbeat would replace the connection by
  // itself.
  await vi.advanceTimersByTimeAsync(11_000);
  first.die();
  await vi.advanceTimersByTimeAsync(499);
  expect(lines).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(1);
  lines[1]!.open();
  await lines[1]!.answer();
  // Numbering starts again with each connection, so the new bind has number 1.
  expect(lines[1]!.asked.map(({ seq }) => seq)).toEqual([1]);
  expect(heard).toEqual(["reconnect_success", "disconnect", "reconnect_success"]);
  // The first heartbeat goes out 3 s after the bind and fails at 6 s, the next ones at 9 and 12 s;
  // the third failure reconnects.
  await vi.advanceTimersByTimeAsync(11_999);
  expect(lines).toHaveLength(2);
  await vi.advanceTimersByTimeAsync(1);
  expect(lines).toHaveLength(3);
});

test("a server that closes each connection after its bind is asked more and more seldom", async () => {
  await bound();
  const pauses: number[] = [];
  for (let losses = 0; losses < 7; losses++) {
    const count = lines.length;
    lines.at(-1)!.die();
    const closedAt = Date.now();
    while (lines.length === count) await vi.advanceTimersByTimeAsync(100);
    pauses.push(Date.now() - closedAt);
    lines.at(-1)!.open();
    await lines.at(-1)!.answer();
  }
  // No connection lasts the 10 s that would reset the pause, so it doubles from 500 ms up to its
  // limit of 16 s.
  expect(pauses).toEqual([500, 1000, 2000, 4000, 8000, 16_000, 16_000]);
});

test("a server that does not tell its time leaves the device's", async () => {
  await bound();
  expect(serverNow()).toBe(Date.now());
});

test("without a network the next attempt is never far, however long it is gone", async () => {
  // The largest random part. A connect time-out would grow to 24 × 1.25 = 30 s, so the shorter
  // pause after a closed line has to replace it.
  vi.spyOn(Math, "random").mockReturnValue(1);
  socket.connect();
  for (let attempts = 1; attempts < 50; attempts++) {
    lines.at(-1)!.die();
    await vi.advanceTimersByTimeAsync(9000);
    expect(lines.length).toBeGreaterThan(attempts);
  }
});

test("a bind without an answer is given up after 24 s, and requests that wait for it after 1.5", async () => {
  const connected = socket.connect();
  lines[0]!.open();
  const lost = { desc: "连接中断" };
  // The clock stands still for this request and the next, so they must be rejected without waiting
  // for the bind.
  await expect(socket.exitTeam(1)).rejects.toMatchObject(lost);
  const move = { uid: 7, rid: 1, command: "CMD_PLAY_CARD" };
  await expect(askGame(socket, "angry_cat", move)).rejects.toMatchObject(lost);
  // This one does wait, so the clock has to move while it is pending.
  await expect(Promise.all([socket.startMatch(1), vi.advanceTimersByTimeAsync(1500)])).rejects.toMatchObject(
    lost,
  );
  // 1500 + 22,499 = 23,999 ms since the line opened, one short of the limit.
  await vi.advanceTimersByTimeAsync(22_499);
  expect(lines).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(1);
  lines[1]!.open();
  const request = socket.startMatch(1);
  await lines[1]!.answer();
  await connected;
  // The waiting request was sent once the bind was answered, so it is now the latest one.
  await lines[1]!.answer();
  await request;
});

test("another network gets a new connection at once; without a sign-in there is none to renew", async () => {
  socket.changeNetwork();
  expect(lines).toHaveLength(0);
  await bound();
  socket.changeNetwork();
  expect(lines.map(({ readyState }) => readyState)).toEqual([3, 0]);
});

test("answers find their requests in any order; a refusal, silence and a dead line reject alike", async () => {
  const line = await bound();
  const requests = [socket.startMatch(1), socket.startMatch(2), socket.startMatch(3)];
  // Collected before any answer comes, so that no rejection is left unhandled. The bind had number
  // 1, so these requests have 2, 3 and 4.
  const outcomes = Promise.allSettled(requests);
  await line.answer({ seq: 3, code: 400, desc: "金币不足" });
  await line.answer({ seq: 2 });
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await outcomes).toMatchObject([
    { value: { seq: 2 } },
    { reason: { code: 400, desc: "金币不足" } },
    { reason: { code: 500, desc: "连接超时" } },
  ]);
  // The socket has not been told, but `usable` reads the state of the line, so the request fails
  // at once instead of after 10 s.
  line.close();
  await expect(socket.startMatch(4)).rejects.toMatchObject({ code: 500, desc: "连接中断" });
});

test("a sign-in that is no longer valid ends the attempts", async () => {
  const refused = expect(socket.connect()).rejects.toThrow("socket bind user failed");
  lines[0]!.open();
  await lines[0]!.answer({ code: 401, desc: "登录已失效" });
  await refused;
  expect(heard).toEqual(["signed_out"]);
  // Longer than any first time-out or retry pause, so a timer left running would have opened a
  // second line.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(lines).toHaveLength(1);
});
