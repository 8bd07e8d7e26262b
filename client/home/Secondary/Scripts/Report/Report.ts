/*
 * Collects a reason, a note and up to nine pictures or videos about a player and sends them as one
 * report. Files are uploaded as soon as they are chosen, and each success becomes a thumbnail cell
 * and an entry in one list, which the counter, the preview and the submission read. The cells
 * report taps by events that carry the same Proof object as the list, so entries are found by
 * identity. A report without proof is not sent, and the page closes once the server has accepted
 * it.
 */
import {
  component,
  type EditBox,
  type Label,
  type Node,
  type NodeEvent,
  type Prefab,
  type Sprite,
} from "engine";
import type { ChosenMedia } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { UploadImgType } from "client/Scripts/Service/Constant";
import { AppContext } from "client/Scripts/Store/AppContext";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { observe } from "client/Scripts/Utils/observe";
import { uploadOwnFile } from "client/Scripts/Utils/uploads";
import { ReportPreviewItem, type Proof } from "./ReportPreviewItem";

export const REASONS = ["不文明发言/辱骂", "色情/广告", "刷屏捣乱", "开黑/作弊", "恶意挂机", "其他"] as const;
const MOST_PROOFS = 9;

interface ReportParams {
  targetUser: Pick<UserInfo, "uid" | "nickname" | "avatar">;
  /** Appended to the player's note. */
  extraContent?: string;
}

/** Reports a player to the staff, with pictures or videos as proof. */
@component("Report")
export class Report extends UIView<ReportParams> {
  targetAvatarSprite!: Sprite;
  targetNameLabel!: Label;
  reportTypeLabel!: Label;
  proofNumLabel!: Label;
  reportNotEditBox!: EditBox;
  reportItemPrefab!: Prefab<ReportPreviewItem>;
  reportItemContainer!: Node;
  uploadBtnNode!: Node;
  private medias: Proof[] = [];

  override onLoad(): void {
    this.listen(this.node, "report-item-preview", this.onPreview);
    this.listen(this.node, "report-item-remove", this.onRemove);
  }

  override init({ targetUser }: ReportParams): void {
    // Prefers the cached user and falls back on the opener's copy, which is why the parameters
    // carry a name and an avatar besides the uid.
    observe(this, () => {
      const { uid, nickname, avatar } = UserCache.getUserInfo(targetUser.uid) ?? targetUser;
      ImageUtil.loadAvatar(this.targetAvatarSprite, avatar);
      this.targetNameLabel.text = `${nickname}（${uid}）`;
    });
  }

  async showActionSheet(): Promise<void> {
    const index = await platform.showActionSheet([...REASONS]);
    // A negative index leaves the label alone. The label is also where the choice is kept:
    // submitReport sends its text as the content.
    if (index >= 0 && this.valid) this.reportTypeLabel.text = REASONS[index] ?? REASONS[0];
  }

  async chooseMedia(): Promise<void> {
    // With seven proofs there is room for two. The number goes to the picker, and the slice below
    // holds to it even if more files come back.
    const room = MOST_PROOFS - this.medias.length;
    if (room <= 0) return;
    const [error, files] = await platform.chooseMedia(room);
    if (error) uiManager.toast("选择图片失败");
    else await this.addProofs(files.slice(0, room));
  }

  @noRepeat()
  async submitReport(): Promise<void> {
    if (!this.medias.length) return uiManager.toast("请上传证据");
    const { targetUser, extraContent = "" } = this.route.params;
    // Picks the addresses of one kind and joins them with commas: images a and b with a video c
    // give "a,b" for images and "c" for videos. A kind without proofs gives an empty string.
    const urlsOf = (kind: Proof["type"]) =>
      this.medias.flatMap(({ type, url }) => (type === kind ? url : [])).join();
    const request = Api.submitReport({
      target_uid: targetUser.uid,
      content: this.reportTypeLabel.text,
      proof_img: urlsOf("image"),
      proof_video: urlsOf("video"),
      note: this.reportNotEditBox.text + extraContent,
      source: AppContext.scene,
    });
    // Without the server's consent the page stays open with everything filled in, so the player
    // can submit again.
    if (!(await granted(request))) return;
    uiManager.toast("举报已提交，请耐心等待工作人员审核");
    this.close();
  }

  private async addProofs(files: readonly ChosenMedia[]): Promise<void> {
    let isOneLost = false;
    // Uploads one file after another, so the loading text can count them and the cells keep the
    // order of choice.
    for (const [index, { tempFilePath, fileType: type }] of files.entries()) {
      platform.showLoading(`上传中 ${index + 1}/${files.length}`);
      const [error, url] = await uploadOwnFile(UploadImgType.Report, tempFilePath, type);
      // A second choice, made during the uploads, may have taken the last places.
      if (!this.valid || this.medias.length === MOST_PROOFS) break;
      // One failure does not end the loop: if the second of three files fails, the first and third
      // are still added and a single toast follows.
      if (error) isOneLost = true;
      else this.addProof({ url, type, poster: posterOf(url, type) });
    }
    // Reached after a break too, so the loading sign also goes away when the page was closed
    // during an upload.
    platform.hideLoading();
    if (isOneLost) uiManager.toast("图片上传失败");
  }

  private addProof(proof: Proof): void {
    const cell = this.reportItemPrefab.create();
    this.reportItemContainer.append(cell);
    // The cell and the list must hold the same object, not equal copies, because removal and
    // preview compare references.
    cell.need(ReportPreviewItem).init(proof);
    this.medias.push(proof);
    this.updateProofNum();
  }

  private onRemove(event: NodeEvent<Proof>): void {
    event.stop();
    event.target.destroy();
    // Compares objects and not addresses, so two entries with the same address would still be
    // removed one at a time.
    this.medias = this.medias.filter((proof) => proof !== event.data);
    this.updateProofNum();
  }

  private onPreview(event: NodeEvent<Proof>): void {
    event.stop();
    platform.previewMedia({ sources: this.medias, current: this.medias.indexOf(event.data) });
  }

  private updateProofNum(): void {
    this.proofNumLabel.text = `${this.medias.length}/${MOST_PROOFS}`;
    // The upload button disappears at nine proofs and comes back when one is removed.
    this.uploadBtnNode.active = this.medias.length < MOST_PROOFS;
  }
}

function posterOf(url: string, type: Proof["type"]): string {
  // Both thumbnails come from the address of the uploaded file itself: a video's query asks for a
  // JPG frame at offset 0, and an image is cropped.
  return type === "video" ? `${url}?vframe/jpg/offset/0/w/200/h/200` : ImageUtil.qnCrop(url, 200);
}
