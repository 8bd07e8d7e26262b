/*
 * Puts joins, exits and device changes of the party voice into one promise queue, so each starts
 * after the one before has settled; the public methods return before the work is done. The
 * player's choice is loaded from a file on first need and combined with seat and ban into the
 * state in force, which is applied again after a join. Interruptions and failed joins may ask the
 * player, and a yes goes back through the same queue.
 */
import { Events } from "engine";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { gmeUtil } from "client/Scripts/Lib/gme/GmeUtil";
import type { MuteConfig, VoiceChatPeople, VoiceInterruption } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { joinFailureOf, speakersOf, VoIPPermission } from "client/Scripts/Utils/VoIPChatUtil";
import { PartyStore } from "./PartyStore";

export const PartyVoIPEvent = { SPEAKER_CHANGED: "Party_VOIP_SPEAKER_CHANGED" } as const;

const FOLDER = "/voip";
const CHOICE_FILE = `${FOLDER}/mute_config.json`;
/**
 * Copied by spreading wherever it is used, so that no change of a config reaches these defaults.
 */
const ALL_ON: MuteConfig = { muteMicrophone: false, muteEarphone: false };

/**
 * A player's voice in a party room, with the room's work done in the order of asking. The rooms themselves use
 * `voip`; the two must not drive the voice service at the same time.
 */
export class PVoipStore extends Events<{ [PartyVoIPEvent.SPEAKER_CHANGED]: [ids: string[]] }> {
  /** The room whose voice is joined; 0 for none. */
  rid = 0;
  /** The player's own choice. */
  userMuteConfig = { ...ALL_ON };
  /** The state in force: the player's choice, but muted while they may not speak. */
  readonly realMuteConfig = { ...ALL_ON };
  /**
   * Also decides in `enter` whether a join is followed by applying the config.
   */
  private isInit = false;
  /**
   * The tail of the queue. It never rejects, because `runAction` catches at every link.
   */
  private last: Promise<void> = Promise.resolve();

  joinRoom(rid: number, muteConfig: MuteConfig): void {
    this.runAction(async () => {
      // Compared when the turn comes, not when asked: of two quick joins of room 5, the second
      // finds `rid` at 5 once the first has succeeded.
      if (rid === this.rid) return;
      try {
        await this.enter(this.generateGroupId(rid));
      } catch (error) {
        this.handleJoinError(rid, muteConfig, error);
        // Thrown on so that `rid` keeps its old value and the queue logs the failure.
        throw error;
      }
      this.rid = rid;
    });
  }

  exitRoom(rid: number): void {
    this.runAction(async () => {
      // A late exit from room 5 must not end the voice of room 7. With `rid` 0 the exit still goes
      // through.
      if (this.rid && this.rid !== rid) return;
      this.rid = 0;
      await gmeUtil.exitRoom();
    });
  }

  /** `muteConfig` is read when its turn has come. */
  updateVoIPMuteConfig(_rid: number, muteConfig: MuteConfig): void {
    this.runAction(() => this.apply(muteConfig));
  }

  resumeRoom(): void {
    // Calls `enter` directly, since `joinRoom` would return at once for the room that is already
    // noted.
    if (this.rid) this.runAction(() => this.enter(this.generateGroupId(this.rid)));
  }

  initRealMuteConfig(): void {
    this.checkInit();
    // `Object.assign` skips `false`, so a player who may speak keeps their own choice. The
    // earphone follows the choice in either case.
    Object.assign(this.realMuteConfig, this.userMuteConfig, !maySpeak() && { muteMicrophone: true });
  }

  onSeatUpdate(rid: number): void {
    this.checkInit();
    const { muteMicrophone } = this.realMuteConfig;
    // With a seat, only a microphone that was muted against the player's choice is opened; one
    // they closed stays closed. Without the right to speak, only an open one needs closing.
    const changes = maySpeak() ? muteMicrophone && !this.userMuteConfig.muteMicrophone : !muteMicrophone;
    if (!changes) return;
    this.realMuteConfig.muteMicrophone = !muteMicrophone;
    // Passes the shared object itself, so a further change before its turn is applied as well.
    this.updateVoIPMuteConfig(rid, this.realMuteConfig);
  }

  registerEventListeners(): void {
    platform.onVoIPChatInterrupted((result) => this.handleInterruption(result));
    platform.onVoIPChatSpeakersChanged((people) => this.handleSpeakerChange(people));
    platform.onVoIPChatMembersChanged((people) => this.handleMemberChange(people));
  }

  handleMemberChange(people: VoiceChatPeople): void {
    console.log("The voice group's members changed:", people);
  }

