/*
 * Importing this module binds activity 38 to its bundle and prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 38, bundleName: "ActWinterCarnival", prefabPath: "Prefab/ActWinterCarnivalView" });
