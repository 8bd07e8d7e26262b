import type { tmproom } from "client/Scripts/Service/protobuf";
import type { UserInfo } from "./UserInfo";

/** The server's numbers, and one for the lines that the client makes itself. */
export const MsgType = {
  MSG_TEXT: 1,
  MSG_GIFT: 2,
  MSG_SYS: 3,
  MSG_FIND_MATE_SUCCESS: 4,
  MSG_ENTER_ROOM: 99,
} as const;

/** A line in a party room. */
export interface RoomMessage extends Partial<tmproom.PushRoomMsg> {
  msgType: number;
  /** The animation of somebody's entrance. */
  svga?: string | undefined;
  /** Of `sendUid`, fetched when the line arrived. */
  sendUserInfo?: UserInfo;
}
