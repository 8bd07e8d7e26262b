/*
 * Edits a draft of the player's profile and sends it in one request. The draft is filled in init,
 * and the input handlers merge their values into it through change, which also updates the cost
 * tip. On saving, a newly picked avatar is uploaded first, then the draft is sent, and the
 * accepted changes are merged into Account's record. Whether a change costs coins depends on
 * comparing the draft with that record.
 */
import { component, type EditBox, type Label, type Toggle } from "engine";
import type { ImageComp } from "client/Scripts/Component/ImageComp";
import type { ChosenMedia } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { PrivilegeId, UploadImgType } from "client/Scripts/Service/Constant";
import type { ProfileValues } from "client/Scripts/Service/routes/profile";
import { Account } from "client/Scripts/Store/Account";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { VipStore } from "client/Scripts/Store/VipStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { carriedOut, hasPaid } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { uploadOwnFile } from "client/Scripts/Utils/uploads";
import { Util } from "client/Scripts/Utils/Util";

const LONGEST_VIDEO_SECONDS = 10;
/**
 * This is 10,485,760 bytes; a file of exactly this size still passes, because objectionTo refuses
 * only larger ones.
 */
const LARGEST_FILE_BYTES = 10 * 1024 * 1024;
/** In Chinese characters. */
const LONGEST_NICKNAME = 8;
/** Coins for a new avatar or gender, once the free change is used. */
const CHANGE_PRICE = 600;
const fallback = "Common|Texture/avatar_default";

/** Changes the player's avatar, nickname, city, gender and bio. */
@component("ProfileEdit")
export class ProfileEdit extends UIView<UserInfo> {
  picture!: ImageComp;
  nicknameBox!: EditBox;
  bioBox!: EditBox;
  cityLabel!: Label;
  /** Their nodes are named by the gender's number. */
  genderToggles: Toggle[] = [];
  costTip!: Label;

  /**
   * The draft is a new object from valuesOf, so typing does not alter the UserInfo that was passed
   * in.
   */
  private params!: ProfileValues;
  /** The new avatar, while it is only on the device. */
  private chosenFile: ChosenMedia | null = null;
  private video = { is_dynamic_avatar: false, first_frame: "" };

  override init(user: UserInfo): void {
    const { avatar, nickname, city, gender, signature } = (this.params = valuesOf(user));
    this.picture.render(avatar, { fallback });
    this.nicknameBox.text = nickname;
    this.bioBox.text = signature;
    this.cityLabel.text = city || "请选择城市";
    // A node named "1" is checked when the gender is 1, so renaming these nodes breaks both this
    // and onGenderChanged.
    for (const toggle of this.genderToggles) toggle.check(Number(toggle.node.name) === gender);
  }

  async onChooseImage(): Promise<void> {
    if (!platform.canPickMedia) return uiManager.toast("当前平台暂不支持更换头像");
    const [, files] = await platform.chooseMedia(1);
    const file = files?.[0];
    // A choice that yields no file ends here without a message, as does one that returns after the
    // view is gone.
    if (!file || !this.valid) return;
    const objection = objectionTo(file);
    if (objection) return uiManager.toast(objection);
    this.chosenFile = file;
    this.picture.render(file.tempFilePath, { fallback, video: file.fileType === "video" });
    // The path on the device stands in the draft until onSave uploads the file. It differs from
    // the stored address, so the cost tip already counts the new picture.
    this.change({ avatar: file.tempFilePath });
  }

  onNicknameChanged(): void {
    this.nicknameBox.text = Util.strClamp(this.nicknameBox.text, LONGEST_NICKNAME, "");
    this.change({ nickname: this.nicknameBox.text });
  }

  onShowCityPicker(): void {
    const { city, province } = this.params;
    uiManager.open(UI.CityPicker, {
      city,
      province,
      onConfirm: (place) => {
        this.cityLabel.text = place.city;
        this.change(place);
      },
    });
  }

  onGenderChanged(toggle: Toggle): void {
    this.change({ gender: Number(toggle.node.name) });
  }

  onBioChanged(): void {
    this.change({ signature: this.bioBox.text });
  }

