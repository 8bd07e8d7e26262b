/*
 * Runs a team's voice group on the host's voice chat and tells listeners about mute, speakers,
 * members, departure and errors. A join derives the group id from the team, leaves a different
 * group, loads the stored mute choice, then gets a signature and microphone permission before
 * asking the host. Only after the host accepts is the group id kept and are the host listeners
 * registered. Leaving or an interruption clears both together, and an empty group id means that no
 * group is joined. Failures travel as values in the first tuple place and end as an ERROR event.
 */
import { Events } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import type {
  MuteConfig,
  VoiceAnswer,
  VoiceChatPeople,
  VoiceInterruption,
} from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { Emitter } from "./Emitter";

export const VoIPEvent = {
  MUTE_CHANGED: "VOIP_MUTE_CHANGED",
  ROOM_LEFT: "VOIP_ROOM_LEFT",
  SPEAKER_CHANGED: "VOIP_SPEAKER_CHANGED",
  MEMBER_CHANGED: "VOIP_MEMBER_CHANGED",
  ERROR: "VOIP_ERROR",
} as const;

/**
 * Each tuple lists the arguments that a listener of that event receives.
 */
interface VoIPEvents {
  [VoIPEvent.MUTE_CHANGED]: [MuteConfig];
  [VoIPEvent.ROOM_LEFT]: [{ groupId: string }];
  [VoIPEvent.SPEAKER_CHANGED]: [ids: string[]];
  [VoIPEvent.MEMBER_CHANGED]: [ids: string[]];
  [VoIPEvent.ERROR]: [failure: unknown];
}

/**
 * Used when storage holds no choice: the player hears the others but is not heard.
 */
const LISTENING: MuteConfig = { muteEarphone: false, muteMicrophone: true };
/** The host's code for an interruption that needs no new join. */
const HARMLESS = -3;

export const VoIPPermission = {
  async checkMicPermission(): Promise<[failure: unknown, granted: boolean]> {
    try {
      const { authSetting } = await platform.getSetting();
      // An earlier grant skips the request; a rejected request lands in the catch below.
      if (!authSetting["scope.record"]) await platform.authorize("record");
      return [null, true];
    } catch (failure) {
      console.warn("Microphone permission denied:", failure);
      // A rejection without a reason becomes "auth deny", which joinFailureOf classifies as
      // "denied", so the player is still offered the settings.
      return [failure ?? "auth deny", false];
    }
  },

  async showPermissionError(): Promise<void> {
    const question = { title: "提示", content: "实时语音功能需要获取麦克风权限", confirmText: "去授权" };
    if (await platform.showModal(question)) await VoIPPermission.openPermissionSetting();
  },

  openPermissionSetting: () => platform.openSetting(),
};

export const VoIPPlatformAdapter = {
  /** The failure is the first of: no signature, no permission, the host's refusal. */
  async joinVoIPChat(groupId: string, muteConfig: MuteConfig): Promise<[failure: unknown, MuteConfig]> {
    const [unsigned, signature] = await Api.getVoIPChatSign(groupId);
    // The permission is checked even when the signature failed, but the signature's failure is the
    // one returned.
    const [denied] = await VoIPPermission.checkMicPermission();
    if (unsigned || denied) return [unsigned || denied, muteConfig];
    const [refusal] = await platform.joinVoIPChat({ groupId, ...signature, muteConfig });
    return [refusal || null, muteConfig];
  },

  exitVoIPChat: () => platform.exitVoIPChat(),
  updateMuteConfig: (muteConfig: MuteConfig) => platform.updateVoIPChatMuteConfig(muteConfig),
};

/** A team's voice over the host's own voice chat. Rooms and lobbies use `voip` instead, which works on every host. */
export class VoIPChat extends Events<VoIPEvents> {
  /** Null until the first join. */
  private muteConfig: MuteConfig | null = null;
  /**
   * Set only after the host has accepted a join.
   */
  private currentGroupId = "";
  /**
   * True while a mute change is under way; setMuteConfig returns early on it.
   */
  private isUpdateConfig = false;
  /** These three keep their identity, so that a host that cannot remove listeners registers each only once. */
  private readonly onInterrupted = (interruption: VoiceInterruption) => {
    if (interruption?.errCode === HARMLESS || !this.currentGroupId) return;
    // The id must be cleared before joining again, otherwise joinRoom would find the same group
    // still current and skip the host call.
    this.forgetGroup();
    this.joinRoom();
  };
  private readonly onSpeakers = (people: VoiceChatPeople) => {
    // Listeners of this object and of the global Emitter both get the ids.
    this.emit(VoIPEvent.SPEAKER_CHANGED, speakersOf(people));
    Emitter.fire(CustomMessage.SpeakerChanged, speakersOf(people));
  };
  private readonly onMembers = ({ openIdList = [] }: VoiceChatPeople) =>
    this.emit(VoIPEvent.MEMBER_CHANGED, openIdList);

  initialize(): MuteConfig {
    this.muteConfig = StorageUtil.getItem<MuteConfig>(StorageType.VoIPChatMuteConfig) ?? LISTENING;
    this.emit(VoIPEvent.MUTE_CHANGED, this.muteConfig);
    return this.muteConfig;
  }

  getMuteConfig(): MuteConfig | null {
    return this.muteConfig;
  }

  /** All of a team share a group in its lobby; in a team game each side has its own. */
  generateGroupId(): string {
    // With tid 42 in production, the lobby gives "prod_42"; in a team game, a player of party 1
    // gets "prod_42_1".
    const side = TeamStore.isGaming && TeamStore.isTeam ? `_${TeamStore.getPartyId(Account.getUid())}` : "";
    return `${Enviroment.dev ? "dev" : "prod"}_${TeamStore.teamInfo.tid}${side}`;
  }

