import { GroupStore } from "client/Scripts/BundleScripts/IM/GroupStore";
import { slots } from "client/Scripts/hooks";

slots.openGroupId = GroupStore.getCurGroupId;
