/*
 * Checks when a `Need` asks the server, what it shows and when it speaks up, with a mocked server
 * and fake time. Each test gets a fresh `view` that is not yet in the scene; appending it brings
 * it into view and starts the requests. The tests then let time pass and count the calls of
 * `server`. The view's own need, `text`, asks along with those that a test adds, so the counts
 * often include it.
 */
import { advance } from "engine/testing";
import { Component, Node, stage } from "engine";
import { beforeEach, expect, test, vi } from "vitest";
import { ApiError } from "client/Scripts/Service/ApiError";
import { provide, type Services } from "client/FirstScene/scripts/services";
import type { Result } from "client/Scripts/Service/http";
import { firstOf, serverNow, setServerTime } from "client/Scripts/Service/serverTime";
import { askAgain, Need, type NeedOptions } from "./need";

const server = vi.fn<() => Promise<Result<string>>>();
const toast = vi.fn();
const spinner = { showLoading: vi.fn(), hideLoading: vi.fn() };
const refusal: Result<string> = [new ApiError(500, "忙"), null];

class Greeting extends Component {
  shown: string[] = [];
  readonly text = new Need(this, server, this.show, { tells: true });

  private show(text: string): void {
    this.shown.push(text);
  }
}

let view: Greeting;

beforeEach(() => {
  vi.useFakeTimers({ now: new Date("2026-03-04T15:00:10") });
  // Pauses have their average length.
  vi.spyOn(Math, "random").mockReturnValue(0.5);
  // The reset also removes answers that a test had queued or set, so each test starts with a
  // server that says "hello".
  server.mockReset().mockResolvedValue([null, "hello"]);
  toast.mockReset();
  spinner.showLoading.mockReset();
  provide("uiUtil", spinner as Partial<Services["uiUtil"]> as Services["uiUtil"]);
  provide("uiManager", { toast } as Partial<Services["uiManager"]> as Services["uiManager"]);
  stage.run(new Node("scene"));
  view = new Node().add(Greeting);
});

test("a refused answer is told once and asked for after growing pauses, while the view is seen", async () => {
  server.mockResolvedValue(refusal);
  stage.scene!.append(view.node);
  await advance(10_000);
  // The pauses double from 3 s, so the requests go out at about 0, 3 and 9 s; the next would
  // follow at 21 s.
  expect(server).toHaveBeenCalledTimes(3);
  view.node.active = false;
  await advance(60_000);
  expect(server).toHaveBeenCalledTimes(3);
  expect(toast).toHaveBeenCalledTimes(1);
  server.mockResolvedValue([null, "hello"]);
  view.node.active = true;
  await advance(10_000);
  // Coming back into view asks at once, without waiting for the rest of the pause.
  expect(server).toHaveBeenCalledTimes(4);
  expect(view.shown).toEqual(["hello"]);
});

test("on a slow line the spinner turns until there is something to show, and not again", async () => {
  const slowly = async (): Promise<Result<string>> => {
    await new Promise((resolve) => void setTimeout(resolve, 2000));
    return [null, "hello"];
  };
  server.mockImplementation(slowly);
  stage.scene!.append(view.node);
  await advance(1000);
  // `tells` alone is enough to turn the spinner, as `spins` takes its value by default.
  expect([view.shown, spinner.showLoading.mock.calls.length]).toEqual([[], 1]);
  await advance(60_000);
  expect([view.shown, spinner.showLoading.mock.calls.length]).toEqual([["hello"], 1]);
  expect(spinner.hideLoading).toHaveBeenCalled();
});

test("what runs out is asked for again at once, by the server's clock", async () => {
  setServerTime(Date.now() + 3_600_000);
  const end = serverNow() + 5000;
  const offer = new Need(view, server, () => {}, { once: true, changesAt: () => firstOf([end / 1000]) });
  view.text.drop();
  stage.scene!.append(view.node);
  server.mockClear();
  await advance(4000);
  const before = server.mock.calls.length;
  await advance(4000);
  // The offer ends at 5 s and is asked for a second later, at about 6 s. The view's own need is
  // not due again for 150 s, so it adds nothing to the difference.
  expect([server.mock.calls.length - before, offer.answer]).toEqual([1, "hello"]);
});

