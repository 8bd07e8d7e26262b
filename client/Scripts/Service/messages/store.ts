/**
 * Names the store's events and types their arguments by declaration merging: two join the
 * Emitter's event map, four the engine's `SystemEvents`, so each is typed only on its own bus. `as
 * const` keeps the literal types that the computed keys below need.
 */
export const storeMessages = {
  UpdateMonthlyCardSelect: "update_monthly_card_select",
  UpdateLevelRewardList: "update_level_reward_list",
  UpdateStoreDress: "update_store_dress",
  updateDressChange: "update_dress_change",
  UpdateStoreRing: "update_store_ring",
  UpdateMonthlyCard: "update_monthly_card",
} as const;

declare module "client/Scripts/Utils/Emitter" {
  interface EmitterEvents {
    [storeMessages.UpdateMonthlyCardSelect]: [index: number, cardType: "normal" | "supreme"];
    [storeMessages.UpdateLevelRewardList]: [];
  }
}

declare module "engine" {
  interface SystemEvents {
    [storeMessages.UpdateStoreDress]: [];
    /** The dress type and the dress id, 0 when the item was taken off. */
    [storeMessages.updateDressChange]: [dressType: number, dressId: number];
    [storeMessages.UpdateStoreRing]: [subTab: number, refresh: boolean];
    [storeMessages.UpdateMonthlyCard]: [];
  }
}
