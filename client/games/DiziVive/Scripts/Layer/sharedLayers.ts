/*
 * Fits three layers of the shared room game to this game. Their behaviour comes from the base
 * classes; what is added is a map of view types for the center layer and one emitter subscription
 * each for the audience and toast layers. Thanks to the emitter, code that wants a refresh or a
 * toast needs no reference to the layer. The center modules are imported as types only, so they
 * are not loaded from here.
 */
import { component } from "engine";
import { AudienceLayer } from "client/games/RoomGame/Scripts/AudienceLayer";
import { CenterLayer } from "client/games/RoomGame/Scripts/CenterLayer";
import { ToastLayer } from "client/games/RoomGame/Scripts/ToastLayer";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import type * as announcements from "../Center/announcements";
import type * as bases from "../Center/bases";
import type * as bombLists from "../Center/bombLists";
import type * as cards from "../Center/cards";
import type { VEzevDealCoinCenter } from "../Center/VEzevDealCoinCenter";
import type { VEzevDealRandomEventCenter } from "../Center/VEzevDealRandomEventCenter";
import type { VEzevDiceCenter } from "../Center/VEzevDiceCenter";
import type { VEzevFireZadoCenter } from "../Center/VEzevFireZadoCenter";
import { EBCoinCustomEvents } from "../Define/VEzevEnum";

/**
 * Pairs the name of a center with the class of its view. This exists for type checking alone: an
 * entry creates or registers no center by itself.
 */
export interface EBCoinCenterView {
  DealCard: cards.VEzevDealCardCenter;
  PlayCard: cards.VEzevPlayCardCenter;
  PreviewCard: cards.VEzevPreviewCardCenter;
  DealDice: VEzevDiceCenter;
  FireZado: VEzevFireZadoCenter;
  TriggerZado: bombLists.VEzevTriggerZadoCenter;
  Dismantle: bombLists.VEzevDismantleCenter;
  Undismantle: bombLists.VEzevUndismantleCenter;
  TriggerBase: bases.VEzevTriggerBaseCenter;
  SpecialBase: bases.VEzevSpecialBaseCenter;
  DealGatherCoin: VEzevDealCoinCenter;
  DealRandomEvent: VEzevDealRandomEventCenter;
  GamerPending: announcements.VEzevGamerPendingCenter;
  GameOver: announcements.VEzevGameOverCenter;
  TriggerFireZado: announcements.VEzevTriggerFireZadoCenter;
  TriggerCard: announcements.VEzevTriggerCardCenter;
  TriggerRandomEvent: announcements.VEzevTriggerRandomEventCenter;
  TriggerRampage: announcements.VEzevTriggerRampageCenter;
}

/**
 * The type argument is the whole difference from the base class. The registered name is a separate
 * string that does not follow a renaming of the class.
 */
@component("VEzevCenterLayer")
export class VEzevCenterLayer extends CenterLayer<EBCoinCenterView> {}

@component("VEzevAudienceLayer")
export class VEzevAudienceLayer extends AudienceLayer {
  override onLoad(): void {
    // The override replaces the inherited `onLoad`, so the base class's own set-up has to be
    // called here.
    super.onLoad();
    this.listen(ZozEmitter, EBCoinCustomEvents.RefreshAudienceLayer, this.refreshLayer);
  }
}

@component("VEzevToastLayer")
export class VEzevToastLayer extends ToastLayer {
  override onLoad(): void {
    // The inherited `show` is the listener itself, so its parameters must fit what the event is
    // emitted with.
    this.listen(ZozEmitter, EBCoinCustomEvents.ShowToast, this.show);
  }
}