test.each([
  ["at 20:00", "2026-03-04T19:59:50", 10],
  ["at midnight", "2026-03-04T23:59:50", 60],
])("what changes for all players %s is asked for over some seconds", async (_, now, seconds) => {
  vi.useFakeTimers({ now: new Date(now) });
  setServerTime(Date.now());
  // The highest value gives the longest spread. A change 10 s away is then asked for after 10 + 1
  // + 10 = 21 s at 20:00, and after 10 + 1 + 60 = 71 s at midnight. The checks below fall one
  // second before and after that.
  vi.mocked(Math.random).mockReturnValue(1);
  const change = Date.now() / 1000 + 10;
  const ask = vi.fn(async (): Promise<Result<string>> => [null, "open"]);
  const contests = new Need(view, ask, () => {}, { once: true, changesAt: () => firstOf([change]) });
  stage.scene!.append(view.node);
  await advance(10_000 + seconds * 1000);
  expect(ask).toHaveBeenCalledTimes(1);
  await advance(2000);
  expect([ask.mock.calls.length, contests.answer]).toEqual([2, "open"]);
});

test("what others change shows within minutes, and what the player waits for within seconds", async () => {
  const awaited = new Need(view, server, () => undefined, { awaited: true });
  stage.scene!.append(view.node);
  await advance(1000);
  server.mockResolvedValue([null, "goodbye"]);
  await advance(20_000);
  // The awaited need asks again after about 20 s, the ordinary one only after about 150 s.
  expect([awaited.answer, view.text.answer]).toEqual(["goodbye", "hello"]);
  await advance(130_000);
  expect(view.shown).toEqual(["hello", "goodbye"]);
});

test("what came before the view opened is not asked for again at once; a later return asks", async () => {
  await view.text.ask();
  stage.scene!.append(view.node);
  await advance(1000);
  // The request made before the view opened has cleared `isDue`, so appending the view sends no
  // other.
  expect([server.mock.calls.length, view.shown]).toEqual([1, ["hello"]]);
  view.node.active = false;
  view.node.active = true;
  // As `onTop` does, which follows at once.
  view.text.ask();
  await advance(1000);
  expect(server).toHaveBeenCalledTimes(2);
  askAgain();
  await advance(1000);
  expect(server).toHaveBeenCalledTimes(3);
});

test("where there is nothing to ask for yet, it looks again", async () => {
  let hasBegun = false;
  const event = new Need(
    view,
    () => (hasBegun ? server() : null),
    () => undefined,
  );
  stage.scene!.append(view.node);
  await advance(1000);
  hasBegun = true;
  // A need without a request looks again after about 150 s, which falls within this time.
  await advance(150_000);
  expect(event.answer).toBe("hello");
});

test("a refresh that fails keeps what is shown and says nothing", async () => {
  stage.scene!.append(view.node);
  await advance(1000);
  server.mockResolvedValue(refusal);
  askAgain();
  await advance(1000);
  expect([view.shown, toast.mock.calls]).toEqual([["hello"], []]);
  view.node.destroy();
  // `refresh` had reset `until`, so the refusal would be followed by another request after about 3
  // s. Destroying the view prevents that, and the count stays at 2.
  await advance(60_000);
  expect(server).toHaveBeenCalledTimes(2);
});

test("what cannot change is asked for until it has come, and what is known only after the first look", async () => {
  const ask = (options: NeedOptions) => new Need(view, server, () => undefined, options);
  ask({ once: true });
  ask({ known: true });
  server.mockResolvedValueOnce(refusal);
  stage.scene!.append(view.node);
  await advance(5000);
  // The view's own need, and the one that was refused at first.
  expect(server).toHaveBeenCalledTimes(3);
  view.node.active = false;
  view.node.active = true;
  await advance(5000);
  // The return adds two requests: the view's own need, and the `known` one, which is now due. The
  // `once` need has an answer that holds until midnight and stays silent.
  expect(server).toHaveBeenCalledTimes(5);
});
