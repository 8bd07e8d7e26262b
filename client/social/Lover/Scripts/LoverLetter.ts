/*
 * Takes the text of a proposal and opens the preview with it, adding both uids and the ring from
 * the nest context.
 */
import { component, Component, type EditBox, type Label } from "engine";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { observe } from "client/Scripts/Utils/observe";
import { currentNest } from "./nest";

/** Where the proposal is written. */
@component("LoverLetter")
export class LoverLetter extends Component {
  greeting!: Label;
  editor!: EditBox;

  override start(): void {
    const { mateUid = 0 } = currentNest();
    // While the mate is missing from UserCache, the greeting reads "Hi :".
    observe(this, () => (this.greeting.text = `Hi ${UserCache.getUserInfo(mateUid)?.nickname ?? ""}:`));
  }

  onPreview(): void {
    const letter = this.editor.text.trim();
    // Spaces and line breaks alone count as no letter, because the text was trimmed.
    if (!letter) return uiManager.toast("你还没有输入信件哦~");
    const { uid, mateUid = 0, ringId = 0 } = currentNest();
    uiManager.open(UI.LoverLetterPreview, { fromUid: uid, toUid: mateUid, letter, ringId });
  }
}
