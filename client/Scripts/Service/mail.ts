import { MarryProposalState } from "./Enums";
import { serverNow } from "./serverTime";

export enum MailExtraType {
  ACT_INVITE_SUCCESS = "act_invite_success",
  MARRIAGE_PROPOSE = "marry_propose",
  MARRIAGE_BREAK = "marry_divorce",
  MARRIAGE_USE_RING = "marry_use_ring",
  VIP_UPDATE = "vip_update",
  VIP_REBATE = "vip_recharge_rebate",
  ACT_LOVE_SKY_CONFIRM_STAR_NAME = "confirm_star_name",
  ACT_LOVE_ACTION_MATCH_SUCCESS = "act_match_success",
  CUSTOMER_MSG = "联系客服",
}

/** Where a mail leads. A proposal has further fields for its page. */
export interface MailJump {
  extra_type?: string;
  act_id?: number;
  /** The reward for an invitation has been taken. */
  received?: boolean;
  /** Of a proposal. */
  state?: number;
  /** Seconds. */
  expire_time?: number;
}

/** What has become of a proposal; empty while it waits for its answer. One to part has the same states. */
export function outcomeOf({ state, expire_time = Infinity }: MailJump): string {
  if (state === MarryProposalState.Agree) return "已接受";
  if (state !== MarryProposalState.Waiting) return "已拒绝";
  return serverNow() / 1000 > expire_time ? "已过期" : "";
}

export interface MailRecord {
  id: number;
  title: string;
  content: string;
  pic?: string;
  /** Seconds. */
  create_time: number;
  /** A `MailJump` as JSON, or empty. */
  extra?: string;
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/mail/get_mail_list": {
      fields: { offset: number; limit: number };
      answer: { mail_list?: MailRecord[] };
    };
    "/mail/delete_mails": { answer: object };
  }
}
