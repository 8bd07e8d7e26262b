/*
 * Shows the rewards of a claim in this activity's own preview popup.
 */
import type { ClaimAnswer } from "client/Scripts/Service/routes/activityTable";
import { UI } from "client/Scripts/UI2/UIOptions";
import { showReceived } from "client/Scripts/Utils/showReceived";

/**
 * The server may send one reward or a list: a single one becomes a list of one, a list stays as it
 * is, and a missing field gives an empty list.
 */
export function showWon({ reward_info = [] }: ClaimAnswer): void {
  showReceived([reward_info].flat(), UI.ActLoveActionRewardPreview);
}
