/*
 * Gives the handlers one typed place to reach the view's layers by name, and one typed set of
 * pools for nodes that are used again and again. Layer and piece classes come in as types alone,
 * which vanish at run time, so this module loads none of them and they can import it without a
 * cycle.
 */
import { layerRegistry, nodePools } from "client/games/RoomGame/Scripts/registries";
import type { VEzevEffect, VEzevRampageFly, VEzevShovel } from "../Anim/effects";
import type { VEzevCard } from "../Board/VEzevCard";
import type { VEzevGameBase } from "../Board/VEzevGameBase";
import type { VEzevGamerIcon } from "../Board/VEzevGamerIcon";
import type { VEzevGridZado } from "../Board/VEzevGridZado";
import type { VEzevAudienceLayer, VEzevCenterLayer } from "../Layer/sharedLayers";
import type { VEzevBtnLayer } from "../Layer/VEzevBtnLayer";
import type { VEzevCardLayer } from "../Layer/VEzevCardLayer";
import type { VEzevEffectLayer } from "../Layer/VEzevEffectLayer";
import type { VEzevGridLayer } from "../Layer/VEzevGridLayer";
import type { VEzevInfoLayer } from "../Layer/VEzevInfoLayer";
import type { VEzevPendingLayer } from "../Layer/VEzevPendingLayer";
import type { VEzevRoadLayer } from "../Layer/VEzevRoadLayer";

/** All but the strip of seats have their origin in the middle of the board. */
export const BCLayerMgr = layerRegistry<{
  gridLayer: VEzevGridLayer;
  pendingLayer: VEzevPendingLayer;
  infoLayer: VEzevInfoLayer;
  cardLayer: VEzevCardLayer;
  btnLayer: VEzevBtnLayer;
  roadLayer: VEzevRoadLayer;
  centerLayer: VEzevCenterLayer;
  effectLayer: VEzevEffectLayer;
  audienceLayer: VEzevAudienceLayer;
}>();

/** Short animations that play once wherever they are put. */
export type EffectName =
  | "VEzevRipple"
  | "VEzevBindLight"
  | "VEzevUpgradeParticles"
  | "VEzevZadoSmoke"
  | "VEzevBindTrigger"
  | "VEzevSpineFire"
  | "VEzevSpineComeDown"
  | "VEzevSpineRampageStart"
  | "VEzevSpineRampageEnd";

/**
 * Extending the Record turns each name in EffectName into a key with the type VEzevEffect, so
 * another effect of that kind needs only its name in the union. Keys with a type of their own are
 * listed here, and a key may differ from its class, as GamerBase does.
 */
export interface EBCoinNodePool extends Record<EffectName, VEzevEffect> {
  VEzevGamerIcon: VEzevGamerIcon;
  VEzevCard: VEzevCard;
  VEzevGridZado: VEzevGridZado;
  GamerBase: VEzevGameBase;
  VEzevShovel: VEzevShovel;
  VEzevSpineRampageFly: VEzevRampageFly;
}

export const VEzevPools = nodePools<EBCoinNodePool>();
