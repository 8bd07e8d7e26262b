/*
 * Shows one member's name, avatar and owner tag, with a toggle when members are to be chosen.
 * `setUid` must run before `showRadio`, which locks the toggle by comparing the kept uid with the
 * room's owner. `toggleRadio` sends the uid and the toggle's state out as an event and keeps no
 * selection here.
 */
import { component, Component, type Label, type Node, type NodeEvent, type Toggle } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Drawing } from "client/Scripts/Utils/drawing";

/**
 * Out of 255, so about 35 % opaque.
 */
const LOCKED_OPACITY = 90;

/** One member in the list of a party room. */
@component("PartyMemberItem")
export class PartyMemberItem extends Component {
  nameLabel!: Label;
  avatarComp!: AvatarComp;
  ownerTag!: Node;
  radioToggle!: Toggle;
  private uid = 0;
  private readonly member = new Drawing(this);

  /** Until the record comes, a member is shown by uid. */
  setUid(uid: number): void {
    // Stored first, because `isOwner` reads it for the tag below.
    this.uid = uid;
    this.member.show(() => {
      const user = UserCache.getUserInfo(uid);
      VipNickName.of(this.nameLabel).setNickName(UserCache.nameOf(uid), user?.vip_level);
      this.avatarComp.init(user ?? { uid });
    });
    this.ownerTag.active = this.isOwner;
  }

  /** The owner cannot be chosen. */
  showRadio(selected = false): void {
    const toggle = this.radioToggle;
    toggle.node.active = true;
    toggle.node.opacity = this.isOwner ? LOCKED_OPACITY : 255;
    toggle.interactable = !this.isOwner;
    toggle.check(selected);
  }

  toggleRadio(): void {
    this.node.dispatch("toggleRadio", { uid: this.uid, selected: this.radioToggle.checked });
  }

  private get isOwner(): boolean {
    return this.uid === PartyStore.roomInfo.owner;
  }
}

/**
 * Adds the event to the engine's own interface, so that sender and listeners share one payload
 * type.
 */
declare module "engine" {
  interface NodeEvents {
    toggleRadio: [NodeEvent<{ uid: number; selected: boolean }>];
  }
}
