import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { Node, stage } from "engine";
import { signInAtServer } from "client/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Account } from "client/Scripts/Store/Account";
import CertificationAlert from "../Prefab/Certification/CertificationAlert";
import SaveAccountAlert from "../Prefab/SelectAccount/SaveAccountAlert";
import SelectAccountPrefab from "../Prefab/SelectAccount/SelectAccount";
import { Certification } from "./Certification";
import { SaveAccount, type AccountChoice } from "./SaveAccount";
import { SelectAccount } from "./SelectAccount";

const UID = 10_000_001;
const server = await signInAtServer(UID);
afterAll(() => server.close());

const toast = vi.fn();
const showConfirm = vi.fn(async () => true);
const showSaveAccountAlert = vi.fn();

beforeAll(() => {
  // The dialogs' pictures are not loaded here.
  vi.spyOn(console, "error").mockReturnValue();
  stage.run(new Node("Canvas"));
  const uiUtil = { showConfirm, showSaveAccountAlert, showLoading() {}, hideLoading() {} };
  provide("uiManager", { toast } as Partial<Services["uiManager"]> as Services["uiManager"]);
  provide("uiUtil", uiUtil as Partial<Services["uiUtil"]> as Services["uiUtil"]);
});

function shown<T>(prefab: { create(): Node }, type: new () => T): T {
  const node = prefab.create();
  stage.scene!.append(node);
  stage.frame(0);
  return node.components.find((one) => one instanceof type) as T;
}

test("name and number show only while they are typed, and go to the server as they are", async () => {
  server.world.players.get(UID).privacy_info.is_verified = false;
  const dialog = shown(CertificationAlert, Certification);
  dialog.init("充值");
  const { nameEditBox: name, idCardNumberEditBox: id } = dialog;
  name.enter(" 王𠮷祥 ");
  id.enter("11010119900307123x");
  expect(name.text).toBe("王**");
  name.focus();
  expect([name.text, id.text]).toEqual([" 王𠮷祥 ", "110***********123x"]);
  await dialog.onSubmitIdentity();
  await dialog.getDonePromise();
  expect(showConfirm).toHaveBeenCalledWith(
    expect.objectContaining({ desc: "姓名：王**\n身份证号：110***********123x" }),
  );
  expect([Account.isVerified(), Account.getVerifyName()]).toEqual([true, "王𠮷祥"]);
});

test.each([
  ["", "110101199003071234", "请填写姓名"],
  ["王", " ", "请填写身份证"],
  ["王", "110101199013071234", "请填写正确的身份证号"],
  ["王", "110101199003321234", "请填写正确的身份证号"],
  ["王", "11010119900307123a", "请填写正确的身份证号"],
  ["王", "1101019003071234", "请填写正确的身份证号"],
])("%j with %j is not sent: %s", async (name, id, complaint) => {
  showConfirm.mockClear();
  const dialog = shown(CertificationAlert, Certification);
  dialog.init("");
  dialog.nameEditBox.enter(name);
  dialog.idCardNumberEditBox.enter(id);
  await dialog.onSubmitIdentity();
  expect(toast).toHaveBeenLastCalledWith(complaint);
  expect(showConfirm).not.toHaveBeenCalled();
  dialog.closeAlert();
  await expect(dialog.getDonePromise()).rejects.toBeUndefined();
});

test("without the accounts' records, too, the last question names the one that is kept", async () => {
  server.faults.plan("/user/multi_get_user_info", { refuse: { code: 500, msg: "忙" }, times: 1 });
  const dialog = shown(SelectAccountPrefab, SelectAccount);
  await dialog.init([
    { uid: 8, from: 1 },
    { uid: 9, from: 2 },
  ]);
  dialog.onSelect(null, "1");
  dialog.onConfirm();
  expect(showSaveAccountAlert.mock.lastCall![0]).toMatchObject({ type: 1, data: { uid: 8 } });
});

test("of two accounts each shows its own record, and the kept one is signed in from then on", async () => {
  const users = [8, 9].map((uid) => server.world.players.get(uid));
  const players = vi
    .spyOn(server.world.players, "get")
    .mockImplementation((uid) => users.find((user) => user.uid !== uid)!);
  const dialog = shown(SelectAccountPrefab, SelectAccount);
  await dialog.init([
    { uid: 8, from: 1 },
    { uid: 9, from: 2 },
  ]);
  players.mockRestore();
  expect([dialog.miniGame.nickName.text, dialog.app.nickName.text]).toEqual(["小鱼...", "北极..."]);

  dialog.onConfirm();
  expect(toast).toHaveBeenLastCalledWith("至少选择一个账号");
  dialog.onSelect(null, "1");
  dialog.onSelect(null, "2");
  dialog.onSelect(null, "1");
  dialog.onConfirm();
  const choice = showSaveAccountAlert.mock.lastCall![0] as AccountChoice;
  expect(choice).toMatchObject({ type: 2, data: { uid: 9, nickname: users[1]!.nickname } });

  const last = shown(SaveAccountAlert, SaveAccount);
  last.init(choice);
  StorageUtil.removeItem(StorageType.AuthInfo);
  await last.onConfirm();
  expect(await dialog.getDonePromise()).toBe(true);
  expect(StorageUtil.getItem(StorageType.AuthInfo)).toMatchObject({ uid: UID, sid: Account.getSid() });
});
