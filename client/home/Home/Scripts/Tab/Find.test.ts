import { beforeEach, expect, test, vi } from "vitest";
import { storage } from "engine";
import "engine/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Api } from "client/Scripts/Service/Api";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import FindPage from "../../Prefab/Find/FindPage";
import { Find } from "./Find";

const opened = vi.fn();
provide("uiManager", {
  toast: opened,
  open: opened,
  deleteRecordIfExist() {},
} as unknown as Services["uiManager"]);
provide("platform", { isWeChat: false } as unknown as Services["platform"]);
const news = vi.spyOn(Api, "getUserRedDot");

let page: Find;

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 4, 5, 14) });
  storage.clear();
  opened.mockClear();
  page = FindPage.create().get(Find)!;
});

test.each([
  ["until midnight", new Date(2026, 4, 6), "每天只能翻3次，请明天再来吧"],
  ["for a while", new Date(2026, 4, 5, 15, 30), "01:30:00后可以再次领取"],
])("the cards rest %s", (_, end, tip) => {
  page.checkFlipCardStatus({ card_status: { in_point: true, time_point: end.getTime() / 1000 } });
  page.onClickFlipCard();
  expect([page.filpCardRedDot.active, opened.mock.calls]).toEqual([false, [[tip]]]);
});

test("the bounty tasks call once a day, and as long as a reward waits", () => {
  const calls = (bounty_task_status: boolean) => {
    page.updateMoneyTaskRedDotActive({ bounty_task_status });
    return page.moneyTaskRedDot.active;
  };
  expect(calls(false)).toBe(true);
  page.onShowMoneyReward();
  expect(page.moneyTaskRedDot.active).toBe(false);
  expect([calls(false), calls(true)]).toEqual([false, true]);
  vi.setSystemTime(new Date(2026, 4, 6, 0, 1));
  expect(calls(false)).toBe(true);
});

test("the invitation is marked as new until it was seen; without an answer its dot stays as it is", async () => {
  vi.spyOn(ConfigStore, "isNewInviteActOpen").mockReturnValue(true);
  page.inviteRedDot.active = false;
  news.mockResolvedValueOnce([new Error(), null] as never);
  await page.updateInviteRedDotActive();
  expect([page.inviteNewFlag.active, page.inviteRedDot.active]).toEqual([true, false]);
  StorageUtil.setItem(StorageType.InviteNewFlagShowed, true);
  news.mockResolvedValue([null, { invite_red_dot: 0 }] as never);
  await page.updateInviteRedDotActive();
  expect([page.inviteNewFlag.active, page.inviteRedDot.active]).toEqual([false, true]);
  page.onClickInviteFriend();
  await vi.runAllTimersAsync();
  expect(page.inviteRedDot.active, "shared today").toBe(false);
});
