/*
 * Renders one mail as a list row and runs the action behind its link. `init` keeps the mail, fills
 * the labels and the picture, and works out the row's height from the laid-out text. `onJump`
 * reads that stored mail and branches on its `extra_type`: it opens a page, claims a reward or
 * starts customer service. A claim marks the mail's own jump object as received and runs `init`
 * again, so `init` has to come before a tap on the link.
 */
import { component, Component, type Label } from "engine";
import { showChips } from "client/Scripts/BundleScripts/Activity/showChips";
import type { ImageComp } from "client/Scripts/Component/ImageComp";
import { openCustomerService } from "client/Scripts/CustomerService/CustomerService";
import { LOVE_ACTION, LOVE_SKY } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { MailExtraType, outcomeOf, type MailJump, type MailRecord } from "client/Scripts/Service/mail";
import type { DivorceRecord, ProposalRecord } from "client/Scripts/Service/routes/lover";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { openNest } from "client/Scripts/Utils/openNest";
import { tellTime } from "client/Scripts/Utils/tellTime";
import { Util } from "client/Scripts/Utils/Util";

export interface Mail extends MailRecord {
  jump: MailJump | null;
}

/** Design units. The frame is what a row takes beside its text. */
const [FRAME_HEIGHT, PICTURE_ROW_HEIGHT, JUMP_HEIGHT, JUMP_GAP] = [104, 240, 44, 16];
const TEXT_WIDTH = { alone: 622, besidePicture: 460 };

/** A mail. Its origin is at its top. */
@component("NoticeItem")
export class NoticeItem extends Component {
  title!: Label;
  time!: Label;
  text!: Label;
  picture!: ImageComp;
  jumpLabel!: Label;
  private mail!: Mail;
  /** A change of this count cancels a pending opening of customer service. */
  private timesDisabled = 0;

  override onDisable(): void {
    this.timesDisabled++;
  }

  init(mail: Mail): void {
    const { title, content, pic, create_time, jump } = (this.mail = mail);
    const [text, link] = [this.text.node, this.jumpLabel.node];
    this.title.text = Util.strClamp(title, 15);
    tellTime(this.time, () => Util.calculateTime(create_time * 1000));
    this.picture.node.active = !!pic;
    if (pic) this.picture.render(pic, { fallback: "Common|Texture/avatar_default" });
    // Width and content are both set before `text.height` is read below, because the link's place
    // and the row's height are computed from it.
    text.width = pic ? TEXT_WIDTH.besidePicture : TEXT_WIDTH.alone;
    this.text.text = content;
    // A jump without an `extra_type` counts as no link, and the row then gets no extra height for
    // it.
    link.active = !!jump?.extra_type;
    // Larger y is higher, so the link goes under the text's lower edge: a text at y -60 with
    // height 100 puts it at -60 - 100 - 16 = -176.
    link.y = text.y - text.height - JUMP_GAP;
    this.jumpLabel.text = jumpText(jump);
    // The picture sets a minimum and the link is added on top. Text 100 high with a picture and a
    // link gives max(204, 240) + 44 = 284; without the picture it is 204 + 44 = 248.
    this.node.height =
      Math.max(FRAME_HEIGHT + text.height, pic ? PICTURE_ROW_HEIGHT : 0) + (link.active ? JUMP_HEIGHT : 0);
  }

  onJump(): unknown {
    const { id, jump } = this.mail;
    switch (jump?.extra_type) {
      case MailExtraType.ACT_INVITE_SUCCESS:
        return jump.received ? uiManager.open(UI.ActPage) : this.claim(id, jump);
      case MailExtraType.MARRIAGE_PROPOSE:
        // A proposal that already has an outcome opens nothing; `isUndecided` has then shown that
        // outcome as a toast.
        return isUndecided(jump) && uiManager.open(UI.LoverProposeMarriage, jump as ProposalRecord);
      case MailExtraType.MARRIAGE_BREAK:
        return isUndecided(jump) && uiManager.open(UI.LoverProposeDivorce, jump as DivorceRecord);
      case MailExtraType.MARRIAGE_USE_RING:
        // The server is asked: the player's own record does not know yet that a proposal was accepted.
        return openNest(Account.getUid(), this);
      case MailExtraType.VIP_UPDATE:
      case MailExtraType.VIP_REBATE:
        return uiManager.open(UI.Vip);
      case MailExtraType.ACT_LOVE_SKY_CONFIRM_STAR_NAME:
        return uiManager.open(UI.ActPage, { targetActId: LOVE_SKY, anchor: "星星命名确认" });
      case MailExtraType.ACT_LOVE_ACTION_MATCH_SUCCESS:
        return uiManager.open(UI.ActPage, { targetActId: LOVE_ACTION, anchor: "匹配成功" });
      case MailExtraType.CUSTOMER_MSG:
        return this.openService();
      default:
        return undefined;
    }
  }

  @noRepeat()
  private async claim(mailId: number, jump: MailJump): Promise<void> {
    const answer = await granted(ApiAct.receiveInviteReward(jump.act_id ?? 0, mailId));
    if (!answer) return;
    // The flag is written into the mail's own data, so later draws of this mail show the reward as
    // received and a tap opens the activity page instead of claiming again.
    jump.received = true;
    // The row may be gone, or hold another mail, once the answer arrives. It therefore redraws
    // whatever mail it holds now, while the chips below are shown in either case.
    if (this.valid) this.init(this.mail);
    showChips(answer.chip_array?.map(({ id }) => id) ?? []);
  }

  @noRepeat()
  private async openService(): Promise<void> {
    // The count is remembered before the wait. If the row is disabled meanwhile, the numbers
    // differ and `isWanted` turns false, even when the row has been enabled again since.
    const asked = this.timesDisabled;
    const isWanted = () => this.running && asked === this.timesDisabled;
    await openCustomerService({ user: Account.getUserInfo() }, isWanted, () => Account.getAuthInfo());
  }
}

function jumpText(jump: MailJump | null): string {
  if (jump?.extra_type !== MailExtraType.ACT_INVITE_SUCCESS) return "查看详情 >";
  return jump.received ? "奖励已领取 >" : "领取奖励 >";
}

/**
 * More than a test: when an outcome exists it is also toasted, so call this once per tap.
 */
function isUndecided(proposal: MailJump): boolean {
  const outcome = outcomeOf(proposal);
  if (outcome) uiManager.toast(outcome);
  return !outcome;
}
