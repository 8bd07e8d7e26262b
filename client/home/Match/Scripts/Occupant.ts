import type { Component, Label } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { drawPlayer } from "client/Scripts/Component/drawPlayer";
import { Drawing } from "client/Scripts/Utils/drawing";
import { welcome } from "./movements";

/** Who sits on a seat of a lobby. The seat is taken as soon as there is a uid; name and picture are drawn when they come. */
export class Occupant {
  uid = 0;
  private readonly player: Drawing;

  constructor(seat: Component) {
    this.player = new Drawing(seat);
  }

  /** With uid 0 nobody sits there. */
  show(uid: number, avatar: AvatarComp, name: Label | null, width?: number): void {
    avatar.node.active = !!uid;
    if (uid === this.uid) return;
    this.uid = uid;
    if (!uid) {
      this.player.end();
      return avatar.clear();
    }
    welcome(avatar.node);
    this.player.show(() => drawPlayer(uid, avatar, name, width));
  }
}
