/*
 * Lets the handlers reach the layers by name, so that one push can drive several of them in turn.
 * The layers are imported as types only: the card layer itself imports this module, and a real
 * import would close a circle.
 */
import { layerRegistry, nodePools } from "client/games/RoomGame/Scripts/registries";
import type { RodUroCenterLayer } from "../Center/RodUroCenterLayer";
import type { RodUroCard } from "../Component/RodUroCard";
import type { RodUroBtnLayer } from "../Layer/RodUroBtnLayer";
import type { RodUroCardLayer } from "../Layer/RodUroCardLayer";
import type { RodUroGamerLayer } from "../Layer/RodUroGamerLayer";
import type { RodUroPendingLayer } from "../Layer/RodUroPendingLayer";
import type { RodUroSettingLayer } from "../Layer/RodUroSettingLayer";
import type { RodUroThemeLayer } from "../Layer/RodUroThemeLayer";
import type { RodUroAudienceLayer } from "../Layer/roomLayers";

export const RodUroLayerMgr = layerRegistry<{
  audienceLayer: RodUroAudienceLayer;
  settingLayer: RodUroSettingLayer;
  cardLayer: RodUroCardLayer;
  gamerLayer: RodUroGamerLayer;
  centerLayer: RodUroCenterLayer;
  themeLayer: RodUroThemeLayer;
  btnLayer: RodUroBtnLayer;
  pendingLayer: RodUroPendingLayer;
}>();

/**
 * A card taken here for a slot is handed back when it leaves the hand.
 */
export const RodUroPoolsMgr = nodePools<{ Card: RodUroCard }>();
