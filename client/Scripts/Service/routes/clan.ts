/*
 * Sends the clan requests: founding and changing a clan, joining and managing members, and reading
 * its details, lists and power tasks. The types describe the answers, the route table ties them to
 * their paths, and the methods wrap one call each, turning positional arguments into the
 * snake_case fields sent. Routes that act on the clan go through `command` and answer with a bare
 * object, while those that fetch data go through `request`. The object holds no state, so a caller
 * wanting fresh data after a change has to ask again.
 */
import type { TeamRecord } from "client/Scripts/Store/account/Progress";
import { command, request } from "../http";
import type { TeamApplyType, TeamRoleType } from "../Constant";
import type { Invitee, Person } from "./friend";

interface ClanLook {
  name: string;
  /** The numbers of ground and crest, as "3-7". */
  icon: string;
  notice: string;
  member_num: number;
  max_member: number;
  last_week_power: number;
}

export interface RecommendedClan extends ClanLook {
  /**
   * The clan's id is `tid` here but `team_id` in `ClanInfo`, and the level is a plain number here
   * but sits inside `level_info` there. The two records can't stand in for each other beyond the
   * `ClanLook` fields.
   */
  tid: number;
  level: number;
}

export interface ClanInfo extends ClanLook {
  team_id: number;
  level_info: { level: number; xp: number; next_level_xp: number };
  week_power: number;
  my_week_power: number;
  estimate_reward: number;
  contact_wx?: string;
  apply_type: TeamApplyType;
  /** How many wait to be let in. */
  apply_num: number;
  /** The viewer's `TeamRoleType`; something else for a stranger. */
  role?: number;
}

export interface ClanMember {
  uid: number;
  role: TeamRoleType;
  power: number;
  week_power: number;
}

interface PowerTasks {
  my_week_power: number;
  estimate_reward: number;
  /** The points from matches, then those from contests. */
  task_items?: { task_process: number }[];
}

/**
 * Creating and changing a clan both take the whole charter, so a change of name alone must still
 * send the current icon and apply type.
 */
type Charter = { name: string; icon: string; apply_type: number };
/**
 * With a limit of 20, successive pages start at offsets 0, 20 and 40.
 */
type Page = { offset: number; limit: number };

/**
 * The recommended, member and applicant lists may be null on success, and `team_info` may be null
 * or missing, so check the data as well as the error.
 */
declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/team/get_team_status": { answer: { team_info?: TeamRecord | null } };
    "/team/get_team_member_status": { answer: { status_infos?: Invitee[] } };
    "/clan_api/get_clan_info": { fields: { clan_id: number }; answer: ClanInfo };
    "/clan_api/get_recommend_list": { fields: Page; answer: RecommendedClan[] | null };
    "/clan_api/get_member_role": {
      fields: { clan_id: number };
      /**
       * Carries only uid and role; the power figures come with `/team/get_members_info`.
       */
      answer: { role_array?: Pick<ClanMember, "uid" | "role">[] };
    };
    "/clan_api/update_contact_wx": { fields: { contact_wx: string }; answer: object };
    "/team/create": { fields: Charter; answer: object };
    "/team/change": { fields: Charter; answer: object };
    "/team/update_notice": { fields: { notice: string }; answer: object };
    "/team/dismiss": { answer: object };
    "/team/join": { fields: { tid: number; type: number }; answer: object };
    "/team/manage": { fields: { target_uid: number; type: number; role: number }; answer: object };
    "/team/get_members_info": { fields: Page & { tid: number }; answer: ClanMember[] | null };
    "/team/get_apply_list": { fields: Page; answer: Person[] | null };
    "/team/get_power_task": { answer: PowerTasks };
  }
}

export const clanRoutes = {
  getTeamStatus: () => request("/team/get_team_status"),
  createTeam: (name: string, icon: string, applyType: number) =>
    command("/team/create", { name, icon, apply_type: applyType }),
  modifiedTeamInfo: (name: string, icon: string, applyType: number) =>
    command("/team/change", { name, icon, apply_type: applyType }),
  updateTeamNotice: (notice: string) => command("/team/update_notice", { notice }),
  getTeamMembersInfo: (tid: number, offset = 0, limit = 20) =>
    request("/team/get_members_info", { tid, offset, limit }),
  // Joining and leaving share this route, and `type` alone tells them apart.
  joinOrExitTeam: (tid: number, type: number) => command("/team/join", { tid, type }),
  getTeamApplyList: (offset: number, limit = 20) => request("/team/get_apply_list", { offset, limit }),
  // `role` is sent even when left out: `manageTeam(7, 2)` sends target_uid 7, type 2 and role 0.
  manageTeam: (targetUid: number, type: number, role = 0) =>
    command("/team/manage", { target_uid: targetUid, type, role }),
  // Sends no clan id, unlike `joinOrExitTeam`, so the caller can't choose which clan is meant.
  dismissTeam: () => command("/team/dismiss"),
  getPowerTaskInfo: () => request("/team/get_power_task"),
  getTeamRankList: (dataType: number) => request("/team/rank_list", { data_type: dataType }),
  getTeamMemberStatus: () => request("/team/get_team_member_status"),
  getTeamInfo: (clanId: number) => request("/clan_api/get_clan_info", { clan_id: clanId }),
  getRecommendList: (offset = 0, limit = 10) => request("/clan_api/get_recommend_list", { offset, limit }),
  updateClanContactWx: (contactWx: string) =>
    command("/clan_api/update_contact_wx", { contact_wx: contactWx }),
  getClanMemberRole: (clanId: number) => request("/clan_api/get_member_role", { clan_id: clanId }),
  getTeamPowerTaskInfo: () => request("/team/get_power_task"),
};
