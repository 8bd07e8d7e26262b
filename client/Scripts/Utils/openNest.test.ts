/*
 * Checks which nest `nestOf` picks for each state of one couple, seen by player 1, who sent both
 * the proposal and the request for divorce.
 */
import { expect, test } from "vitest";
import "engine/testing";
import { MarryState } from "client/Scripts/Service/Enums";
import { LoverStage } from "client/Scripts/Service/Interface";
import { Account } from "client/Scripts/Store/Account";
import { nestOf } from "./openNest";

/**
 * Ring 9 here and ring 3 in the marriage record show which of the two an answer was built from.
 */
const propose_info = { send_uid: 1, recv_uid: 2, ring_id: 9 };
const home = { uid: 1, mateUid: 2, ringId: 3, stage: LoverStage.Married, bannerUrl: "b.png" };
const proposal = { uid: 1, mateUid: 2, ringId: 9, stage: LoverStage.WaitConfirm };

test.each([
  [MarryState.Default, 1, null],
  [MarryState.Proposing, 1, proposal],
  [MarryState.Proposing, 2, null],
  [MarryState.Married, 2, home],
  [MarryState.Divorcing, 2, { ...home, isDivorcing: true }],
])("in state %i a tap on player %i opens the nest %o", (state, tapped, nest) => {
  // Player 1 is the viewer throughout, so a tap on 2 while proposing gives null.
  Account.setUid(1);
  const marry_info = { state, uid: 1, mate_uid: 2, cur_ring: 3, bg_img: "b.png" };
  const record = { marry_info, propose_info, divorce_info: { send_uid: 1 } };
  expect(nestOf(record, tapped)).toEqual(nest);
});
