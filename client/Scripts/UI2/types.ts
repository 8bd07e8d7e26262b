/** Where a view may stand, lowest first. */
export const UILayer = {
  BaseLayer: "BaseLayer",
  PopupLayer: "PopupLayer",
} as const;
export type UILayer = (typeof UILayer)[keyof typeof UILayer];
