import { tryThrice } from "client/Scripts/Loading/askThrice";
import { Api } from "client/Scripts/Service/Api";
import type { ApiError, Look } from "client/Scripts/Service/ApiError";
import { TeamHandle, TeamRoleType } from "client/Scripts/Service/Constant";
import type { ClanInfo, ClanMember } from "client/Scripts/Service/routes/clan";
import { Account } from "client/Scripts/Store/Account";
import { withRecords } from "client/Scripts/Store/withRecords";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import type { Source } from "client/Scripts/Utils/Pages";
import { withSpinner } from "client/Scripts/Utils/util/spinner";

export type Member = ClanMember & Partial<UserInfo>;

/** True for the role `least` and for those above it. */
export function holdsRole(role: number | undefined, least: TeamRoleType): boolean {
  return !!role && role >= TeamRoleType.Captain && role <= least;
}

export function membersOf(tid: number): Source<Member> {
  return async (offset) => withRecords(await Api.getTeamMembersInfo(tid, offset));
}

/**
 * For a request that changes the player's place in a clan: shows a refusal, or renews what the account knows of it.
 * `isDone` tells whether it was carried out where its answer was lost.
 */
export async function changeClan(
  request: Promise<readonly [ApiError | null, unknown]>,
  isDone: Look,
): Promise<boolean> {
  if (!(await carriedOut(request, { isDone }))) return false;
  const renewed = tryThrice(
    () => Account.updateUserTeamInfo(),
    ([error]) => !error,
  );
  await withSpinner(renewed, 0);
  return true;
}

export const join = (tid: number) =>
  changeClan(Api.joinOrExitTeam(tid, TeamHandle.Join), () => Account.getTeamId() === tid);

const isOut = () => !Account.hasJoinedTeam();

/** Asks for confirmation, as `dismiss` does. True when the player has left the clan. */
export async function exit({ team_id, name }: ClanInfo): Promise<boolean> {
  const desc = `确定要退出【${name}】战队吗？退出将清空所有战力且24小时内不能加入新战队。`;
  if (!(await uiManager.confirm({ title: "退出战队", desc }))) return false;
  if (!(await changeClan(Api.joinOrExitTeam(team_id, TeamHandle.Exit), isOut))) return false;
  Account.setTeamId(0);
  uiManager.toast("已退出");
  return true;
}

export async function dismiss({ name }: ClanInfo): Promise<boolean> {
  const desc = `确定要解散【${name}】战队吗？解散将清空所有资料并踢出所有成员，且不可恢复。`;
  if (!(await uiManager.confirm({ title: "解散战队", desc }))) return false;
  if (!(await changeClan(Api.dismissTeam(), isOut))) return false;
  uiManager.toast("解散成功");
  return true;
}