  @noRepeat()
  async onSave(): Promise<void> {
    // The box hands over the nickname when it loses the focus.
    if (this.nicknameBox.editing) this.nicknameBox.blur();
    // A nickname made only of spaces counts as empty.
    if (!this.params.nickname.trim()) return uiManager.toast("昵称不能为空");
    // The upload has to finish before the draft is copied below, because it replaces the device
    // path in it with the uploaded address. After a failure chosenFile is kept, so the next save
    // tries again.
    if (this.chosenFile && !(await this.upload(this.chosenFile))) return uiManager.toast("图片上传失败");
    // Spreading keeps the key order of the draft, and overwriting signature does not move it. That
    // matters because isSaved compares JSON text, where another order would read as a difference.
    const values = { ...this.params, signature: this.params.signature.trim() };
    // Read once, before the request: when Account's record later holds the new avatar and gender,
    // the getter would find no difference and answer false.
    const { isCharged } = this;
    const request = Api.updateProfile({ ...values, ...this.video });
    // A free change does not show in the purse.
    const isSaved = () =>
      JSON.stringify(valuesOf(Account.getUserInfo() as UserInfo)) === JSON.stringify(values);
    if (!(await carriedOut(request, { isDone: isCharged ? hasPaid("coin", CHANGE_PRICE) : isSaved }))) return;
    // Awaiting the same promise again sends nothing new. The answer can be null, hence the tests
    // on it below.
    const [, answer] = await request;
    // Nickname, avatar and bio may wait for a review: the card fetches them from the server.
    const { province, city, gender } = values;
    // Setting update_profile marks the free change as used, so from now on isCharged asks coins
    // for another avatar or gender.
    const changes = {
      area: { province, city },
      gender,
      update_profile: true,
      ...(isCharged && answer && { coin: answer.coin }),
    };
    Account.setUserInfo({ ...(Account.getUserInfo() as UserInfo), ...changes });
    if (answer?.need_audit) uiManager.toast("提交成功，请耐心等待审核~");
    this.close();
  }

  /**
   * With update_profile set, a new avatar or gender is charged, while a new nickname, city or bio
   * alone is free. A missing gender counts as 0, as in valuesOf, so it is not mistaken for a
   * change.
   */
  private get isCharged(): boolean {
    const { update_profile, avatar, gender = 0 } = Account.getUserInfo();
    return !!update_profile && (this.params.avatar !== avatar || this.params.gender !== gender);
  }

  private change(values: Partial<ProfileValues>): void {
    Object.assign(this.params, values);
    this.costTip.text = this.isCharged ? `本次修改需要${CHANGE_PRICE}金币` : "本次修改免费";
  }

  /** A failure leaves everything as it was. */
  private async upload({ tempFilePath, thumbTempFilePath, fileType }: ChosenMedia): Promise<boolean> {
    const isVideo = fileType === "video";
    const avatar = await uploaded(tempFilePath, fileType);
    const still = avatar && isVideo && thumbTempFilePath ? await uploaded(thumbTempFilePath, "image") : "";
    // Only null means that the still failed to upload. An image, or a video without a thumbnail,
    // needs no second upload and passes.
    if (!avatar || still === null) return false;
    this.params.avatar = avatar;
    this.video = { is_dynamic_avatar: isVideo, first_frame: still };
    this.chosenFile = null;
    return true;
  }
}

/**
 * Maps the record's names to those of the request, where sign becomes signature and area is
 * flattened. Missing parts get defaults, so two records can be compared field by field.
 */
function valuesOf({ avatar, nickname, area, gender = 0, sign = "" }: UserInfo): ProfileValues {
  const { city = "", province = "" } = area ?? {};
  return { avatar, nickname, city, province, gender, signature: sign };
}

/**
 * Gives the first objection that applies, or null for an acceptable file: a 12-second video is
 * refused for its length, whatever its size.
 */
function objectionTo({ duration, fileType, size }: ChosenMedia): string | null {
  if (duration > LONGEST_VIDEO_SECONDS) return "视频时长不能超过10秒";
  if (fileType === "video" && !VipStore.hasPrivilege(PrivilegeId.AnimatedAvatar))
    return "您的vip等级暂不支持动态头像";
  return size > LARGEST_FILE_BYTES ? "头像大小不能超过10MB" : null;
}

async function uploaded(path: string, type: ChosenMedia["fileType"]): Promise<string | null> {
  const [, url] = await withSpinner(uploadOwnFile(UploadImgType.Avatar, path, type));
  return url;
}
