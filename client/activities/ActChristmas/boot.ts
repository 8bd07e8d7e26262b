/*
 * Binds activity 46 to its bundle and view prefab on loading.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 46, bundleName: "ActChristmas", prefabPath: "Prefab/ActChristmas" });
