import "engine/testing";
import { expect, test, vi } from "vitest";
import { resendExits, sendExit } from "./exits";
import { SocketError } from "./SocketError";

test("only an exit without an answer is sent again; a fault of the program does not repeat for ever", async () => {
  const lost = new SocketError({ code: 500, desc: "连接中断" });
  const refused = new SocketError({ code: 500, desc: "不在队伍中", action: "kmatch.ExitTeamRsp" });
  const exits = [lost, refused, new TypeError("fault")].map((error) => vi.fn().mockRejectedValueOnce(error));
  await Promise.allSettled(exits.map(sendExit));
  expect(await resendExits()).toBe(true);
  expect(exits.map(({ mock }) => mock.calls.length)).toEqual([2, 1, 1]);
});
