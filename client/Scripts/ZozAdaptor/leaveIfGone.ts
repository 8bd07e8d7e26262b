import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { SocketError } from "./SocketError";
import { ERR_CODE } from "./ZozSocket";

interface Table {
  readonly isOpen: boolean;
  onExitGame(): void;
}

/** Where the service does not know the game any more, the player is told so, and leaves its table. */
export async function leaveIfGone<Answer>(request: Promise<Answer>, table: Table): Promise<Answer> {
  try {
    return await request;
  } catch (error) {
    if (!(error instanceof SocketError)) throw error;
    const { code, desc } = error;
    if (code === ERR_CODE.GAME_INVALID && table.isOpen) {
      const notice = { title: "提示", desc, showCancel: false, modal: true };
      const isRead = await UIUtil.getInstance().showConfirm(notice);
      // Several requests may fail for the same reason: the last notice is the one that is read.
      if (isRead !== null && table.isOpen) table.onExitGame();
    }
    throw new Error(desc, { cause: error });
  }
}
