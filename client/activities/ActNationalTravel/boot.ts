/*
 * Binds activity 31 to its bundle and its main prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 31, bundleName: "ActNationalTravel", prefabPath: "Prefab/ActNationalTravelView" });
