import { component, Component, Sprite, type Node, type SpriteFrame, type TouchEvent } from "engine";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { BetLevelName, getGameReportName } from "client/Scripts/Service/ConstantName";
import { RecordModeName } from "client/Scripts/Service/gameHistory";
import { AppContext } from "client/Scripts/Store/AppContext";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { TeamHelper, TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { clickInterval } from "client/Scripts/Utils/decorators";
import { react } from "client/Scripts/Utils/observe";
import { DeviceState, voip, type VoiceWishes } from "client/Scripts/Utils/Voip2";
import { checkVoipPermission } from "client/Scripts/Utils/voipPermission";
import { genVoipRid, getVoipSceneFromVoipRid, VoipScene, voipState } from "client/Scripts/Utils/VoipState";

const { Game, Party } = VoipScene;
const [TAP_GAP_MS, SWITCH_GAP_MS] = [200, 5000];

/** The tab that was chosen last. It outlives the toolbar, so that a choice made in the lobby holds at the table. */
let lastVoipTab: VoipScene | null = null;

/** The toolbar's microphone and speaker, and the choice between the team's channel and the party room's. */
@component("VoiceButtons")
export class VoiceButtons extends Component {
  voIPChatNode!: Node;
  micSprite!: Sprite;
  earSprite!: Sprite;
  voipTabGame!: Node;
  voipTabParty!: Node;
  /** On, off, disabled. */
  micFrames: SpriteFrame[] = [];
  earFrames: SpriteFrame[] = [];

  private currentVoipTab: VoipScene = Game;
  /** The team's, empty without a team. */
  private teamChannel = "";

  override onLoad(): void {
    react(this, () => `${TeamStore.teamInfo.tid} ${TeamStore.teamInfo.matchType}`, this.setupVoIPChatUI);
    react(this, () => PartyStore.rid, this.onPartyChanged);
  }

  override start(): void {
    this.atEnd(voip.onStateChange((state) => this.updateVoIpBtnState(state)).unsubscribe);
  }

  /** The party's channel stays open from one scene to the next. */
  override onDestroy(): void {
    if (!this.voIPChatNode.active) return;
    lastVoipTab = this.currentVoipTab;
    voip.exitRoom(this.teamChannel);
  }

  @clickInterval(SWITCH_GAP_MS, () => uiManager.toast("切换太快啦，请5秒后再试"))
  onVoipTabClick(_touch: TouchEvent, tab: string): void {
    if (tab !== this.currentVoipTab) this.join(tab as VoipScene);
  }

  @clickInterval(TAP_GAP_MS)
  async onToggleMic(): Promise<void> {
    const isParty = this.currentVoipTab === Party;
    if (isParty && !PartyStore.isSit) return uiManager.toast("您不在麦位上");
    if (isParty && PartyStore.isForbidSpeak) return uiManager.toast("您已被房主禁言");
    if (!voip.isConnected(this.channel)) return await this.connect();
    if (!isParty) trackMic();
    voip.toggleMic(this.channel);
  }

  @clickInterval(TAP_GAP_MS)
  async onToggleEar(): Promise<void> {
    if (voip.isConnected(this.channel)) voip.toggleEar(this.channel);
    else await this.connect();
  }

  private get channel(): string {
    return this.currentVoipTab === Party ? PartyStore.voipRid : this.teamChannel;
  }

  private setupVoIPChatUI(): void {
    const { tid, matchType, userArray } = TeamStore.teamInfo;
    voip.exitRoom(this.teamChannel);
    this.teamChannel = tid ? genVoipRid(tid, Game) : "";
    this.voipTabGame.active = !!tid;
    const talks = TeamHelper.isRoom(matchType) || TeamHelper.is3v3(matchType) || !!PartyStore.rid;
    this.voIPChatNode.active = talks;
    if (!talks) return;
    // After a restart in a game with friends, the player talks to them rather than to his party room.
    const isWithFriends = AppContext.isGameScene && userArray.filter(({ uid }) => uid).length > 1;
    const tab = PartyStore.rid ? (lastVoipTab ?? (isWithFriends ? Game : Party)) : Game;
    this.join(tid ? tab : Party);
  }

  private onPartyChanged(rid: number): void {
    this.voipTabParty.active = !!rid;
    if (!rid && this.currentVoipTab === Party) this.join(Game);
  }

  private join(tab: VoipScene): void {
    this.showTab(tab);
    if (tab === Game) {
      const { mic, ear } = voipState.get(Game);
      if (this.teamChannel) voip.joinRoom(this.teamChannel, mic, ear);
    } else if (PartyStore.roomInfo.owner) PartyStore.joinVoice();
    // In a room from before this start the seats must be known first: `syncRoomInfo` then joins the channel.
    else PartyStore.syncRoomInfo();
  }

  private showTab(tab: VoipScene): void {
    this.currentVoipTab = tab;
    markTab(this.voipTabGame, tab === Game);
    markTab(this.voipTabParty, tab === Party);
  }

  /** Joins the channel with a closed microphone, whichever of the two buttons was tapped. */
  private async connect(): Promise<void> {
    if (!(await checkVoipPermission()) || !this.valid) return;
    if (this.currentVoipTab === Party) PartyStore.joinVoice(DeviceState.Off, DeviceState.On);
    else voip.joinRoom(this.teamChannel, DeviceState.Off, DeviceState.On);
  }

  /** A party room's page above the lobby may have opened the room's channel. */
  private updateVoIpBtnState({ rid, isMicOn, isMicDisabled, isEarOn, isEarDisabled }: VoiceWishes): void {
    if (rid) this.showTab(getVoipSceneFromVoipRid(rid));
    if (!platform.isSupportedVoIPChat()) return;
    this.micSprite.frame = lookOf(this.micFrames, !!rid && isMicOn, isMicDisabled);
    this.earSprite.frame = lookOf(this.earFrames, !!rid && isEarOn, isEarDisabled);
  }
}

function lookOf([on, off, disabled]: SpriteFrame[], isOn: boolean, isDisabled: boolean): SpriteFrame {
  return (isDisabled ? disabled : isOn ? on : off)!;
}

function markTab(tab: Node, isChosen: boolean): void {
  tab.need(Sprite).enabled = isChosen;
  tab.find("Text")!.opacity = isChosen ? 255 : 128;
}

function trackMic(): void {
  const { gameType, matchType, betLevel } = TeamStore.teamInfo;
  thinkingDataUtil.track(TDEvent.AppClick, {
    game_name: gameType && getGameReportName(gameType),
    game_level: BetLevelName[betLevel],
    match_type: matchType && RecordModeName[matchType],
    screen_name: "游戏页面",
    btn_name: voipState.get(Game).mic === DeviceState.On ? "关闭麦克风" : "打开麦克风",
  });
}
