/*
 * Registers activity 41, the same number as ACT_ID, with its page.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 41, bundleName: "ActLimiteStore", prefabPath: "Prefab/ActLimiteStoreView" });
