/*
 * Starts one `GameServer` and tests it from outside, over real HTTP and WebSocket connections.
 * `post` sends signed forms and `connect` wraps a socket, both to the address that `listen`
 * returned. All tests share the server's world, so what one of them buys, uploads or moves on is
 * still there for the next; only planned faults are cleared in between. For that reason balances
 * are compared with one read in the same test, and not with fixed numbers.
 */
import { createHmac } from "node:crypto";
import { once } from "node:events";
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { GameServer } from "./index";
import { WebSocket } from "ws";
import { Settings } from "client/FirstScene/scripts/Settings";
import { decode, encode, type Partly, type connector } from "client/Scripts/Service/protobuf";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { signature, tokenFor } from "./sign";

const UID = 10_000_001;
const game = new GameServer();
let address = "";

beforeAll(async () => {
  address = await game.listen();
});
beforeEach(() => game.faults.clear());
afterAll(() => game.close());

async function post<P extends string>(
  path: P,
  fields: Record<string, string> = {},
  headers: Record<string, string> = {},
) {
  // `sign` stands after the fields, and a caller's own value wins over the computed one. This is
  // how a test sends a wrong signature while every other request is signed correctly.
  const body = new URLSearchParams({
    ...fields,
    sign: fields.sign ?? signature(path, Object.entries(fields)),
  });
  const response = await fetch(address + path, { method: "POST", body, headers });
  return (await response.json()) as { code: number; msg?: string; data: AnswerOf<P> };
}

/**
 * No sign-in request is needed: the test runs in the server's process, so `tokenFor` uses the same
 * secret here as there.
 */
const signedIn = { uid: String(UID), sid_new: tokenFor(UID) };

test("a preview player signs in and reads their own record, config and backpack", async () => {
  const { data } = await post("/user_api/test_generate_sid", { uid: String(UID) });
  const session = { uid: String(UID), sid_new: data.sid };
  const { user_info } = (await post("/user/get_user_info", session)).data;
  expect(user_info.uid).toBe(UID);
  // The stored avatar is only a path, and `fetch` needs a full address here, so this also checks
  // that the answer puts the server's address in front.
  expect((await fetch(user_info.avatar)).headers.get("content-type")).toBe("image/png");
  const gifts = (await post("/config_api/get_gift_config", { ...session, md5_version: "null" })).data;
  expect(Object.keys(gifts.gift ?? {}).length).toBeGreaterThan(0);
  // Asking again with the version just received brings back the version alone, without the gifts.
  const again = (await post("/config_api/get_gift_config", { ...session, md5_version: gifts.md5_version! }))
    .data;
  expect(again).toEqual({ md5_version: gifts.md5_version });
});

// Each row is a name, path, fields, headers and the expected code. `post` signs whatever it is
// given, so apart from the first row the signature is right and the refusal comes from the one
// thing that the row gets wrong.
test.each([
  ["a wrong signature", "/user/get_user_info", { ...signedIn, sign: "bogus" }, {}, 403],
  ["no token", "/user/get_user_info", { uid: String(UID) }, {}, 401],
  ["another player's token", "/user/get_user_info", { ...signedIn, uid: "10000002" }, {}, 401],
  ["a foreign Authorization", "/user/get_user_info", signedIn, { Authorization: tokenFor(5) }, 401],
  ["an unknown route", "/user/nothing_here", signedIn, {}, 404],
  ["a body that is no form", "/user/get_user_info", signedIn, { "Content-Type": "application/json" }, 400],
  ["a field of the wrong kind", "/user/multi_get_user_info", { ...signedIn, uid_list: "1,x" }, {}, 400],
])("%s is refused by name, and the server goes on", async (_, path, fields, headers, code) => {
  const answer = await post(path, fields as Record<string, string>, headers as Record<string, string>);
  expect(answer.code).toBe(code);
  expect(answer.msg).toBeTruthy();
  // A correct request after each refusal shows that the failure didn't take the server down.
  expect((await post("/prop/get_currency", signedIn)).code).toBe(200);
});

