/*
 * Ties the shared audience and toast layers of the room to this game, with RodUroEmitter as the
 * source of their events and RodUroMgr as the judge of who is a gamer.
 */
import { component } from "engine";
import { AudienceLayer } from "client/games/RoomGame/Scripts/AudienceLayer";
import { ToastLayer } from "client/games/RoomGame/Scripts/ToastLayer";
import { RodUroEmitter } from "../Global/RodUroEmitter";
import { RodUroMgr } from "../Global/RodUroMgr";

@component("RodUroAudienceLayer")
export class RodUroAudienceLayer extends AudienceLayer {
  override onLoad(): void {
    super.onLoad();
    // RodUroGameView emits this after setting the game info, so isGamer then answers from the new
    // state.
    this.listen(RodUroEmitter, "LC_RefreshAudienceLayer", this.refreshLayer);
  }

  /** A player who has left the running game counts too, since they may come back. */
  protected override isGamer(uid: number): boolean {
    return RodUroMgr.ins.isGamer(uid);
  }
}

@component("RodUroToastLayer")
export class RodUroToastLayer extends ToastLayer {
  override onLoad(): void {
    this.listen(RodUroEmitter, "LC_ShowToast", this.show);
  }
}
