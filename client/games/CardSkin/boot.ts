/*
 * Connects the hook for preloading card skins to the registry, which is imported on demand.
 */
import { hooks } from "client/Scripts/hooks";
import { late } from "client/Scripts/Utils/late";

/**
 * Loading this module also sets `seams.cardSkins`.
 */
const registry = late(() => import("./Scripts/CardSkinMgr"));

hooks.preloadCardSkins = async (uids, recorded) => (await registry()).CardSkinMgr.preload(uids, recorded);