test("other players do not see what is private", async () => {
  const [other] = (await post("/user/multi_get_user_info", { ...signedIn, uid_list: "10000002" })).data;
  expect(other).toMatchObject({ uid: 10_000_002, nickname: expect.any(String) });
  // A regular record starts with 20,000 coins and 600 diamonds, so these zeros come from hiding
  // and not from an empty purse.
  expect([other?.privacy_info, other?.coin, other?.diamond]).toEqual([{}, 0, 0]);
});

test("what no screen asks for any more is answered from the same books", async () => {
  const ask = async <P extends string>(path: P, fields: Record<string, string> = {}) =>
    (await post(path, { ...signedIn, ...fields })).data;
  const whose = { target_uid: String(UID) };
  const { game_record = [] } = await ask("/game_api/get_user_game_record", whose);
  // With three records or fewer, the slice below would be empty and would prove nothing about
  // `offset`.
  expect(game_record.length).toBeGreaterThan(3);
  expect(await ask("/user/get_user_game_record", { ...whose, offset: "3" })).toEqual({
    game_record: game_record.slice(3),
  });
  // The two routes name the same game differently, `record_id` and `game_id`, and must give equal
  // answers.
  const id = String(game_record[0]!.game_id);
  expect(await ask("/user/get_game_detail", { ...whose, record_id: id })).toEqual(
    await ask("/game_api/get_game_detail", { ...whose, game_id: id }),
  );
  expect(await ask("/friend/get_friend_status")).toEqual(await ask("/friend_api/get_not_in_team_friend"));

  const { coin } = await ask("/prop/get_currency");
  const roses = { gift_id: "2001", send_type: "1", num: "2" };
  // Two roses cost 200 coins and the dress 6000. From a balance of 20,000 that leaves 19,800 and
  // then 13,800, which is the 6200 less that is checked below.
  expect(await ask("/team/send_gift", roses)).toEqual({ currency_type: 1, amount: coin - 200 });
  await ask("/prop/gain_dress", { dress_id: "3003", gain_type: "1" });
  expect((await ask("/prop/get_currency")).coin).toBe(coin - 6200);
  await ask("/prop_api/put_on_dress", { prop_id: "3003" });
  expect((await ask("/user/get_user_info")).user_info.avatar_box).toBe(3003);
});

test("a player's file is taken with the server's credentials only and served under its key", async () => {
  const credentials = async (uid: number) =>
    (await post("/config_api/get_wx_oss_token", { sid_new: tokenFor(uid) })).data;
  const data = await credentials(UID);
  // The defaults make the valid upload the short call. Policy and signature belong together, so
  // another player's credentials are passed as a pair.
  const upload = (signature: string, { policy } = data, key = "photo/一.png") => {
    const form = new FormData();
    form.set("key", key);
    form.set("policy", policy);
    form.set("x-oss-signature", signature);
    form.set("file", new Blob(["picture"]));
    return fetch(`${address}/upload`, { method: "POST", body: form });
  };
  // The forged attempt comes first, while the key is still free, so the 403 can only be about the
  // signature.
  expect((await upload("forged")).status).toBe(403);
  expect((await upload(data.signature)).status).toBe(200);
  // These names lie outside what a player may write, so even a valid signature doesn't help.
  for (const key of ["avatar/fox.png", "media/castle.mp4"])
    expect((await upload(data.signature, data, key)).status, `in place of ${key}`).toBe(403);
  // This needs the successful upload above: the key is taken by then, and the second player's
  // credentials, though valid, must not replace the file.
  const another = await credentials(UID + 1);
  expect((await upload(another.signature, another)).status, "in place of somebody else's").toBe(403);
  const file = await fetch(`${address}/upload/photo/一.png`);
  expect([file.headers.get("content-type"), await file.text()]).toEqual(["image/png", "picture"]);
  // Bytes count from 0, so "bytes=3-" skips "pic" and leaves "ture".
  const part = await fetch(`${address}/upload/photo/一.png`, { headers: { Range: "bytes=3-" } });
  expect([part.status, await part.text()]).toEqual([206, "ture"]);
});

