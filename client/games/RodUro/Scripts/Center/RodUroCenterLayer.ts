/*
 * Tells the shared CenterLayer, by type alone, which centers this game has.
 */
import { component } from "engine";
import { CenterLayer } from "client/games/RoomGame/Scripts/CenterLayer";
import type { RodUroBroadcastCenter } from "./RodUroBroadcastCenter";
import type { RodUroCutLeadsCenter } from "./RodUroCutLeadsCenter";
import type { RodUroDealCardCenter } from "./RodUroDealCardCenter";
import type { RodUroPlayCardCenter } from "./RodUroPlayCardCenter";
import type { RodUroShowCardCenter } from "./RodUroShowCardCenter";

/**
 * Each key is a view name and its value the component behind it. A new center needs an entry here.
 */
interface ERodUroCenterView {
  DealCard: RodUroDealCardCenter;
  ShowCard: RodUroShowCardCenter;
  PlayCard: RodUroPlayCardCenter;
  CutLeads: RodUroCutLeadsCenter;
  Broadcast: RodUroBroadcastCenter;
}

@component("RodUroCenterLayer")
export class RodUroCenterLayer extends CenterLayer<ERodUroCenterView> {}
