/*
 * Holds one record per kind of pack, so that the same classes can serve both: the tab bar loads
 * `content`, while the view opens `preview` and stores under `snapshotKey`. The keys differ, so
 * neither kind overwrites the other's snapshot.
 */
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { UI } from "client/Scripts/UI2/UIOptions";

/** All that differs between the two kinds of packs. */
export const kinds = {
  limit: {
    word: "限定",
    content: "Prefab/ActGiftPackViewLimit",
    textures: "Texture/limit",
    options: UI.ActGiftPackRewardOptionsLimit,
    preview: UI.ActGiftPackPreviewLimit,
    snapshotKey: `${StorageType.GiftPackSnapshop}Limit`,
  },
  week: {
    word: "每周",
    content: "Prefab/ActGiftPackView",
    textures: "Texture",
    options: UI.ActGiftPackRewardOptions,
    preview: UI.ActGiftPackPreview,
    snapshotKey: `${StorageType.GiftPackSnapshop}Week`,
  },
} as const;

export type Kind = (typeof kinds)[keyof typeof kinds];
