import {
  component,
  type EditBox,
  type Label,
  type Node,
  type Prefab,
  type ScrollView,
  type ToggleGroup,
} from "engine";
import { EnterEffectQueue } from "client/Scripts/BundleScripts/Party/EnterEffectQueue";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { backpackStore } from "client/Scripts/Store/BackpackStore";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { logRefusal, showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";
import { PartyBgItem } from "./PartyBgItem";

const { RoomType } = tmproom;

/** Each toggle's node is named after its type. */
export type RoomTypeName = "Chat" | "DiziVive" | "RodUro" | "FindMate";

interface CreateParams {
  /** Changes the room that the player owns, in place of making one. */
  isEdit?: boolean;
  defaultRoomType?: number;
}

/** The form for a new party room, and for the settings of the player's own. */
@component("PartyCreate")
export class PartyCreate extends UIView<CreateParams | undefined> {
  title!: Label;
  roomNameInput!: EditBox;
  clearBtn!: Node;
  toggleContainer!: ToggleGroup;
  bgField!: Node;
  bgList!: ScrollView;
  bgItemPrefab!: Prefab;
  private activeBg = "";
  private readonly randomName = new Latest(this);

  override init({ isEdit = false, defaultRoomType }: CreateParams = {}): void {
    const room = PartyStore.roomInfo;
    this.title.text = isEdit ? "房间设置" : "创建派对房间";
    this.select(isEdit ? room.roomType : defaultRoomType || RoomType.Chat);
    this.setName(isEdit ? room.roomName : "");
    if (isEdit) this.showBackgrounds(room.roomBg);
    else this.genRoomName();
  }

  /** A late answer does not replace a name that the player has typed meanwhile. */
  async genRoomName(): Promise<void> {
    const { roomType, roomName: lastName } = this.form;
    const request = SocketParty.genRoomName({ roomType, lastName });
    const answer = await this.randomName.of(request.catch(logRefusal));
    if (answer && answer !== GONE && this.roomNameInput.text === lastName) this.setName(answer.body.roomName);
  }

  refreshClearButton(): void {
    this.clearBtn.active = !this.roomNameInput.editing && !!this.roomNameInput.text;
  }

  clearName(): void {
    this.setName("");
  }

  @noRepeat()
  async confirm(): Promise<void> {
    const isEdit = this.route.params?.isEdit;
    try {
      await (isEdit ? this.edit() : this.create());
    } catch (refusal) {
      showRefusal(refusal, isEdit ? "编辑房间失败" : "创建房间失败");
    }
  }

  private get form() {
    const type = (this.toggleContainer.checked?.node.name ?? "Chat") as RoomTypeName;
    return { roomName: this.roomNameInput.text, roomType: RoomType[type], roomBg: this.activeBg };
  }

  private async create(): Promise<void> {
    const { rid } = (await SocketParty.createRoom(this.form)).body.roomInfo!;
    this.close();
    PartyStore.leaveRoom();
    playOwnEntrance(rid);
    // Without its page the player would own a room and not know.
    await uiManager.openWhenFree(UI.Party, { rid, source: "创房" });
  }

  private async edit(): Promise<void> {
    const { form } = this;
    if (form.roomType !== PartyStore.roomInfo.roomType && !(await confirmSwitch(form.roomType))) return;
    PartyStore.setRoomInfo((await SocketParty.changeRoomInfo(form)).body.roomInfo!);
    this.close();
  }

  /** Checks that type's toggle without asking for a random name. */
  private select(roomType: number): void {
    const { toggles } = this.toggleContainer;
    toggles.find(({ node }) => RoomType[node.name as RoomTypeName] === roomType)?.check(true);
  }

  private setName(name: string): void {
    this.roomNameInput.text = name;
    this.refreshClearButton();
  }

  /** The sheet grows by the height of the backgrounds' section. */
  private showBackgrounds(current: string): void {
    this.bgField.active = true;
    this.node.height += this.bgField.height;
    for (const background of ConfigStore.getPartyBgList()) {
      const item = this.bgItemPrefab.create();
      item.need(PartyBgItem).init(background);
      item.on("click", () => this.chooseBackground(background.img));
      this.bgList.content!.append(item);
    }
    this.chooseBackground(current);
  }

  private chooseBackground(img: string): void {
    this.activeBg = img;
    for (const node of this.bgList.content!.children) {
      const item = node.need(PartyBgItem);
      item.toggleHighlight(item.img === img);
    }
  }
}

/** A dialog that is taken away, or never opens, counts as a no. */
function confirmSwitch(roomType: number): Promise<boolean> {
  return new Promise((resolve) => {
    const [onConfirm, onCancel] = [() => resolve(true), () => resolve(false)];
    uiManager
      .openWhenFree(UI.PartySwitchConfirm, { roomType, onConfirm, onCancel })
      .then((dialog) => (dialog ? dialog.node.whenGone(onCancel) : onCancel()), onCancel);
  });
}

/** The server pushes no entrance for a room's creator, so the client plays it. */
async function playOwnEntrance(rid: number): Promise<void> {
  const [error, id] = await backpackStore.getCurrentPartyAnimId(Account.getUid());
  if (error) return logRefusal(error);
  const svga = ConfigStore.getEnterEffectConfig(id)?.extra?.svga;
  if (svga) EnterEffectQueue.ins.pushMessage({ rid, sendNick: Account.getNickName() ?? "", svga });
}
