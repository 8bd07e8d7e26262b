import { request } from "../http";

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/group/group_competition_info": { answer: { status: number } };
  }
}

export const groupRoutes = {
  getGroupInfo: () => request("/group/group_competition_info"),
  sendGroupMsg: (msg: string, at = 0) => request("/group/send_msg", { msg, at }),
  getGroupMsg: (offset: number, flag = 0) => request("/group/get_msg", { flag, offset }),
  getGroupRank: (groupId: number, week: number, flag = 0) =>
    request("/group/group_ranks", { group_id: groupId, week, flag }),
};
