import { PartyStore } from "client/Scripts/Store/PartyStore";
import { reasonOf } from "client/Scripts/ZozAdaptor/SocketError";

/** What a game tells the player by toasts of its own. `showToast` sends the event that its `ToastLayer` hears. */
export function toasts(showToast: (text: string | undefined) => void) {
  return {
    showToast,

    /** Shows the server's reason for refusing a request. */
    toastRefusal(refusal: unknown): void {
      showToast(reasonOf(refusal));
    },

    /** Shows a toast and answers true where the user is on no microphone. */
    toastIfUnseated(): boolean {
      if (!PartyStore.isSit) showToast("请先上麦回到游戏");
      return !PartyStore.isSit;
    },
  };
}
