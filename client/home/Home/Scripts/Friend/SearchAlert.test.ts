import { expect, test, vi } from "vitest";
import "engine/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { Api } from "client/Scripts/Service/Api";
import { SearchAlertType } from "client/Scripts/Service/Constant";
import SearchAlertPrefab from "../../Prefab/FriendList/SearchAlert";
import { SearchAlert } from "./SearchAlert";

const { Player, Team } = SearchAlertType;
const said = vi.fn();
provide("uiManager", {
  toast: said,
  open: (_: string, { tid }: { tid: number }) => said(`clan ${tid}`),
} as unknown as Services["uiManager"]);
provide("uiUtil", { showUserInfo: (uid: number) => said(`player ${uid}`) } as unknown as Services["uiUtil"]);
vi.spyOn(Api, "getTeamInfo").mockImplementation(
  async (tid) => (tid === 404 ? [{ getMessage: () => "战队不存在" }, null] : [null, {}]) as never,
);

test.each([
  [Player, "0", "请输入正确的玩家id"],
  [Player, "-3", "请输入正确的玩家id"],
  [Player, "1.5", "请输入正确的玩家id"],
  [Player, "猫", "请输入正确的玩家id"],
  [Player, " 1024 ", "player 1024"],
  [Team, " ", "战队ID不能为空"],
  [Team, "abc", "战队ID只能是数字"],
  [Team, "404", "战队不存在"],
  [Team, "77", "clan 77"],
])("search %i for %j: %s", async (type, text, outcome) => {
  const alert = SearchAlertPrefab.create().get(SearchAlert)!;
  alert.init({ type });
  alert.input.text = text;
  said.mockClear();
  await alert.onBtnClick();
  expect(said.mock.calls).toEqual([[outcome]]);
});
