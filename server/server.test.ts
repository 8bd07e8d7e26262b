import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";
import { GameServer } from "./index";
import { WebSocket } from "ws";
import { decode, encode, type Partly, type connector } from "client/Scripts/Service/protobuf";
import { signature, tokenFor } from "./sign";

const UID = 10_000_001;
const game = new GameServer();
let address = "";

beforeAll(async () => {
  address = await game.listen();
});
beforeEach(() => game.faults.clear());
afterAll(() => game.close());

async function post(path: string, fields: Record<string, string> = {}, headers: Record<string, string> = {}) {
  const body = new URLSearchParams({
    ...fields,
    sign: fields.sign ?? signature(path, Object.entries(fields)),
  });
  const response = await fetch(address + path, { method: "POST", body, headers });
  return (await response.json()) as { code: number; msg?: string; data?: any };
}

const signedIn = { uid: String(UID), sid_new: tokenFor(UID) };

test("a preview player signs in and reads their own record, config and backpack", async () => {
  const { data } = await post("/user_api/test_generate_sid", { uid: String(UID) });
  const session = { uid: String(UID), sid_new: data.sid };
  const { user_info } = (await post("/user/get_user_info", session)).data;
  expect(user_info.uid).toBe(UID);
  expect((await fetch(user_info.avatar)).headers.get("content-type")).toBe("image/png");
  const gifts = (await post("/config_api/get_gift_config", { ...session, md5_version: "null" })).data;
  expect(Object.keys(gifts.gift).length).toBeGreaterThan(0);
  const again = (await post("/config_api/get_gift_config", { ...session, md5_version: gifts.md5_version }))
    .data;
  expect(again).toEqual({ md5_version: gifts.md5_version });
});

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
  expect((await post("/prop/get_currency", signedIn)).code).toBe(200);
});

test("other players do not see what is private", async () => {
  const [other] = (await post("/user/multi_get_user_info", { ...signedIn, uid_list: "10000002" })).data;
  expect(other).toMatchObject({ uid: 10_000_002, nickname: expect.any(String) });
  expect(other).not.toHaveProperty("privacy_info");
  expect(other).not.toHaveProperty("coin");
});

test("a player's file is taken with the server's credentials only and served under its key", async () => {
  const credentials = async (uid: number) =>
    (await post("/config_api/get_wx_oss_token", { sid_new: tokenFor(uid) })).data;
  const data = await credentials(UID);
  const upload = (signature: string, { policy } = data) => {
    const form = new FormData();
    form.set("key", "photo/一.png");
    form.set("policy", policy);
    form.set("x-oss-signature", signature);
    form.set("file", new Blob(["picture"]));
    return fetch(`${address}/upload`, { method: "POST", body: form });
  };
  expect((await upload("forged")).status).toBe(403);
  expect((await upload(data.signature)).status).toBe(200);
  const another = await credentials(UID + 1);
  expect((await upload(another.signature, another)).status, "in place of somebody else's").toBe(403);
  const file = await fetch(`${address}/upload/photo/一.png`);
  expect((await fetch(`${address}/files/%ff`)).status).toBe(404);
  expect([file.headers.get("content-type"), await file.text()]).toEqual(["image/png", "picture"]);
});

test("planned faults strike as often as asked", async () => {
  const route = "/prop/get_currency";
  game.faults.plan(route, { refuse: { code: 500, msg: "忙" }, times: 1 });
  expect(await post(route, signedIn)).toEqual({ code: 500, msg: "忙" });
  expect((await post(route, signedIn)).code).toBe(200);
  game.faults.plan(route, { drop: true });
  await expect(post(route, signedIn)).rejects.toThrow("fetch failed");
});

function connect() {
  const socket = new WebSocket(address.replace("http", "ws") + "/ws");
  const next = () =>
    new Promise<connector.RspBody>((resolve) =>
      socket.once("message", (frame: Buffer) => resolve(decode("connector.RspBody", frame))),
    );
  const ask = async (cmd: string, action: string, body: Uint8Array, more: Partly<connector.ReqBody> = {}) => {
    const answer = next();
    socket.send(encode("connector.ReqBody", { seq: 1, cmd, action, body, ...more }));
    return answer;
  };
  const opened = new Promise((resolve) => socket.once("open", resolve));
  const closed = new Promise((resolve) => socket.once("close", resolve));
  return { socket, next, ask, opened, closed };
}

test("a connection binds by token, gets its player's pushes and survives nonsense", async () => {
  const { socket, next, ask, opened, closed } = connect();
  await opened;
  const bind = (secret: string) =>
    ask("conn", "connector.BindUserRsp", encode("connector.BindUserReq", { secret }));

  expect((await ask("match", "kmatch.SyncTeamRsp", new Uint8Array())).code).toBe(401);
  expect((await bind("nobody")).code).toBe(401);
  const bound = await bind(tokenFor(UID));
  expect([bound.code, bound.seq, bound.dataType]).toEqual([200, 1, "rsp"]);
  expect(decode("connector.BindUserRsp", bound.body).serverTimeMs).toBeGreaterThan(0);

  // No message, and one whose `seq` is larger than a number can tell.
  for (const frame of ["ffffff", "18ffffffffffffffff7f"]) {
    const answer = next();
    socket.send(Buffer.from(frame, "hex"));
    expect((await answer).code).toBe(400);
  }
  expect((await ask("conn", "connector.NothingRsp", new Uint8Array())).code).toBe(404);
  expect((await ask("conn", "connector.HeartbeatRsp", new Uint8Array())).code).toBe(200);

  const pushed = next();
  game.world.push(UID, "connector.PushCommCmd", { cmdType: 6, pushData: "{}" });
  expect(await pushed).toMatchObject({ dataType: "push", action: "connector.PushCommCmd" });
  game.sockets.cut(UID);
  await closed;
});
