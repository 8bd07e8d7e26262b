/*
 * Pins down the codec from both sides: round trips compare values, while fixed hex strings and
 * hand-made byte arrays tie it to the wire format, independent of its own counterpart. The later
 * tests cover what is tolerated (unknown fields, either form of list) and what must throw (cut
 * bytes, misfitting values, unknown names).
 */
import { expect, test } from "vitest";
import { decode, encode, isMessageName, kmatch } from ".";

test("a message survives the way there and back", () => {
  const room = {
    rid: 7001,
    owner: -5,
    roomName: "来玩🐱",
    isGaming: true,
    seatList: [{ seatNum: 1, uid: 10000001 }, { isReady: true }],
    startMatchTime: 1_790_000_000_123,
  };
  const decoded = decode("tmproom.RoomInfo", encode("tmproom.RoomInfo", room));
  expect(decoded).toMatchObject(room);
  // Only `isReady` was given for this seat, so `toEqual` proves that the other fields were filled
  // with defaults.
  expect(decoded.seatList[1]).toEqual({
    seatNum: 0,
    uid: 0,
    isForbidSit: false,
    isForbidSpeak: false,
    isJoinGame: false,
    isReady: true,
  });

  // The largest safe integer needs both 32-bit halves of an int64; the negative values check the
  // sign in int32 and int64.
  const times = { msgTimeMs: Number.MAX_SAFE_INTEGER, offset: -3 };
  expect(decode("group.PushGroupMsg", encode("group.PushGroupMsg", times))).toMatchObject(times);
  expect(decode("connector.RspBody", encode("connector.RspBody", { seq: -1 })).seq).toBe(-1);

  // A zero inside a list must survive although a lone zero is omitted, and an empty `curGamer`
  // must come back as a record of defaults, not as null.
  const playing = { gamers: [{ wireIds: [3, 0, 300] }, {}], curGamer: {} };
  const game = decode("tmproom.PushLCGameStart", encode("tmproom.PushLCGameStart", { gameInfo: playing }));
  expect(game.gameInfo?.gamers.map(({ wireIds }) => wireIds)).toEqual([[3, 0, 300], []]);
  expect(game.gameInfo?.curGamer?.uid).toBe(0);
});

test("the bytes are those of the standard encoding", () => {
  const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString("hex");
  // 08 01 is field 1 with 1, 10 ac02 is field 2 with 300, and 22 02 01 02 is field 4 as a packed
  // block of two bytes. The absent `betLevel` leaves no trace.
  expect(hex(encode("kmatch.CreateTeamReq", { gameType: 1, matchType: 300, uidList: [1, 2] }))).toBe(
    "080110ac0222020102",
  );
  expect(hex(encode("tmproom.QuickEnterReq", { roomType: 4 }))).toBe("1004");
  // A negative int32 is sign-extended to 64 bits and so takes ten bytes; 2 ** 40 takes six.
  expect(
    hex(encode("connector.ReqBody", { uid: -1, seq: 2 ** 40, cmd: "a", body: new Uint8Array([9]) })),
  ).toBe("08ffffffffffffffffff0118808080808020220161320109");
});

test("defaults take no bytes and come back as own members", () => {
  // The empty `body` is a different array from the codec's default, so it is its length that must
  // get it omitted.
  const answer = { uid: 0, dataType: "", body: new Uint8Array(0), seq: 0, desc: null };
  expect(encode("connector.RspBody", answer)).toHaveLength(0);
  expect(encode("kmatch.ReadyReq", { tid: 0, isReady: false })).toHaveLength(0);
  expect(decode("connector.RspBody", new Uint8Array(0))).toEqual({
    uid: 0,
    rid: 0,
    seq: 0,
    cmd: "",
    action: "",
    body: new Uint8Array(0),
    dataType: "",
    code: 0,
    desc: "",
  });
  expect(decode("kmatch.PushInviteFriend", new Uint8Array(0))).toEqual({ teamInfo: null, fromUid: 0 });
  expect(decode("group.GroupInfo", new Uint8Array(0)).msgList).toEqual([]);
});

test("what a newer server adds is skipped, and lists come packed or not", () => {
  // Fields 15 (number), 14 (text), 13 (fixed64), and field 1 as a text instead of a number.
  const unknown = [0x78, 0x05, 0x72, 0x01, 0x61, 0x69, 1, 2, 3, 4, 5, 6, 7, 8, 0x0a, 0x01, 0x61];
  // Field 4 comes once as a single number (0x20, 5) and once as a packed block (0x22, 2, 6, 7);
  // both add to one list in order.
  const bytes = new Uint8Array([...unknown, 0x20, 0x05, 0x22, 0x02, 0x06, 0x07, 0x10, 0x02]);
  expect(decode("kmatch.CreateTeamReq", bytes)).toEqual({
    gameType: 0,
    matchType: 2,
    betLevel: 0,
    uidList: [5, 6, 7],
  });
});

test("broken bytes are refused", () => {
  const teamInfo = { tid: 5, userArray: [{ uid: 10000001, seatNum: 2 }] };
  const bytes = encode("kmatch.PushTeamUpdate", { teamInfo });
  // Starts at 1 because zero bytes are a valid message of defaults. The whole message is one outer
  // field, so every shorter cut breaks its block.
  for (let length = 1; length < bytes.length; length++) {
    expect(() => decode("kmatch.PushTeamUpdate", bytes.subarray(0, length))).toThrow(
      "no kmatch.PushTeamUpdate",
    );
  }
  // The inner message claims fewer bytes than its own field takes.
  expect(() => decode("kmatch.PushTeamUpdate", new Uint8Array([0x0a, 0x01, 0x08, 0x05]))).toThrow();
  // So does a packed list.
  expect(() => decode("kmatch.CreateTeamReq", new Uint8Array([0x22, 0x01, 0x81, 0x01]))).toThrow();
});

test("a value that does not fit is refused by name", () => {
  // Typing `name` as a plain string loosens the message to `object`, which lets wrong values past
  // the compiler to the run-time checks.
  const loose = (name: string, message: object) => () => encode(name, message);
  expect(loose("kmatch.CreateTeamReq", { gameType: "1" })).toThrow(
    "kmatch.CreateTeamReq.gameType takes int32",
  );
  expect(loose("kmatch.CreateTeamReq", { gameType: Number.NaN })).toThrow("gameType");
  expect(loose("kmatch.CreateTeamReq", { uidList: 7 })).toThrow("uidList takes int32[]");
  // 2 ** 31 is one more than int32 holds, and the error names the inner message that owns the
  // field.
  expect(loose("kmatch.PushTeamUpdate", { teamInfo: { userArray: [{ uid: 2 ** 31 }] } })).toThrow(
    "kmatch.TeamUser.uid",
  );
  expect(loose("kmatch.ReadyReq", { isReady: 1 })).toThrow("isReady takes bool");
  expect(loose("kmatch.CreateMatchReq", {})).toThrow("no message kmatch.CreateMatchReq");
  expect(loose("toString", {})).toThrow("no message toString");
  expect(isMessageName("kmatch.CreateMatchReq")).toBe(false);
  // An unknown member is ignored rather than refused, so nothing is written.
  expect(loose("kmatch.ReadyReq", { is_ready: "under no field's name" })()).toHaveLength(0);
});

test("enums read both ways", () => {
  expect(kmatch.TeamState.Matching).toBe(2);
  expect(kmatch.TeamState[2]).toBe("Matching");
});