test("a video is sent in the parts that a browser asks for", async () => {
  const ask = (Range: string) => fetch(`${address}/files/media/castle.mp4`, { headers: { Range } });
  // An MP4 file carries "ftyp" in bytes 4 to 7, right after a four-byte length. The other range
  // starts beyond the end and is answered with the whole file and 200, which gives the total
  // length that `content-range` has to state.
  const [part, beyond] = [await ask("bytes=4-7"), await ask("bytes=99999999-")];
  const { byteLength } = await beyond.arrayBuffer();
  expect([beyond.status, part.status, await part.text()]).toEqual([200, 206, "ftyp"]);
  expect(part.headers.get("content-range")).toBe(`bytes 4-7/${byteLength}`);
});

// In turn: an escape that is no UTF-8, a path that goes on below a file, a zero byte, and a step
// upwards. The last one writes its slash as %2f, because `fetch` would resolve a plain "../"
// before sending.
test.each(["%ff", "media/castle.mp4/x", "media/%00", "media/..%2fdocuments.ts"])(
  "/files/%s is no file",
  async (name) => {
    const response = await fetch(`${address}/files/${name}`);
    expect(response.status).toBe(404);
    // An error passed on as it is could tell where the server's files lie on the disk.
    expect(await response.text()).not.toContain(process.cwd());
  },
);

test("a page of another machine gets neither answers nor the socket", async () => {
  const from = (Origin: string, method: string, path: string) =>
    fetch(address + path, { method, headers: { Origin } });
  const allowed = (response: Response) => response.headers.get("access-control-allow-origin");
  // Only host names are compared, so another port of localhost is still a neighbour.
  const [foreign, neighbour] = ["http://elsewhere.test", "http://localhost:1"];

  // Browsers send the text "null" for a page without an origin of its own. It parses as no address
  // and counts as foreign.
  for (const origin of [foreign, "null"]) {
    const response = await from(origin, "POST", "/user_api/test_generate_sid");
    expect([response.status, allowed(response)]).toEqual([403, null]);
  }
  expect(allowed(await from(neighbour, "OPTIONS", "/user/get_user_info"))).toBe(neighbour);
  expect(allowed(await from(neighbour, "GET", "/client/main.ts")), "sources").toBeNull();

  // A domain of theirs may lead to this machine.
  for (const headers of [{}, { Host: new URL(foreign).host }]) {
    // In the first round the page's name differs from the Host. In the second both are
    // elsewhere.test, and only the comparison with this machine's own names refuses it.
    const socket = new WebSocket(`${address.replace("http", "ws")}/ws`, { origin: foreign, headers });
    await expect(once(socket, "open")).rejects.toThrow("socket hang up");
  }
});

test("a new day counts as signed in from the first request on, whatever it asks for", async () => {
  const report = vi.spyOn(game.world, "report");
  // A player of this test's own: one who has made requests earlier would already be signed in for
  // the day.
  const uid = 10_000_077;
  for (const day of [1, 2]) {
    for (const path of ["/prop/get_currency", "/user/get_user_info"])
      await post(path, { sid_new: tokenFor(uid) });
    // The spy lets calls through and keeps them over both days, so four requests must give one
    // report after the first day and two after the second.
    expect(report.mock.calls.filter(([who, deed]) => who === uid && deed === "signedIn")).toHaveLength(day);
    game.world.calendar.endDay();
  }
});

test("the key that ships in the client makes no token", async () => {
  for (const hash of ["sha1", "sha256"]) {
    // Same message and same layout as `tokenFor`, and with sha1 the same hash too, so only the key
    // makes the difference. The form itself is properly signed by `post`, which leaves the token
    // as the reason for the 401.
    const forged = createHmac(hash, Settings.signSecret).update(`token ${UID}`).digest("hex");
    expect((await post("/prop/get_currency", { sid_new: `${UID}.${forged}` })).code).toBe(401);
  }
});

