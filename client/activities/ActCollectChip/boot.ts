/*
 * Binds activity 18 to its bundle and prefab on import.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 18, bundleName: "ActCollectChip", prefabPath: "Prefab/CollectChip" });
