/*
 * Binds activity 36 to its bundle and prefab on import.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 36, bundleName: "ActHalloweenParty", prefabPath: "Prefab/ActHalloweenPartyView" });
