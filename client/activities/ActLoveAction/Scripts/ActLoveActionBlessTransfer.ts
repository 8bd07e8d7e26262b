/*
 * Lets the player choose a blessing and pass it on, and keeps the count of leaves left. init
 * builds the options from the opener's words and shows the opener's count; later answers about the
 * player's activities reach recount, which corrects it. A tap on an option sets the word that
 * onTransfer sends. The count goes through showCount, so that the field, the text and the button's
 * look stay in step.
 */
import { countOwn, hasFewerThan } from "client/activities/Activity/Scripts/countOwn";
import { component, Label, type Node, type ScrollView } from "engine";
import { LOVE_ACTION, type ActivityItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";
import { Need } from "client/Scripts/Utils/need";
import { initTransformChilds } from "client/Scripts/Utils/util/nodes";
import type { BlessStanding } from "./records";

/**
 * What the opener must pass; the page takes both values from its record.
 */
interface Params {
  blessWordList: string[];
  remain_match_count: number;
}

/** Picks a blessing, and passes it on with one of the day's leaves. */
@component("ActLoveActionBlessTransfer")
export class ActLoveActionBlessTransfer extends UIView<Params> {
  words!: ScrollView;
  wordOptionsNode!: Node;
  currentWordLabel!: Label;
  remainMatchCount!: Label;
  btn!: Node;

  private count = 0;
  /**
   * Empty until an option is tapped. The tick that init puts on the first option does not choose
   * it.
   */
  private word = "";
  /** The opener brings the count. */
  private readonly records = new Need(this, () => ApiAct.getActUserInfo(), this.recount, { known: true });

  override init({ blessWordList, remain_match_count }: Params): void {
    // Must come before the loop, which takes the option for each word by its index.
    initTransformChilds(this.blessWordContainer, blessWordList.length);
    for (const [index, word] of blessWordList.entries()) {
      const option = this.blessWordContainer.children[index]!;
      option.first(Label)!.text = word;
      this.listen(option, "click", () => this.pick(word, index));
    }
    this.markSelected(0);
    this.showCount(remain_match_count);
  }

  onToggleWordOptions(): void {
    this.wordOptionsNode.active = !this.wordOptionsNode.active;
  }

  @noRepeat()
  async onTransfer(): Promise<void> {
    if (!this.word) return uiManager.toast("请选择祝福词");
    // Worked out before the wait, because a recount may lower the field meanwhile and a later
    // subtraction would take the same leaf twice. From 3 leaves this is 2, whichever comes first.
    const left = this.count - 1;
    const leavesIn = ({ special_act }: ActivityItem<BlessStanding>) => special_act?.remain_match_count;
    // Settles whether a call without an answer was carried out after all: if the server's own
    // count is below the one before the tap, say 2 against 3, the leaf has gone.
    const isDone = hasFewerThan(this.count, () => countOwn(leavesIn));
    if (!(await carriedOut(ApiAct.matchBlessWord(this.word), { isDone }))) return;
    // The sheet may be closed by now. The popup still opens, since the leaf was passed either way.
    if (this.valid) this.showCount(left);
    await uiManager.open(UI.ActLoveActionBlessSuccess);
  }

  private get blessWordContainer(): Node {
    return this.words.content!;
  }

  /**
   * The toggle at the end closes the list, because an option can be tapped only while the list is
   * open.
   */
  private pick(word: string, index: number): void {
    this.currentWordLabel.text = this.word = word;
    this.markSelected(index);
    this.onToggleWordOptions();
  }

  /**
   * Goes over all the options, so the former choice loses its colour and its tick in the same
   * pass.
   */
  private markSelected(selected: number): void {
    for (const [index, option] of this.blessWordContainer.children.entries()) {
      option.first(Label)!.node.color = index === selected ? 0x00a6ac : 0xffffff;
      option.find("Checked")!.active = index === selected;
    }
  }

  private recount({ act_array }: { act_array: ActivityItem[] }): void {
    const record = act_array.find(({ act_id }) => act_id === LOVE_ACTION);
    const standing = (record as ActivityItem<BlessStanding> | undefined)?.special_act;
    // An answer without this activity leaves the known count standing.
    if (standing) this.showCount(standing.remain_match_count);
  }

  /**
   * At 0 the button turns grey; at 1 or more it has its colours.
   */
  private showCount(count: number): void {
    this.count = count;
    this.remainMatchCount.text = `今日还可传递${count}次`;
    GrayUtil.changeGrayEffect(this.btn, count <= 0);
  }
}
