/*
 * Shows the player's switches and account data and carries out changes to them. Every switch is
 * saved through `store`; the one for the game state also goes to the server and is put back when
 * refused. Host buttons would cover dialogs, so they are hidden before one opens and shown again
 * by `onTop` or `hideFor`. Leaving the page also calls off a customer service request that is
 * still under way.
 */
import { component, type Label, type Node, type Toggle } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { jsBridge } from "client/FirstScene/scripts/JsBridge";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { openCustomerService } from "client/Scripts/CustomerService/CustomerService";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { EAudioBgmName } from "client/Scripts/Utils/AudioName";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { Need } from "client/Scripts/Utils/need";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { voip } from "client/Scripts/Utils/Voip2";
import type { HostButtons } from "./HostButtons";

/**
 * Visible is 0, so a state has to be compared with these constants and never used as a truth
 * value.
 */
const [VISIBLE, HIDDEN] = [0, 1];
const TAPS_TO_REVEAL = 3;

@component("Setting")
export class Setting extends UIView {
  phone!: Label;
  realName!: Label;
  realNameArrow!: Node;
  voice!: Toggle;
  music!: Toggle;
  shake!: Toggle;
  gameState!: Toggle;
  version!: Label;
  changeNet!: Label;
  hostButtons!: HostButtons;

  private versionClickCount = 0;
  private customerServiceVersion = 0;
  private readonly status = new Need(
    this,
    () => Api.getGameStateVisible(),
    ({ visible_state }) => this.showGameState(visible_state),
  );
  private readonly change = new Latest(this);

  override onLoad(): void {
    const { isOpenVoice, isOpenMusic, isOpenShake, StatusVisible } = Account.getUserSetting();
    this.voice.checked = isOpenVoice;
    this.music.checked = isOpenMusic;
    this.shake.checked = isOpenShake;
    this.gameState.checked = StatusVisible === VISIBLE;
    this.version.text = Enviroment.clientVersion;
    this.showAccount();
  }

  override onTop(): void {
    // The number may have been changed in a dialog that lay over this page.
    this.showAccount();
    this.hostButtons.show();
  }

  override onDisable(): void {
    this.customerServiceVersion++;
  }

  private showAccount(): void {
    const name = Account.getVerifyName();
    // 13800001234 becomes 138****1234. Without a match for eleven digits in a row the text stays
    // as it is, and without a number it is empty.
    this.phone.text = (Account.getBindPhone() ?? "").replace(/(\d{3})\d{4}(\d{4})/, "$1****$2");
    this.realName.text = name ? `已实名（${name}）` : "";
    this.realNameArrow.active = !name;
  }

  // ---- switches

  onOpenVoice({ checked }: Toggle): void {
    store({ isOpenVoice: checked });
  }

  onOpenMusic({ checked }: Toggle): void {
    store({ isOpenMusic: checked });
    // Inside a party room, where `rid` is above 0, switching on takes the other branch too, so the
    // main music stays off.
    if (checked && !(PartyStore.roomInfo.rid > 0)) BgmMgr.playBgm(EAudioBgmName.MainBgm);
    else BgmMgr.stopBgm(EAudioBgmName.MainBgm);
  }

  onOpenShake({ checked }: Toggle): void {
    store({ isOpenShake: checked });
  }

  async onOpenGameState({ checked }: Toggle): Promise<void> {
    const state = checked ? VISIBLE : HIDDEN;
    const change = Api.setGameStateVisible(state);
    // An answer that is still on its way has the setting from before the change.
    this.status.drop();
    // Of several quick taps only the last may move the switch back. A granted change is stored
    // even if a later tap has overtaken it.
    const isCurrent = (await this.change.of(change)) !== GONE;
    // A refusal restores the stored state, not the opposite of the tap. From on, two refused taps
    // go off and on again; reversing the second would wrongly end at off.
    if (await granted(change)) store({ StatusVisible: state });
    else if (isCurrent) this.showGameState(Account.getUserSetting().StatusVisible);
  }

  /** As the server knows it, which is what a refused change falls back to. */
  private showGameState(state: number): void {
    store({ StatusVisible: state });
    this.gameState.checked = state === VISIBLE;
  }

  // ---- account

  onBindPhone(): void {
    // Nothing waits for this dialog here; `onTop` shows the buttons again when it closes.
    this.hostButtons.hide();
    uiManager.open(UI.BindPhoneAlert);
  }

  async onShowCertDialog(): Promise<void> {
    if (Account.isVerified()) return uiManager.toast("您已经实名认证过了~");
    const dialog = UIUtil.getInstance().showCertificationDialog("自行实名认证");
    // It rejects when the player closes it.
    await this.hostButtons.hideFor(dialog.catch(() => undefined));
    if (this.valid) this.showAccount();
  }

  @noRepeat()
  async onTapCustomerService(): Promise<void> {
    // Remembered at the tap: once the page is disabled the numbers differ, and `isWanted` turns
    // false even if the page is shown again later.
    const version = this.customerServiceVersion;
    const isWanted = () => this.valid && version === this.customerServiceVersion;
    await openCustomerService({ user: Account.getUserInfo() }, isWanted);
  }

  @noRepeat()
  onOpenPrivacy(): Promise<void> {
    return this.hostButtons.hideFor(UIUtil.getInstance().showPrivacy("privacy", true));
  }

  @noRepeat()
  onOpenUserAgreement(): Promise<void> {
    return this.hostButtons.hideFor(UIUtil.getInstance().showPrivacy("", true));
  }

  onSwitchAccount(): void {
    // The login must be gone before the restart, which would otherwise find it and go on with the
    // same account.
    StorageUtil.removeItem(StorageType.AuthInfo);
    if (platform.isNative) {
      jsBridge.logoutCustomerService();
      voip.exitRoom(voip.getCurrentRid());
    }
    platform.relaunch();
  }

  // ---- for debug accounts

  async onVersionClick(): Promise<void> {
    // Compared for equality, so a fourth tap does not ask the server again while this page lives.
    if (++this.versionClickCount !== TAPS_TO_REVEAL) return;
    const powers = await granted(Api.getUserPowerInfo());
    if (!powers) return;
    if (powers.debug_power && this.valid) this.showChangeNet();
  }

  private showChangeNet(): void {
    this.changeNet.node.parent!.active = true;
    // The label names where a tap leads, not the present choice: with `isDev` set it offers 正式服.
    this.changeNet.text = `切换到${StorageUtil.getItem(StorageType.isDev) ? "正式服" : "测试服"}`;
  }

  onChangeNetClick(): void {
    const isDev = !StorageUtil.getItem(StorageType.isDev);
    StorageUtil.setItem(StorageType.isDev, isDev);
    StorageUtil.removeItem(StorageType.AuthInfo);
    if (platform.isNative) jsBridge.hostTypeChange(isDev ? "debug" : "release");
    this.showChangeNet();
    uiManager.toast("请重启游戏");
  }
}

/**
 * Merges into the settings as they are at this moment, so a late answer does not undo what another
 * switch has saved meanwhile.
 */
function store(changes: Partial<ReturnType<typeof Account.getUserSetting>>): void {
  Account.setUserSetting({ ...Account.getUserSetting(), ...changes });
}
