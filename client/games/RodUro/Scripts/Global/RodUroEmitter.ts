import { Events } from "engine";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { reasonOf } from "client/Scripts/ZozAdaptor/SocketError";
import type { ERodUroSkinAction } from "../Define/RodUroEnum";

export interface IGamerActionParam {
  uid: number;
  action: ERodUroSkinAction;
  /** The action that follows; by default the main idle. */
  nextAction?: ERodUroSkinAction;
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

export function showToast(text: string | undefined): void {
  RodUroEmitter.emit("LC_ShowToast", text);
}

/** Shows the server's reason for refusing a request. */
export function toastRefusal(refusal: unknown): void {
  showToast(reasonOf(refusal));
}

export function playSkinAction(param: IGamerActionParam): void {
  RodUroEmitter.emit("LC_PlayGamerSkinAction", param);
}
