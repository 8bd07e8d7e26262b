import { Account } from "client/Scripts/Store/Account";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { answerOf, partyMusicStore } from "./PartyMusicStore";
import { SocketPartyMusic } from "./SocketPartyMusic";

/** Only the room's owner gets to run the method; anybody else is told so. */
export function ownerOnly<This, Args extends unknown[], Result>(
  method: (this: This, ...args: Args) => Result,
  _context?: unknown,
) {
  return function (this: This, ...args: Args): Result | void {
    return PartyStore.isOwner ? method.apply(this, args) : uiManager.toast("仅房主可操作");
  };
}

/** Takes a song out of the queue, if the player may and confirms it. `onRemoved` runs before the store changes. */
export async function removeSong(id: string, onRemoved?: () => void): Promise<void> {
  const chooser = partyMusicStore.songArray.find(({ songId }) => songId === id)?.uid ?? 0;
  if (!PartyStore.isOwner && !Account.isSelf(chooser)) return uiManager.toast("非房主仅可删除自己点的歌");
  const question = { title: "", desc: "确定要删除这首歌吗？", confirmText: "确定", cancelText: "取消" };
  // A question that does not open counts as a no.
  if (!(await uiManager.confirm(question).catch(() => false))) return;
  const answer = await answerOf(SocketPartyMusic.removeSong({ songId: id }));
  if (!answer) return;
  onRemoved?.();
  partyMusicStore.updateStore(answer.musicWidget);
}
