/*
 * Covers a couple's life from proposal to parting: reading how two players stand, proposing,
 * answering, changing rings and background, and blessing. A proposal or a request to part reaches
 * the other player as a mail, whose record carries the id that the answering call must send back.
 * Most calls take the server's fields as they are, so the route table checks their names and types
 * at the caller.
 */
import type { ActReward } from "../ActReward";
import type { DivorceProposalState, MarryProposalState, MarryState } from "../Enums";
import { command, request } from "../http";
import type { MailJump } from "../mail";
import type { FieldsOf } from "../RouteTable";

/** How things stand between a player and the partner, as the server tells it. */
export interface CoupleRecord {
  /**
   * The one part that is not optional, so `state` can be read without a check, unlike the proposal
   * and the divorce below.
   */
  marry_info: {
    state: MarryState;
    uid: number;
    mate_uid: number;
    cur_ring: number;
    ring_list?: number[];
    bg_img?: string;
    bless_value?: number;
    marry_day_count?: number;
  };
  /**
   * Compare the player's uid with `send_uid` and `recv_uid` to tell a proposal made from one
   * received. `id` may be missing, while `deal_propose` requires a `propose_id`.
   */
  propose_info?: { id?: number; send_uid: number; recv_uid: number; ring_id: number };
  /**
   * Names who asked to part but holds no id, so an answer needs the `divorce_id` from the mail's
   * `DivorceRecord`.
   */
  divorce_info?: { send_uid: number };
  /** The sum of both partners' guard values. */
  love_value?: number;
}

/** What the mail of a proposal carries. */
export interface ProposalRecord extends MailJump {
  propose_id: number;
  send_uid: number;
  msg: string;
  ring_id: number;
  expire_time: number;
  state: MarryProposalState;
}

/** What the mail of a request to part carries. */
export interface DivorceRecord extends MailJump {
  /**
   * Goes back unchanged as the `divorce_id` of `dealDivorceProposal`.
   */
  divorce_id: number;
  send_uid: number;
  expire_time: number;
  state: DivorceProposalState;
}

export interface Candidate {
  uid: number;
  /** Equals the candidate's own uid while they wear a single ring. */
  cp_uid?: number;
  care_value: number;
}

export interface BlessRecord {
  uid: number;
  /** Seconds. */
  bless_time: number;
}

/**
 * Shared by the routes that concern one given player, which need no other field to find the
 * couple.
 */
type Target = { target_uid: number };

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/marry_api/get_nest_info": { fields: Target; answer: CoupleRecord };
    "/marry_api/propose": { fields: Target & { ring_id: number; msg: string }; answer: object };
    "/marry_api/deal_propose": { fields: { propose_id: number; accept: boolean }; answer: object };
    "/marry_api/deal_divorce": { fields: { divorce_id: number; accept: boolean }; answer: object };
    "/marry_api/divorce": { fields: { is_force: boolean }; answer: object };
    "/marry_api/use_ring": { fields: { ring_id: number }; answer: object };
    "/marry_api/replace_ring": { fields: { ring_id: number }; answer: object };
    "/marry_api/change_bg_img": { fields: { img_url: string }; answer: object };
    "/marry_api/click_bless": { fields: Target; answer: { reward_info?: ActReward[] } };
    "/marry_api/get_bless_record": { fields: Target; answer: { records?: BlessRecord[] } };
    "/friend_api/get_can_marry_friend": { answer: { friend_array?: Candidate[] } };
  }
}

export const loverRoutes = {
  proposeMarriage: (fields: FieldsOf<"/marry_api/propose">) => command("/marry_api/propose", fields),
  // Accepting and refusing use the same route; `accept` alone tells them apart, as it does for a
  // divorce.
  dealMarriageProposal: (fields: FieldsOf<"/marry_api/deal_propose">) =>
    command("/marry_api/deal_propose", fields),
  dealDivorceProposal: (fields: FieldsOf<"/marry_api/deal_divorce">) =>
    command("/marry_api/deal_divorce", fields),
  getMarriageInfo: (fields: Target) => request("/marry_api/get_nest_info", fields),
  getBlessHistory: (fields: Target) => request("/marry_api/get_bless_record", fields),
  blessMarriage: (fields: Target) => command("/marry_api/click_bless", fields),
  proposeDivorce: (fields: FieldsOf<"/marry_api/divorce">) => command("/marry_api/divorce", fields),
  useRing: (fields: FieldsOf<"/marry_api/use_ring">) => command("/marry_api/use_ring", fields),
  replaceRing: (fields: FieldsOf<"/marry_api/replace_ring">) => command("/marry_api/replace_ring", fields),
  changeNestBg: (imgUrl: string) => command("/marry_api/change_bg_img", { img_url: imgUrl }),
};
