import type { Node, NodeEvent } from "engine";

export const EventType = {
  AnchorToTab: "AnchorToTab",
  ActRedDotChange: "ActRedDotChange",
  ActRecordsDue: "ActRecordsDue",
} as const;

export const ActRedDotEvent = {
  /** Sets the dot of the activity's tab, from any node of the page. Without a count the dot stays as it is. */
  dispatchEvent(node: Node, actId: number, redDotNum: number | undefined): void {
    console.log("接口返回的红点数:", redDotNum);
    if (redDotNum !== undefined) node.dispatch(EventType.ActRedDotChange, { actId, redDotNum });
  },
};

declare module "engine" {
  interface NodeEvents {
    /** A body's record has changed or could not be fetched: the page asks for all of them until they come. */
    [EventType.ActRecordsDue]: [NodeEvent<undefined>];
    [EventType.ActRedDotChange]: [NodeEvent<{ actId: number; redDotNum: number }>];
  }
  interface SystemEvents {
    /** Leads the open activity page to a place inside one of its activities. */
    [EventType.AnchorToTab]: [{ actId: number; anchor: string }];
  }
}

declare module "client/Scripts/ZozAdaptor/ZozEmitter" {
  interface ZozEvents {
    "ActEvent.Chip.ChipCountChanged": [{ chipId: number; changeCount: number }];
  }
}
