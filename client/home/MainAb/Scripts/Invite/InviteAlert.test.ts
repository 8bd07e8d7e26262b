import { beforeEach, expect, test, vi } from "vitest";
import { Node, stage } from "engine";
import { advance } from "engine/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { Api } from "client/Scripts/Service/Api";
import { ApiFriend } from "client/Scripts/Service/ApiFriend";
import { FriendState, MatchType } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import InvitePrefab from "../../Prefab/Invite/InviteAlert";
import { InviteAlert, type InviteParams } from "./InviteAlert";
import { InviteListItem } from "./InviteListItem";

// Pictures are not loaded here.
vi.spyOn(console, "error").mockReturnValue();
const toast = vi.fn();
provide("uiManager", { toast } as unknown as Services["uiManager"]);
provide("platform", { isPreview: true } as unknown as Services["platform"]);

const clan = vi.spyOn(Account, "getUserTeamInfo");
const people = (...uids: number[]) => uids.map((uid) => ({ uid, status: FriendState.Online }));
const answer = (data: object) => async () => [null, data] as never;
const friends = vi
  .spyOn(Api, "getFriendStatus_V2")
  .mockImplementation(answer({ friend_array: people(1, 2) }));
const members = vi
  .spyOn(Api, "getTeamMemberStatus")
  .mockImplementation(answer({ status_infos: people(3, 4, 5) }));
vi.spyOn(ApiFriend, "getClan3v3InviteUser").mockImplementation(answer({ user_array: people(6) }));

beforeEach(() => {
  vi.useFakeTimers();
  clan.mockReturnValue({} as never);
  stage.run(new Node("Canvas"));
});

async function open(params?: InviteParams): Promise<InviteAlert> {
  const alert = InvitePrefab.create().get(InviteAlert)!;
  stage.scene!.append(alert.node);
  alert.init(params);
  await advance(50);
  return alert;
}

test.each([
  ["anywhere", undefined, true, "Friend Team share", 2],
  ["without a clan", undefined, false, "Friend share", 2],
  ["for a match between clans", { visibleTabs: ["Team"], matchType: MatchType.Clan3v3 }, true, "Team", 1],
  [
    "for another contest",
    { visibleTabs: ["Friend"], matchType: MatchType.Team3v3Challenge },
    true,
    "Friend",
    2,
  ],
] as const)("who can be invited: %s", async (_, params, hasClan, shown, rows) => {
  if (!hasClan) clan.mockReturnValue(null);
  const alert = await open(params as InviteParams | undefined);
  const offers = [...alert.tabs.toggles.map(({ node }) => node), alert.shareButton];
  expect(offers.filter(({ active }) => active).map(({ name }) => name)).toEqual(shown.split(" "));
  expect(alert.list.numItems).toBe(rows);
});

test("an answer fills its own tab only, and without one a tab keeps what it had", async () => {
  const alert = await open();
  const choose = async (name: string) => {
    alert.tabs.toggles.find(({ node }) => node.name === name)!.check(true, true);
    await advance(50);
    return alert.list.numItems;
  };
  members.mockImplementationOnce(async () => [{}, null] as never);
  expect(await choose("Team"), "not the friends").toBe(0);
  friends.mockImplementationOnce(async () => [{}, null] as never);
  expect(await choose("Friend")).toBe(2);
  friends.mockImplementationOnce(async () => {
    await new Promise((resolve) => setTimeout(resolve, 200));
    return [null, { friend_array: [] }] as never;
  });
  await choose("Team");
  choose("Friend");
  expect(await choose("Team")).toBe(3);
  await advance(300);
  expect([alert.list.numItems, alert.emptyNode.active]).toEqual([3, false]);
  expect([await choose("Friend"), alert.emptyNode.active]).toEqual([2, false]);
});

test("a friend is invited once; a refusal leaves the way open", async () => {
  TeamStore.update({ tid: 10_007 });
  const invite = vi.spyOn(zozSocket, "inviteFriend");
  const alert = await open();
  const row = alert.list.node.first(InviteListItem)!;
  const state = () => [row.inviteLabel.text, row.inviteButton.interactable];

  invite.mockRejectedValueOnce({ desc: "对方正在游戏中" });
  await row.onInvite();
  expect(toast).toHaveBeenCalledWith("对方正在游戏中");
  expect(state()).toEqual(["邀请", true]);

  invite.mockResolvedValue({} as never);
  const asked = row.onInvite();
  expect(state(), "no second tap meanwhile").toEqual(["邀请", false]);
  await asked;
  expect(state()).toEqual(["已邀请", false]);
  expect(invite).toHaveBeenLastCalledWith(10_007, 1);

  row.onInvite();
  row.init({ data: { uid: 9, status: FriendState.Online } });
  await advance(50);
  expect(state(), "the row shows somebody else").toEqual(["邀请", true]);
});
