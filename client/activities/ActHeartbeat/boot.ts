/*
 * Registers activity 16 with its bundle and its page's prefab.
 */
import { bindActivity } from "client/Scripts/BundleScripts/Activity/ActivityDecorator";

bindActivity({ actId: 16, bundleName: "ActHeartbeat", prefabPath: "Prefab/ActHeartbeatView" });
