import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { followServer } from "client/Scripts/Whereabouts/whereabouts";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

/** Shows the no-network hint while the connection is lost, and catches up with the server after it. */
export function watchConnection(): void {
  ZozEmitter.on(NetStateEvents.Reachable, showHint);
  // The pushes of the time between are lost.
  ZozEmitter.on(NetStateEvents.ReconnectSuccess, followServer);
  ZozEmitter.on(NetStateEvents.MoveFailed, followServer);
}

function showHint(isReachable: boolean): void {
  if (isReachable) UIUtil.getInstance().hideNoNetworkHint();
  else UIUtil.getInstance().showNoNetworkHint();
}
