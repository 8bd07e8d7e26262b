import type {
  EnvInfo,
  KeyboardOptions,
  LaunchOptions,
  MuteConfig,
  NetworkStatus,
  Pair,
  SystemInfo,
  VoiceAnswer,
  VoiceChatEntry,
  VoiceChatPeople,
  VoiceInterruption,
} from "./hostTypes";
import { PlatformFlags } from "./PlatformFlags";

export type Listener<Event = void> = (event: Event) => void;
/** The host's own object, handed on as it is. */
export type HostObject = object | null | undefined | void;

const usualKeyboard: KeyboardOptions = {
  defaultValue: "",
  maxLength: 60,
  multiple: false,
  confirmHold: true,
  confirmType: "done",
};

/** The body of an operation that a host lacks: it logs a warning. */
export function notImplemented(): undefined {
  console.warn("Method not implemented.");
}

/** What hosts offer beyond the needs of today's screens. On a host that lacks one of these, it does nothing. */
export abstract class PlatformExtras extends PlatformFlags {
  /** Asks for one text with the host's keyboard. A keyboard that is closed without the return key never answers. */
  async inputText(options: Partial<KeyboardOptions> = {}): Promise<[error: unknown, text: string]> {
    try {
      await this.showKeyboard({ ...usualKeyboard, ...options });
    } catch (error) {
      return [error, ""];
    }
    return new Promise((resolve) => {
      const confirmed = ({ value }: { value: string }) => {
        this.offKeyboardConfirm(confirmed);
        resolve([null, value]);
        this.hideKeyboard();
      };
      this.onKeyboardConfirm(confirmed);
    });
  }

  async showKeyboard(_options: KeyboardOptions): Promise<unknown> {
    return notImplemented();
  }
  hideKeyboard(): void {}
  onKeyboardConfirm(_listener: Listener<{ value: string }>): void {}
  offKeyboardConfirm(_listener: Listener<{ value: string }>): void {}
  onKeyboardComplete(_listener: Listener<{ value: string }>): void {}
  offKeyboardComplete(_listener: Listener<{ value: string }>): void {}
  onTouchEnd(_listener: Listener<object>): void {}
  offTouchEnd(_listener: Listener<object>): void {}

  // The device and the app
  get logger(): Console {
    return console;
  }
  get isIOSHighPerformanceMode(): boolean {
    return false;
  }
  get isIOSHighPerformanceModePlus(): boolean {
    return false;
  }
  getEnvInfo(): EnvInfo | Promise<EnvInfo> | void {}
  getSystemInfoSync(): SystemInfo | null | void {}
  getAccountInfoSync(): { miniProgram: { envVersion: string } } | void {}
  getEnterOptionsSync(): LaunchOptions | null | void {}
  /** Whether there is a network. */
  async getNetworkType(): Promise<boolean> {
    return false;
  }
  offNetworkStatusChange(_listener: Listener<NetworkStatus>): void {}
  offError(_listener: Listener<string>): void {}
  onUnhandledRejection(_listener: Listener<{ reason: unknown }>): void {}
  offUnhandledRejection(_listener: Listener<{ reason: unknown }>): void {}
  forceUpdate(): void {}
  canSaveAppToDesktop(): boolean {
    return false;
  }
  saveAppToDesktop(): Promise<void> | void {}

  // Friends and messages
  async subscribeAppMsg(_templateIds?: string[], _subscribe?: boolean): Promise<unknown> {
    throw notImplemented();
  }
  async getUserInteractiveStorage(_keyList: string[]): Promise<object | null> {
    return null;
  }
  /** Sends a message to the open data context. */
  postMessage(_message: object): void {}
  /** Resizes the canvas of the open data context. */
  setCanvasSize(_width: number, _height: number): void {}

  // Media
  createInterstitialAd(_adUnitId: string): HostObject {}
  createImage(): HostObject {}
  createCanvas(): HostObject {}
  /** A player that the host lays over the game. */
  createVideo(_options: object): { play(): unknown; destroy(): void } | void {}
  createVideoDecoder(): HostObject {}
  createInnerAudioContext(): HostObject {}
  setInnerAudioOption(_options: object): void {}
  async chooseImage(_count?: number): Promise<Pair<{ path: string; size: number }[]>> {
    return [new Error("not implemented"), null];
  }

  // Files
  abstract writeFile(path: string, text: string): boolean;
  abstract removeFile(path: string): boolean;
  /** Removes a folder and its contents. */
  abstract removeDir(path: string): boolean;
  /** Keeps a temporary file in the user data folder, and answers its new path. */
  saveFile(_tempPath: string, _name: string): string | void {}

  // The host's own voice chat. Where there is none, the player is alone in every group.
  async joinVoIPChat(_entry: VoiceChatEntry): Promise<VoiceAnswer> {
    return [""];
  }
  async updateVoIPChatMuteConfig(_config: MuteConfig): Promise<VoiceAnswer> {
    return [""];
  }
  async exitVoIPChat(): Promise<VoiceAnswer> {
    return [""];
  }
  onVoIPChatSpeakersChanged(_listener: Listener<VoiceChatPeople>): void {}
  onVoIPChatMembersChanged(_listener: Listener<VoiceChatPeople>): void {}
  onVoIPChatInterrupted(_listener: Listener<VoiceInterruption>): void {}
  /** Without a listener, all listeners are removed. */
  offVoIPChatSpeakersChanged(_listener?: Listener<VoiceChatPeople>): void {}
  offVoIPChatMembersChanged(_listener?: Listener<VoiceChatPeople>): void {}
  offVoIPChatInterrupted(_listener?: Listener<VoiceInterruption>): void {}
}
