/*
 * Assembles the whole RodUro game view from its layers. The origin is at the middle of the upper
 * edge, so y runs from 0 down to -977. Layers are listed from back to front: the table and cats
 * come first, and the toasts last, above everything else.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Audience } from "client/games/RoomGame/Blocks/table";
import { BtnLayer, CardLayer, SettingLayer, ThemeLayer } from "../Blocks/layers";
import { CENTER_Y } from "../Blocks/parts";
import { RodUroCenterLayer } from "../Scripts/Center/RodUroCenterLayer";
import { RodUroGamerLayer } from "../Scripts/Layer/RodUroGamerLayer";
import { RodUroAudienceLayer, RodUroToastLayer } from "../Scripts/Layer/roomLayers";
import { RodUroGameView } from "../Scripts/RodUroGameView";
import Card from "./UI/Card";
import Broadcast from "./UI/Center/BroadcastCenter";
import CutLeads from "./UI/Center/CutLeadsCenter";
import DealCard from "./UI/Center/DealCardCenter";
import PlayCard from "./UI/Center/PlayCardCenter";
import ShowCard from "./UI/Center/ShowCardCenter";
import GamerPanel from "./UI/GamerPanel";
import PendingLayer from "./UI/PendingLayer";

/**
 * Made here since the gamer layer's nodes are written straight into this tree, not in a function
 * of their own.
 */
const $gamers = wire(RodUroGamerLayer);
/** Where the cats sit: at the foot of the table, on its left, across it, on its right. */
const PLACES = [
  [-276, -898],
  [-280, -490],
  [0, -186],
  [280, -490],
] as const;

/**
 * Cards come from a pool, and the centers are handed over as prefabs for the center layer to
 * create. The panels reach `gamerPanels` in the order of PLACES, so its first entry is the one at
 * the foot, beside the hand.
 */
export default prefab(
  RodUroGameView,
  { pooled: { Card } },
  <node name="RodUroGameView" size={[750, 977]} anchor={[0.5, 1]}>
    <node name="gamerLayer">
      <RodUroGamerLayer />
      <node ref={$gamers.panelRoot} name="panelRoot" active={false}>
        <Picture name="table" frame="RodUro|Texture/table" y={-490} />
        {PLACES.map(([x, y], index) => (
          <GamerPanel name={`link${index + 1}`} x={x} y={y} component={$gamers.gamerPanels} />
        ))}
      </node>
    </node>
    <ThemeLayer />
    <CardLayer />
    <node name="centerLayer" y={CENTER_Y}>
      <RodUroCenterLayer prefabs={{ DealCard, ShowCard, PlayCard, CutLeads, Broadcast }} />
    </node>
    <BtnLayer />
    <PendingLayer active={false} />
    <SettingLayer />
    <Audience layer={RodUroAudienceLayer} />
    <node name="toastLayer">
      <RodUroToastLayer />
    </node>
  </node>,
);
