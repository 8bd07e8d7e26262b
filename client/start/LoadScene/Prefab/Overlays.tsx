/*
 * Puts UIUtil on an otherwise empty node and hands it the four prefabs for toast, loading, missing
 * network and confirmation.
 */
import { prefab } from "engine";
import Confirm from "client/start/Prefab/Prefab/Confirm";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import Loading from "./Loading";
import NoNetwork from "./NoNetwork";
import Toast from "./Toast";

export default prefab(
  UIUtil,
  { toastPrefab: Toast, loadingPrefab: Loading, noNetworkPrefab: NoNetwork, confirmPrefab: Confirm },
  <node name="Overlays" />,
);
