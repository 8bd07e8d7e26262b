/*
 * Hands the shared hooks GroupStore's getter when this module is loaded.
 */
import { GroupStore } from "client/Scripts/BundleScripts/IM/GroupStore";
import { hooks } from "client/Scripts/hooks";

hooks.openGroupId = GroupStore.getCurGroupId;
