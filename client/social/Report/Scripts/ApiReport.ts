/*
 * Adds the two routes for punishing a player and for reading past punishments to the shared route
 * table, and wraps each in a typed call.
 */
import { command, request } from "client/Scripts/Service/http";
import type { FieldsOf } from "client/Scripts/Service/RouteTable";

export interface BanRecord {
  /** Seconds. */
  ban_timestamp: number;
  punish: string;
  ban_type: string;
}

/**
 * Declaration merging extends the existing interface, so the fields of `banUser` below are checked
 * against this entry.
 */
declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/risk_api/ban_user": {
      /** `room_info` is the room's row of the list, as JSON. */
      fields: { target_uid: number; punish: string; ban_type: string; room_info: string };
      answer: object;
    };
    "/risk_api/get_ban_record": { fields: { target_uid: number }; answer: { record_array: BanRecord[] } };
  }
}

export const ApiReport = {
  banUser: (fields: FieldsOf<"/risk_api/ban_user">) => command("/risk_api/ban_user", fields),
  getUserBanRecords: (uid: number) => request("/risk_api/get_ban_record", { target_uid: uid }),
};
