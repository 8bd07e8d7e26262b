export const storeMessages = {
  // On `Emitter`.
  /** Index and item type. */
  UpdateMonthlyCardSelect: "update_monthly_card_select",
  UpdateLevelRewardList: "update_level_reward_list",

  // On the engine's `systemEvents`.
  UpdateStoreDress: "update_store_dress",
  /** The dress type and the dress id, 0 when the item was taken off. */
  updateDressChange: "update_dress_change",
  /** The sub-tab of the ring store and true. */
  UpdateStoreRing: "update_store_ring",
  UpdateMonthlyCard: "update_monthly_card",
} as const;
