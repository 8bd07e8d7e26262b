/*
 * Runs the punishment dialog for one room, whose list row arrives as the route's parameters.
 * Opening it fills in the room, its owner and the owner's record; confirming sends the checked
 * options together with the whole row. After a success the dialog closes and the party list is
 * fetched again.
 */
import { component, type Label, type ToggleGroup } from "engine";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { UILayer } from "client/Scripts/UI2/types";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { DateUtil } from "client/Scripts/Utils/DateUtil";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { observe } from "client/Scripts/Utils/observe";
import { logRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { ApiReport, type BanRecord } from "./ApiReport";

/** A reviewer punishes the owner of a party room. Each option's node is named after its text. */
@component("ReportParty")
export class ReportParty extends UIView<tmproom.RoomListItem> {
  roomName!: Label;
  ownerName!: Label;
  banType!: ToggleGroup;
  punish!: ToggleGroup;
  records!: Label;
  /**
   * Without an owner there is nothing to ask, so the getter yields null instead of a request. An
   * answer that lacks its list counts as an empty one and leaves the text blank.
   */
  private readonly bans = new Need(
    this,
    () => (this.route.params.owner ? ApiReport.getUserBanRecords(this.route.params.owner) : null),
    ({ record_array = [] }) => (this.records.text = formatBanRecords(record_array)),
  );

  override start(): void {
    const { roomName, owner } = this.route.params;
    this.roomName.text = roomName;
    // The name stays blank while the cache holds nothing about the owner.
    observe(this, () => (this.ownerName.text = UserCache.getUserInfo(owner)?.nickname ?? ""));
  }

  @noRepeat()
  async banUser(): Promise<void> {
    if (!this.route.params.owner) return;
    const [error] = await ApiReport.banUser(this.getFormData());
    // A refused ban leaves the dialog open with its choices intact.
    if (error) return;
    uiManager.toast("封禁成功");
    this.close();
    // Not awaited: the ban already stands, so a failed refresh is merely logged.
    PartyStore.refreshPartyList().catch(logRefusal);
  }

  openUserInfo(): void {
    uiManager.open(UI.Profile, this.route.params.owner, { layer: UILayer.PopupLayer });
  }

  private getFormData() {
    const room = this.route.params;
    // The checked node's name is the option's text, so a three-day ban is sent as "封禁3天", not as
    // the number 3. Both groups must have a checked toggle here.
    const [punish, ban_type] = [this.punish.checked!.node.name, this.banType.checked!.node.name];
    return { target_uid: room.owner, punish, ban_type, room_info: JSON.stringify(room) };
  }
}

function formatBanRecords(records: BanRecord[]): string {
  // Gives a line such as "05月02日13点07分  警告  道具交易".
  const line = ({ ban_timestamp, punish, ban_type }: BanRecord) =>
    [DateUtil.formatDate(ban_timestamp, "MM月DD日HH点mm分"), punish, ban_type].join("  ");
  return records.map(line).join("\n");
}
