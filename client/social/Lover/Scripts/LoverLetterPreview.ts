/*
 * Shows a finished letter and sends it as a proposal. Sender, receiver, text and ring come as
 * route params, while the nest context serves to move the nest on to waiting after success. A
 * proposal that was not carried out leaves the view open and the stage unchanged.
 */
import { component, type SoundClip } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { LoverStage } from "client/Scripts/Service/Interface";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import type { LetterPaper } from "./LetterPaper";
import { currentNest, ringsLeft } from "./nest";

interface Letter {
  fromUid: number;
  toUid: number;
  letter: string;
  ringId: number;
}

/** The last look at a proposal before it is sent. */
@component("LoverLetterPreview")
export class LoverLetterPreview extends UIView<Letter> {
  paper!: LetterPaper;
  chime!: SoundClip;
  /** The context is read at once, since the player can visit another nest by way of the avatar. */
  private readonly nest = currentNest();

  override init({ fromUid, toUid, letter, ringId }: Letter): void {
    this.paper.show(fromUid, toUid, letter, ringId);
  }

  @noRepeat()
  async onInvite(): Promise<void> {
    const { fromUid, toUid, letter, ringId } = this.route.params;
    // Counted before the request goes out, because isDone compares with the old number: 2 rings
    // before and 1 afterwards show that the proposal has used one.
    const before = ringsLeft(ringId);
    const proposal = Api.proposeMarriage({ target_uid: toUid, ring_id: ringId, msg: letter });
    if (!(await carriedOut(proposal, { isDone: () => ringsLeft(ringId) < before }))) return;
    uiManager.toast("发送成功");
    AudioUtil.playAudio(this.chime);
    this.nest.nextStage({ stage: LoverStage.WaitConfirm, uid: fromUid, mateUid: toUid, ringId });
    this.close();
  }
}
