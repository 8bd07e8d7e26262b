import { component, Component, systemEvents, type Label, type Node } from "engine";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { DailyShare } from "client/Scripts/PlatformShare/PlatformShare";
import { Api } from "client/Scripts/Service/Api";
import { AdType, GamePlayType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { CARD_RECORDERS, RECORDER_SHARES_A_DAY } from "client/Scripts/Service/GameConfig";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { startMatching } from "client/Scripts/Store/teamLobby";
import { propUseStatusKey, TeamStore } from "client/Scripts/Store/TeamStore";
import { granted } from "client/Scripts/Utils/carriedOut";
import { Need } from "client/Scripts/Utils/need";
import { observe } from "client/Scripts/Utils/observe";
import { RewardVideo } from "client/Scripts/Utils/RewardVideo";
import { preventMoreTap } from "client/Scripts/Utils/util/control";
import { CHOSEN } from "./MatchPropItem";

/** Keeps the lobby's props up to date, and offers a free card recorder: for a share, and then for a video. */
@component("CardRecorderOffer")
export class CardRecorderOffer extends Component {
  propArea!: Node;
  shareButton!: Node;
  shareCountLabel!: Label;
  videoButton!: Node;

  private video!: RewardVideo;
  /** Until they are known, the player may have a recorder already. */
  private readonly props = new Need(
    this,
    () => (this.propArea.active ? TeamStore.updateProps() : null),
    this.setPropGetterVisible,
  );
  /** A share that was begun elsewhere earns no recorder. */
  private isSharing = false;

  override onLoad(): void {
    this.video = RewardVideo.of(this, AdType.FreeProp, "必须看完视频才能领取记牌器~");
    this.listen(systemEvents, CustomMessage.DaylyShare, this.onShareSuccess);
  }

  override onEnable(): void {
    this.propArea.active = TeamStore.teamInfo.gameType === GamePlayType.Diru;
    observe(this.whileEnabled, this.setPropGetterVisible);
  }

  onShare(): void {
    this.isSharing = true;
    DailyShare.share();
  }

  watchVideoForProp(): void {
    preventMoreTap(() => void this.earnByVideo(), "card_record");
  }

  private setPropGetterVisible(): void {
    const shares = TeamStore.shareGetPropTimes;
    const isOffered = isRecorderOffered() && !!this.props.answer;
    const canShare = platform.canShare && shares < RECORDER_SHARES_A_DAY;
    this.shareButton.active = isOffered && canShare;
    this.videoButton.active = isOffered && !canShare;
    // Beside an offer there is room for two cards at their full size.
    this.propArea.scale = isOffered && TeamStore.propList.length > 2 ? 0.8 : 1;
    this.shareCountLabel.text = `每日${shares}/${RECORDER_SHARES_A_DAY}次`;
  }

  private async onShareSuccess(): Promise<void> {
    if (!this.isSharing) return;
    this.isSharing = this.shareButton.active = false;
    const { betLevel } = TeamStore.teamInfo;
    if (await granted(Api.shareForProp())) await chooseRecorder(betLevel);
    if (this.valid) this.setPropGetterVisible();
  }

  private async earnByVideo(): Promise<void> {
    const { betLevel } = TeamStore.teamInfo;
    if (!(await this.video.earn(() => Api.videoCardRecordReward(betLevel)))) return;
    await chooseRecorder(betLevel);
    if (this.valid) startMatching();
  }
}

function isRecorderOffered(): boolean {
  const { owner, gameType, betLevel } = TeamStore.teamInfo;
  const recorder = CARD_RECORDERS[betLevel];
  const isWaiting = gameType === GamePlayType.Diru && !TeamStore.isMatching && !TeamStore.isGaming;
  const hasOne = TeamStore.propList.some(({ prop_id }) => prop_id === recorder);
  return (
    Account.isSelf(owner) && isWaiting && !!recorder && !hasOne && recorder in ConfigStore.getPropStore()
  );
}

/** Puts the recorder that has just been earned among the props for the next match. */
async function chooseRecorder(betLevel: number): Promise<void> {
  // The device's last choice wins over the server's, and must not put this one away.
  StorageUtil.setItem(propUseStatusKey(CARD_RECORDERS[betLevel]!), CHOSEN);
  await TeamStore.updateProps();
}