  handleSpeakerChange(people: VoiceChatPeople): void {
    this.emit(PartyVoIPEvent.SPEAKER_CHANGED, speakersOf(people));
  }

  handleInterruption(data: VoiceInterruption): void {
    const msg = `被动断开实时语音, rid:${this.rid}`;
    aliLogger.log(LogScope.Voip, { call: "handleInterruption", msg, data });
    this.showReJoinRoom();
  }

  handleJoinError(rid: number, muteConfig: MuteConfig, error: unknown): void {
    const reason = joinFailureOf(error);
    if (reason === "denied") VoIPPermission.showPermissionError();
    // The question is not awaited, so the queue goes on while the dialog is open.
    if (reason === "busy") this.showJoinRoomFial(rid, muteConfig);
  }

  async showJoinRoomFial(rid: number, muteConfig: MuteConfig): Promise<void> {
    if (!(await wantsAgain("语音通话被占用，加入失败，是否重连？"))) return;
    // Queued ahead of the join, which would do nothing if `rid` still named the same room.
    this.exitRoom(this.rid);
    this.joinRoom(rid, muteConfig);
  }

  async showReJoinRoom(): Promise<void> {
    const { rid } = this;
    const again = await wantsAgain("语音已中断，是否重连？");
    // Cleared even after a no, so that `resumeRoom` does not bring the voice back; after a yes,
    // `joinRoom` would otherwise return early.
    this.rid = 0;
    if (again) this.joinRoom(rid, this.realMuteConfig);
  }

  /**
   * The prefix keeps development and production apart: room 12 is `dev_party_12` or
   * `prod_party_12`.
   */
  generateGroupId(rid: number): string {
    return `${Enviroment.dev ? "dev" : "prod"}_party_${rid}`;
  }

  saveToFile(): void {
    if (!platform.writeUserFile(CHOICE_FILE, JSON.stringify(this.userMuteConfig)))
      console.warn(`${CHOICE_FILE} was not written`);
  }

  showDeviceBusyError(): void {
    platform.showModal({ title: "提示", content: "麦克风被占用，请稍后再试", showCancel: false });
  }

  private checkInit(): void {
    if (this.isInit) return;
    this.isInit = true;
    const folder = platform.getUserDataPath() + FOLDER;
    if (!platform.access(folder)) platform.makeDir(folder);
    this.userMuteConfig = loadFromStorage();
    // Changed in place, because queued actions hold this very object.
    Object.assign(this.realMuteConfig, this.userMuteConfig);
  }

  /** Queues an action. A failure is logged and does not hold up the next one. */
  private runAction(action: () => Promise<void>): void {
    this.last = this.last.then(action).catch((error: unknown) => console.warn("PVoipStore", error));
  }

  private async apply(config: MuteConfig): Promise<void> {
    const isSilent = config.muteEarphone && config.muteMicrophone;
    // Switching both devices off needs neither permission nor a room. Otherwise a refused
    // permission leaves both as they are, and a room that is known but not entered is entered
    // first.
    if (!isSilent) {
      if (!(await gmeUtil.checkAndReqPermission())) return;
      if (!gmeUtil.isInRoom && !gmeUtil.roomID) return;
      if (!gmeUtil.isInRoom) await gmeUtil.enterRoom(gmeUtil.roomID);
    }
    gmeUtil.enableMic(!config.muteMicrophone);
    gmeUtil.enableSpeaker(!config.muteEarphone);
  }

  /** Every room starts with its devices off, so the config is applied again after each join. */
  private enter(groupId: string): Promise<void> {
    // Set before entering, so that it is there when the join completes. It queues the config
    // behind the running action instead of applying it in the middle.
    if (this.isInit) gmeUtil.joinRoomCallback = () => this.runAction(() => this.apply(this.realMuteConfig));
    return gmeUtil.enterRoom(groupId);
  }
}

function maySpeak(): boolean {
  return PartyStore.isSit && !PartyStore.isForbidSpeak;
}

/**
 * A null answer counts as a no for both callers.
 */
function wantsAgain(desc: string): Promise<boolean | null> {
  return uiManager.confirm({ title: "提示", desc, cancelTxt: "取消" });
}

function loadFromStorage(): MuteConfig {
  const text = platform.readUserFile(CHOICE_FILE);
  try {
    // Absent fields fall back to on: `{"muteMicrophone": true}` leaves the earphone unmuted, and
    // an empty file gives both on.
    return { ...ALL_ON, ...(JSON.parse(text || "{}") as object) };
  } catch {
    console.warn(`${CHOICE_FILE} is unreadable:`, text);
    return { ...ALL_ON };
  }
}

/**
 * One instance for all importers, since the order holds only within one queue.
 */
export default new PVoipStore();