test("a newcomer starts with little and knows nobody; the tutorial's opponents exist", async () => {
  // The lowest uid that `isNewcomer` accepts.
  const session = { sid_new: tokenFor(30_000_001) };
  expect((await post("/user/get_user_info", session)).data.user_info).toMatchObject({
    is_tyro: true,
    level: 1,
    coin: 1000,
  });
  expect((await post("/friend/get_my_friends", session)).data).toEqual({ apply_num: 0, friend_infos: [] });
  const tutors = await post("/user/multi_get_user_info", { ...session, uid_list: "9496,9934,9971,9032" });
  // The answers have to come in the order of `uid_list`, since the names are matched by position.
  expect(tutors.data).toMatchObject(["棉花糖", "阿虎", "团子", "小狐仙"].map((nickname) => ({ nickname })));
});

test("planned faults strike as often as asked", async () => {
  const route = "/prop/get_currency";
  game.faults.plan(route, { refuse: { code: 500, msg: "忙" }, times: 1 });
  expect(await post(route, signedIn)).toEqual({ code: 500, msg: "忙" });
  expect((await post(route, signedIn)).code).toBe(200);
  // A dropped request gets no answer at all, so `fetch` itself rejects. `beforeEach` removes the
  // plan before the next test.
  game.faults.plan(route, { drop: true });
  await expect(post(route, signedIn)).rejects.toThrow("fetch failed");
});

function connect() {
  const socket = new WebSocket(address.replace("http", "ws") + "/ws");
  // Takes one message, the next to arrive. Call it before whatever causes that message, because
  // one that comes while nobody listens is lost.
  const next = () =>
    new Promise<connector.RspBody>((resolve) =>
      socket.once("message", (frame: Buffer) => resolve(decode("connector.RspBody", frame))),
    );
  const ask = async (cmd: string, action: string, body: Uint8Array, more: Partly<connector.ReqBody> = {}) => {
    // Listening starts before the frame is sent. Whatever arrives first counts as the answer, so a
    // push in between would be mistaken for it.
    const answer = next();
    socket.send(encode("connector.ReqBody", { seq: 1, cmd, action, body, ...more }));
    return answer;
  };
  // Both promises are made at once, so neither event can pass before a test awaits it.
  const opened = new Promise((resolve) => socket.once("open", resolve));
  const closed = new Promise((resolve) => socket.once("close", resolve));
  return { socket, next, ask, opened, closed };
}

test("a connection binds by token, gets its player's pushes and survives nonsense", async () => {
  const { socket, next, ask, opened, closed } = connect();
  await opened;
  const bind = (secret: string) =>
    ask("conn", "connector.BindUserRsp", encode("connector.BindUserReq", { secret }));

  // This has to run before a successful bind, as it shows that an unbound connection is refused.
  // The failed bind after it must leave the socket usable for the right token.
  expect((await ask("match", "kmatch.SyncTeamRsp", new Uint8Array())).code).toBe(401);
  expect((await bind("nobody")).code).toBe(401);
  const bound = await bind(tokenFor(UID));
  expect([bound.code, bound.seq, bound.dataType]).toEqual([200, 1, "rsp"]);
  expect(decode("connector.BindUserRsp", bound.body).serverTimeMs).toBeGreaterThan(0);

  // No message, and one whose `seq` is larger than a number can tell.
  for (const frame of ["ffffff", "18ffffffffffffffff7f"]) {
    const answer = next();
    socket.send(Buffer.from(frame, "hex"));
    // The refusal arrives as an ordinary message, and the requests that follow use the same
    // socket, so nonsense must not close it.
    expect((await answer).code).toBe(400);
  }
  expect((await ask("conn", "connector.NothingRsp", new Uint8Array())).code).toBe(404);
  expect((await ask("conn", "connector.HeartbeatRsp", new Uint8Array())).code).toBe(200);

  const pushed = next();
  game.world.push(UID, "connector.PushCommCmd", { cmdType: 6, pushData: "/files/icon/rose.png" });
  expect(await pushed).toMatchObject({ dataType: "push", action: "connector.PushCommCmd" });
  // Awaiting `pushed` again gives the same frame. The path went in without a host and must reach
  // the client as a full address.
  expect(decode("connector.PushCommCmd", (await pushed).body).pushData).toBe(
    `${address}/files/icon/rose.png`,
  );
  // The server ends the connection here; without that, `closed` would never resolve and the test
  // would time out.
  game.sockets.cut(UID);
  await closed;
});
