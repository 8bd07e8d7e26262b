import { hooks, runHooks } from "client/Scripts/hooks";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { MessageName, Messages, tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { MsgType } from "client/Scripts/Store/RoomMessage";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { isInFront } from "client/Scripts/Utils/inFront";
import { voipState } from "client/Scripts/Utils/VoipState";
import { findPlayer } from "client/Scripts/Whereabouts/whereabouts";
import { isMoving } from "client/Scripts/ZozAdaptor/moves";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { EnterEffectQueue } from "./EnterEffectQueue";

const ENTRANCE_DELAY_MS = 200;
/** The reason of a dismissal that the owner asked for. */
const OWNER_LEFT = "主动退出";

type RoomPush = { [Name in MessageName]: Messages[Name] extends { rid: number } ? Name : never }[MessageName];

/** These pushes are handled only when they name the player's room. */
const roomPushes: { [Name in RoomPush]?: (push: Messages[Name]) => unknown } = {
  "tmproom.PushEnterRoom": onEntered,
  "tmproom.PushExitRoom": ({ uid, userCount }) => {
    if (!Account.isSelf(uid)) PartyStore.setPartialRoomInfo({ userCount });
    // He has left on another device. On this one his request is still under way.
    else if (!isMoving()) PartyStore.putOut();
  },
  "tmproom.PushRoomDismiss": onDismissed,
  "tmproom.PushKickUser": ({ uid }) => (Account.isSelf(uid) ? onKicked() : PartyStore.syncRoomInfo()),
  "tmproom.PushForceUnSit": () => uiManager.toast("您已被房主从麦位上抱起"),
  "tmproom.PushForbidSpeak": ({ isForbid }) =>
    uiManager.toast(isForbid ? "您已被房主禁言" : "您已被房主解除禁言"),
  "tmproom.PushSeatUpdate": ({ seatList }) => PartyStore.setPartialRoomInfo({ seatList }),
  "tmproom.PushRoomMsg": (message) => PartyStore.pushMsg(message),
  "tmproom.PushSpeakerChange": ({ speakerUid }) => ZozEmitter.emit(CustomMessage.SpeakerChange, speakerUid),
  "tmproom.PushSendFaceAnim": (face) => isInFront() && ZozEmitter.emit(CustomMessage.SendFaceAnim, face),
  "tmproom.PushOpenMusicWidget": ({ isOpen }) => PartyStore.setPartialRoomInfo({ isMusicWidgetOpen: isOpen }),
};

/** Keeps `PartyStore` in step with the room service, whether or not the room's page is open. */
export const PushParty = {
  register(): void {
    this.unregister();
    for (const [name, handle] of Object.entries(roomPushes) as [RoomPush, (push: object) => unknown][]) {
      const hear = ({ body }: { body: { rid: number } }) =>
        body.rid === PartyStore.rid ? handle(body) : findPlayer();
      ZozEmitter.on(name, hear, this);
    }
    ZozEmitter.on("tmproom.PushRoomUpdate", onUpdated, this);
    ZozEmitter.on(NetStateEvents.ReconnectSuccess, onReconnected, this);
  },

  unregister(): void {
    ZozEmitter.targetOff(this);
  },
};

hooks.started.push(() => PushParty.register());

/** What has changed may be the begin of the player's game, so the server is asked until it answers. */
async function onUpdated(): Promise<void> {
  if (!(await PartyStore.syncRoomInfo()) && PartyStore.rid) findPlayer();
}

function onEntered({ rid, uid, userNick: sendNick, userCount, enterAnim }: tmproom.PushEnterRoom): void {
  PartyStore.setPartialRoomInfo({ userCount });
  const svga = ConfigStore.getEnterEffectConfig(enterAnim)?.extra?.svga;
  setTimeout(() => {
    const isSeen = Account.isSelf(uid) || EnterEffectQueue.ins.isShown;
    if (svga && isSeen && isInFront()) EnterEffectQueue.ins.pushMessage({ rid, sendNick, svga });
    if (rid === PartyStore.rid)
      PartyStore.pushMsg({ msgType: MsgType.MSG_ENTER_ROOM, sendUid: uid, sendNick, svga });
  }, ENTRANCE_DELAY_MS);
}

function onKicked(): void {
  PartyStore.putOut();
  uiManager.toast("你被房主踢出房间");
}

async function onDismissed({ rid, owner, source }: tmproom.PushRoomDismiss): Promise<void> {
  if (Account.isSelf(owner) && source === OWNER_LEFT) return PartyStore.leaveRoom();
  const desc = "房间已解散";
  if (AppContext.isGameScene) {
    uiManager.toast(desc);
    return PartyStore.putOut();
  }
  const leave = () => rid === PartyStore.rid && PartyStore.leaveRoom();
  voipState.putOut(PartyStore.voipRid);
  // Only the room's page stays until the player has read why it closes.
  const page = uiManager.getUI(UI.Party);
  if (page) page.node.whenGone(leave);
  else leave();
  const notice = { title: "提示", desc, showCancel: false, confirmText: "我知道了", closeOnModalTap: false };
  // Without a dialog the player still reads why the room is gone.
  await uiManager.confirm({ ...notice, isMessage: true }).catch(() => uiManager.toast(desc));
  leave();
}

async function onReconnected(): Promise<void> {
  // The tutorial's scripted server knows no rooms.
  if (zozSocket.isMock) return;
  await PartyStore.syncRoomInfo();
  await runHooks("partyResynced");
  ZozEmitter.emit(NetStateEvents.PartyReconnectSuccess);
}
