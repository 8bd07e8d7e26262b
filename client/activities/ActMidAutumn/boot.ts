/*
 * Binds activity 32 to its bundle and view prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 32, bundleName: "ActMidAutumn", prefabPath: "Prefab/ActMidAutumn" });
