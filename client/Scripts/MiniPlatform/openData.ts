import { platform } from "./PlatformApi";

/** All that the game says to `main.friends.ts`, which draws the player's friends on WeChat and QQ, with what it sends along. */
interface OpenDataMessages {
  /** In design units. */
  pre_friend_top_list: {
    isWechat: boolean;
    viewHeight: number;
    listHeight: number;
    listPosY: number;
    selfPosY: number;
  };
  show_friend_top_list: { openId: string | undefined; rankType: number };
  close_friend_top_list: Record<string, never>;
  pre_platform_friend_list: undefined;
  show_platform_friends: Invitation;
  hide_platform_friends: Invitation;
  init_user: { openId: string | undefined; isWechat: boolean };
  share_send_success: undefined;
}

export type OpenDataMessage = {
  [Command in keyof OpenDataMessages]: { command: Command; data: OpenDataMessages[Command] };
}[keyof OpenDataMessages];

interface Invitation {
  type: "party" | "team";
  payload: object;
  isRoom: boolean;
}

/** Its picture shows in a `SharedView`. */
export function tellOpenData<Command extends keyof OpenDataMessages>(
  command: Command,
  ...[data]: OpenDataMessages[Command] extends undefined ? [] : [OpenDataMessages[Command]]
): void {
  platform.getOpenDataContext()?.postMessage(data ? { command, data } : { command });
}
