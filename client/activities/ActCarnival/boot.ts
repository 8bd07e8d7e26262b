/*
 * Binds activity 19 to its bundle and view prefab on loading.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 19, bundleName: "ActCarnival", prefabPath: "Prefab/ActCarnivalView" });
