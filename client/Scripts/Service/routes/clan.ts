import type { TeamRecord } from "client/Scripts/Store/account/Progress";
import { request } from "../http";
import type { Invitee } from "./friend";

export interface ClanInfo {
  /** How many wait to be let in. */
  apply_num: number;
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/team/get_team_status": { answer: { team_info?: TeamRecord | null } };
    "/team/get_team_member_status": { answer: { status_infos?: Invitee[] } };
    "/clan_api/get_clan_info": { fields: { clan_id: number }; answer: ClanInfo };
  }
}

export const clanRoutes = {
  getTeamStatus: () => request("/team/get_team_status"),
  createTeam: (name: string, icon: string, applyType: number) =>
    request("/team/create", { name, icon, apply_type: applyType }),
  modifiedTeamInfo: (name: string, icon: string, applyType: number) =>
    request("/team/change", { name, icon, apply_type: applyType }),
  updateTeamNotice: (notice: string) => request("/team/update_notice", { notice }),
  getTeamMembersInfo: (tid: number, offset = 0, limit = 20) =>
    request("/team/get_members_info", { tid, offset, limit }),
  joinOrExitTeam: (tid: number, type: number) => request("/team/join", { tid, type }),
  getTeamApplyList: (offset: number, limit = 20) => request("/team/get_apply_list", { offset, limit }),
  manageTeam: (targetUid: number, type: number, role = 0) =>
    request("/team/manage", { target_uid: targetUid, type, role }),
  dismissTeam: () => request("/team/dismiss"),
  getPowerTaskInfo: () => request("/team/get_power_task"),
  getTeamRankList: (dataType: number) => request("/team/rank_list", { data_type: dataType }),
  getTeamMemberStatus: () => request("/team/get_team_member_status"),
  getTeamInfo: (clanId: number) => request("/clan_api/get_clan_info", { clan_id: clanId }),
  getRecommendList: (offset = 0, limit = 10) => request("/clan_api/get_recommend_list", { offset, limit }),
  updateClanContactWx: (contactWx: string) =>
    request("/clan_api/update_contact_wx", { contact_wx: contactWx }),
  getClanMemberRole: (clanId: number) => request("/clan_api/get_member_role", { clan_id: clanId }),
  getTeamPowerTaskInfo: () => request("/team/get_power_task"),
};
