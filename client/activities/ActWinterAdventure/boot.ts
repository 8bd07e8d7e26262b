/*
 * Importing this module binds activity 40 to its bundle and prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 40, bundleName: "ActWinterAdventure", prefabPath: "Prefab/ActWinterAdventure" });
