/*
 * Carries typed messages between senders such as the push handlers and the components that listen,
 * so that neither side needs a reference to the other. The toast helpers are built on a callback
 * that emits here, and `playSkinAction` is a plain emit as well.
 */
import { Events } from "engine";
import { toasts } from "client/games/RoomGame/Scripts/toasts";
import type { tmproom } from "client/Scripts/Service/protobuf";
import type { ERodUroSkinAction } from "../Define/RodUroEnum";

export interface IGamerActionParam {
  uid: number;
  action: ERodUroSkinAction;
  /** The action that follows; by default the main idle. */
  nextAction?: ERodUroSkinAction;
  /**
   * With the action `chupai`, a count of 3 picks the separate voice line for three cards.
   */
  extra?: { playCardCount: number };
}

interface RodUroEvents {
  LC_RefreshAudienceLayer: [];
  LC_ShowToast: [text: string | undefined];
  LC_SelectCard: [card: tmproom.RodUroCardInfo];
  LC_GameOver: [overInfo: tmproom.PushLCGameOver];
  LC_PlayGamerSkinAction: [IGamerActionParam];
  LC_PlaySuperIdleAction: [uid: number];
  LC_RefreshOfflineOrTimeout: [info: tmproom.RodUroInfo];
  LC_GamerDie: [uid: number];
}

/** The game's own bus. */
export const RodUroEmitter = new Events<RodUroEvents>();

export const { showToast, toastRefusal, toastIfUnseated } = toasts((text) =>
  RodUroEmitter.emit("LC_ShowToast", text),
);

export function playSkinAction(param: IGamerActionParam): void {
  RodUroEmitter.emit("LC_PlayGamerSkinAction", param);
}
