import { component, type EditBox } from "engine";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";

const LONGEST_WORD = 6;

/** Asks for the word that everybody reads with a broadcast gift. */
@component("GiftDanmuAlert")
export class GiftDanmuAlert extends UIView<{ inputCallback: (word: string) => unknown }> {
  input!: EditBox;

  onBtnClick(): void {
    const word = this.input.text.trim();
    if (word.length > LONGEST_WORD) return uiManager.toast("请输入正确长度的赠言");
    this.route.params.inputCallback(word);
    this.close();
  }
}