  /** Joins the group of the player's team, and leaves any other first. */
  async joinRoom(muteConfig?: MuteConfig): Promise<void> {
    const groupId = this.generateGroupId();
    if (this.currentGroupId !== groupId) await this.exitRoom();
    // A current id here means the same group is already joined, so its settings stand and the join
    // is skipped. Otherwise the stored choice is read afresh; an explicit muteConfig takes
    // precedence over it.
    const inForce = this.currentGroupId ? this.muteConfig! : this.initialize();
    if (!this.currentGroupId) await this.enter(groupId, muteConfig ?? inForce);
    this.emit(VoIPEvent.MUTE_CHANGED, muteConfig ?? inForce);
  }

  async exitRoom(): Promise<void> {
    // Kept aside because forgetGroup clears the field before the event needs it.
    const groupId = this.currentGroupId;
    if (!groupId) return;
    await VoIPPlatformAdapter.exitVoIPChat();
    this.forgetGroup();
    this.emit(VoIPEvent.ROOM_LEFT, { groupId });
  }

  /**
   * The argument only decides whether to join at all: the group itself comes from generateGroupId,
   * and an empty id just leaves.
   */
  async switchRoom(groupId: string): Promise<void> {
    await this.exitRoom();
    if (groupId) await this.joinRoom();
  }

  /** Toggles one switch and stores the result. A second call meanwhile is dropped. */
  async setMuteConfig(key: keyof MuteConfig): Promise<void> {
    if (this.isUpdateConfig) return;
    this.isUpdateConfig = true;
    try {
      if (!this.muteConfig) throw new Error("No voice chat has been joined");
      // A copy is changed because the current object may be the shared LISTENING default. From
      // that default, toggling muteMicrophone gives both switches false.
      const next = { ...this.muteConfig, [key]: !this.muteConfig[key] };
      const [error] = await VoIPPlatformAdapter.updateMuteConfig(next);
      if (error) throw new Error(error);
      // Storage, field and listeners change only once the host has accepted, so a refusal leaves
      // the former choice in force.
      StorageUtil.setItem(StorageType.VoIPChatMuteConfig, next);
      this.emit(VoIPEvent.MUTE_CHANGED, (this.muteConfig = next));
    } catch (error) {
      console.warn("Update mute config failed:", error);
      this.emit(VoIPEvent.ERROR, error);
    } finally {
      this.isUpdateConfig = false;
    }
  }

  /** Mutes without storing the choice. */
  tmpMute(muteConfig: MuteConfig): Promise<VoiceAnswer> {
    // The field stays as it was and no event is sent, so the next setMuteConfig toggles from the
    // earlier choice.
    return VoIPPlatformAdapter.updateMuteConfig(muteConfig);
  }

  private async enter(groupId: string, muteConfig: MuteConfig): Promise<void> {
    let [failure] = await VoIPPlatformAdapter.joinVoIPChat(groupId, muteConfig);
    // The host may still hold a room that this object does not know of. It is left and the join
    // tried once more; a second failure is reported like any other.
    if (joinFailureOf(failure) === "alreadyIn") {
      await VoIPPlatformAdapter.exitVoIPChat();
      [failure] = await VoIPPlatformAdapter.joinVoIPChat(groupId, muteConfig);
    }
    if (failure) return this.refused(failure);
    this.currentGroupId = groupId;
    platform.onVoIPChatInterrupted(this.onInterrupted);
    platform.onVoIPChatSpeakersChanged(this.onSpeakers);
    platform.onVoIPChatMembersChanged(this.onMembers);
  }

  private refused(failure: unknown): void {
    console.warn("Join room failed:", failure);
    const reason = joinFailureOf(failure);
    // Neither dialog is awaited, so the ERROR event goes out while the player may still be
    // reading.
    if (reason === "busy")
      platform.showModal({ title: "提示", content: "麦克风被占用，请重启后再试", showCancel: false });
    if (reason === "denied") VoIPPermission.showPermissionError();
    this.emit(VoIPEvent.ERROR, failure);
  }

  /**
   * Clears this side only: it neither leaves the host's room nor emits ROOM_LEFT, which exitRoom
   * does itself.
   */
  private forgetGroup(): void {
    this.currentGroupId = "";
    platform.offVoIPChatInterrupted();
    platform.offVoIPChatSpeakersChanged();
    platform.offVoIPChatMembersChanged();
  }
}

/** Classifies the host's error text of a failed join. */
export function joinFailureOf(failure: unknown): "alreadyIn" | "busy" | "denied" | null {
  // Accepts a plain string, an Error or a host answer with errMsg. No failure and an unrecognised
  // text both give null, so callers must test the failure itself as well.
  const { message, errMsg } = (failure ?? {}) as { message?: string; errMsg?: string };
  const text = typeof failure === "string" ? failure : (message ?? errMsg ?? "");
  if (/Already in room/i.test(text)) return "alreadyIn";
  if (/device is busy/i.test(text)) return "busy";
  return /auth deny|authorize no response/i.test(text) ? "denied" : null;
}

/**
 * OPPO lists the speakers under uIdList, other hosts under openIdList; a missing list counts as
 * nobody speaking.
 */
export function speakersOf({ uIdList, openIdList }: VoiceChatPeople): string[] {
  return (platform.isOPPO ? uIdList : openIdList) ?? [];
}

/**
 * One shared instance, so its importers see the same group and mute choice.
 */
export default new VoIPChat();
