/*
 * Importing this module binds activity 14 to its bundle and prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 14, bundleName: "ActSignInGift", prefabPath: "Prefab/ActSignInGiftView" });
