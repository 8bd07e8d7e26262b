/*
 * Ties activity 27 to its bundle and page prefab on load.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 27, bundleName: "ActLoveSky", prefabPath: "Prefab/ActLoveSky" });
