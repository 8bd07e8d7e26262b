import { beforeEach, expect, test, vi } from "vitest";
import { installBundles, Node, stage } from "engine";
import { advance } from "engine/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { Api } from "client/Scripts/Service/Api";
import type { ApiError } from "client/Scripts/Service/ApiError";
import { CoinMultipleType, PRIZE_TYPE } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import RewardPrefab from "../../Prefab/Reward/RewardAlert";
import { RewardAlert, type RewardParams } from "./RewardAlert";

const manifest = (name: string) => async () => ({ name, sheets: [], frames: {}, sounds: {}, files: {} });
installBundles({
  Common: { manifest: manifest("Common"), prefabs: {} },
  Home: { manifest: manifest("Home"), prefabs: {} },
});

const did: string[] = [];
let alert: RewardAlert;
provide("uiManager", {
  open: async (name: string) => void did.push(`open ${name}`),
  toast: (text: string) => void did.push(text),
  close: async () => alert.node.destroy(),
  findRecord: () => undefined,
} as unknown as Services["uiManager"]);
provide("platform", { isAdPlatform: false } as Services["platform"]);
provide("uiUtil", {
  pushCurrency() {},
  delCurrency() {},
  isLastCurrency: () => false,
} as unknown as Services["uiUtil"]);

const balances = vi
  .spyOn(Api, "getCurrency")
  .mockResolvedValue([null, { coin: 900, diamond: 5, team_coin: 0 }]);
const multiply = vi.spyOn(Api, "receiveCoinInMultiple").mockResolvedValue([null, {}]);

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  did.length = 0;
  stage.run(new Node("Canvas"));
  Account.setUserInfo({ coin: 100, diamond: 19, team_coin: 0 } as UserInfo);
});

async function show(params?: RewardParams): Promise<RewardAlert> {
  const node = RewardPrefab.create();
  alert = node.get(RewardAlert)!;
  alert.setContext({ route: { name: "RewardAlert" } });
  stage.scene!.append(node);
  alert.init(params);
  await advance(20);
  return alert;
}

test("ten times the coins cost diamonds; without them, or refused, the popup stays for another choice", async () => {
  const { label } = await show({ count: 50, multipleType: CoinMultipleType.CHECK_IN });
  await alert.onClickReceive(null, "1");
  expect([did, multiply.mock.calls]).toEqual([["钻石不足", "open Store"], []]);

  Account.setDiamond(20);
  multiply.mockResolvedValueOnce([{ getMessage: () => "稍后再试" } as ApiError, null]);
  await alert.onClickReceive(null, "1");
  expect([did.at(-1), alert.valid, label.text]).toEqual(["稍后再试", true, "50金币"]);

  await Promise.all([alert.onClickReceive(null, "1"), alert.onClickReceive(null, "0")]);
  await advance(20);
  expect([multiply.mock.calls.length, balances.mock.calls.length]).toEqual([2, 1]);
  expect([label.text, alert.valid, Account.getCoin()]).toEqual(["500金币", false, 900]);
});

test("the popup's own counters stay until the gain has flown into them", async () => {
  const onClose = vi.fn();
  await show({ type: PRIZE_TYPE.DIAMOND, count: 3, isShowCurrency: true, onClose });
  await alert.onClickReceive(null, "0");
  await advance(1100);
  expect([alert.dialog.active, alert.currency.active, onClose.mock.calls.length]).toEqual([false, true, 0]);
  await advance(200);
  expect([alert.valid, onClose.mock.calls.length]).toEqual([false, 1]);
});

test.each([
  [undefined, "0金币", true],
  [{ type: PRIZE_TYPE.KEY, count: 2 }, "钥匙 x2", false],
])("%o reads %s", async (params, text, isMoney) => {
  await show(params);
  expect([alert.label.text, alert.ornament.active]).toEqual([text, isMoney]);
  await alert.onClickReceive(null, "0");
  expect(balances.mock.calls.length).toBe(isMoney ? 1 : 0);
});
