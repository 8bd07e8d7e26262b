import { beforeEach, expect, test, vi } from "vitest";
import { Node, stage, type Component, type Prefab } from "engine";
import { advance } from "engine/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { MatchType } from "client/Scripts/Service/Constant";
import type { kmatch } from "client/Scripts/Service/protobuf";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { UIView } from "client/Scripts/UI2/UIView2";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import ChangeSeatPrefab from "../Prefab/ChangeSeat/ChangeSeatAlert";
import InvitePrefab from "../Prefab/InviteJoin/InviteJoinAlert";
import type { ChangeSeatAlert } from "./ChangeSeatAlert";
import type { InviteJoinAlert } from "./InviteJoinAlert";

const acceptInvite = vi.spyOn(zozSocket, "acceptInvite");
const acceptSwitch = vi.spyOn(zozSocket, "acceptSwitch");
vi.spyOn(UserCache, "getUserInfos").mockResolvedValue(new Map());
// Pictures are not loaded here.
vi.spyOn(console, "error").mockReturnValue();

const uiManager = { open: vi.fn(), close: vi.fn(), toast: vi.fn() };
provide("uiManager", uiManager as unknown as Services["uiManager"]);

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  stage.run(new Node("Canvas"));
});

/** As the view manager does it; closing takes the dialog away. */
function open<View extends Component>(prefab: Prefab, params: unknown): View {
  const node = prefab.create();
  const view = node.get(UIView)!;
  view.setContext({ route: { name: "dialog" } });
  uiManager.close.mockImplementation((name) => name === "dialog" && node.destroy());
  stage.scene!.append(node);
  view.init(params);
  return view as unknown as View;
}

const team = (matchType: MatchType, betLevel = 0) =>
  ({ tid: 10_007, matchType, betLevel }) as kmatch.TeamInfo;
const invite = (data: kmatch.TeamInfo) => open<InviteJoinAlert>(InvitePrefab, { inviterUidId: 5, data });

test.each([
  [team(MatchType.SingleRoom), "邀请你加入房间", "个人模式 10007房(不结算金币)"],
  [team(MatchType.Team, 2), "邀请你加入队伍", "组队赛初级场"],
  [team(MatchType.Team3v3Challenge), "邀请你加入队伍", "三人挑战赛"],
])("an invitation says where to, whoever sent it", (data, title, tip) => {
  const { titleLabel, tipLabel, rejectLabel } = invite(data);
  expect([titleLabel.text, tipLabel.text, rejectLabel.text]).toEqual([title, tip, "拒绝（10s）"]);
});

test("an invitation without an answer is refused once; where that fails it can still be answered", async () => {
  acceptInvite.mockRejectedValue({ code: 500, desc: "连接中断" });
  const alert = invite(team(MatchType.Team, 2));
  await advance(15_000);
  expect(acceptInvite.mock.calls).toEqual([[{ tid: 10_007, fromUid: 5, isAccept: false }]]);
  expect([alert.valid, alert.rejectLabel.text]).toEqual([true, "拒绝（0s）"]);
  expect(uiManager.toast).toHaveBeenCalledWith("连接中断");

  const teamInfo = { tid: 10_007, matchType: MatchType.Team } as kmatch.TeamInfo;
  acceptInvite.mockResolvedValue({ body: { teamInfo } } as never);
  await alert.onReceive();
  expect([alert.valid, TeamStore.teamInfo.tid]).toEqual([false, 10_007]);
  expect(uiManager.close.mock.calls.flat()).toEqual(expect.arrayContaining(["Match", "Room"]));
  expect(uiManager.open).toHaveBeenCalledWith("Match");
});

test("a wish to change seats ends after five seconds, and an accepted one is not refused later", async () => {
  acceptSwitch.mockResolvedValue({} as never);
  const request = { tid: 10_007, fromUid: 5, nickname: "糖果" };
  const first = open<ChangeSeatAlert>(ChangeSeatPrefab, request);
  expect([first.tipLabel.text, first.rejectLabel.text]).toEqual(["糖果 申请与你调换座位", "拒绝 5s"]);
  await advance(6000);
  const second = open<ChangeSeatAlert>(ChangeSeatPrefab, request);
  second.onAgreeClick();
  await advance(10_000);
  expect(acceptSwitch.mock.calls.map(([answer]) => answer.isAccept)).toEqual([false, true]);
  expect([first.valid, second.valid]).toEqual([false, false]);
});
