/*
 * Runs three exits that fail in different ways through sending and resending, and counts how often
 * each one is called.
 */
import "engine/testing";
import { expect, test, vi } from "vitest";
import { resendExits, sendExit } from "./exits";
import { SocketError } from "./SocketError";

test("an exit that was lost or refused is sent again, one that the server refuses twice or a fault of the program is not", async () => {
  const lost = new SocketError({ code: 500, desc: "连接中断" });
  const refused = new SocketError({ code: 500, desc: "不在队伍中", action: "kmatch.ExitTeamRsp" });
  const exits = [lost, refused, new TypeError("fault")].map((error) => vi.fn().mockRejectedValue(error));
  await Promise.allSettled(exits.map(sendExit));
  expect([await resendExits(), await resendExits()]).toEqual([false, false]);
  // One first attempt each, then two resends: the lost exit stays open, the refused one goes at
  // its second refusal.
  expect(exits.map(({ mock }) => mock.calls.length)).toEqual([3, 2, 1]);
});
