/*
 * Collects up to five digits from a keypad and joins the room with that number. Each key changes
 * one string, from which `show` redraws the boxes and the buttons. Joining closes the view first,
 * then stores the team from the answer before `openTeam` runs; a refusal ends in a toast instead.
 */
import { Button, component, Label, type Node, type TouchEvent } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { openTeam } from "client/Home/Scripts/routing";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Util } from "client/Scripts/Utils/Util";
import type { SocketAnswer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";

const DIGITS = 5;

/** Into a friend's room by its number. */
@component("JoinRoomAlert")
export class JoinRoomAlert extends UIView {
  roomIdInputNodes: Node[] = [];
  btnDelNode!: Node;
  btnJoinRoomNode!: Node;
  private roomIdInputString = "";

  override onEnable(): void {
    Util.adaptScene(this.node);
    this.show();
  }

  onDialKeyClick(_touch: TouchEvent, key: string): void {
    const typed = this.roomIdInputString;
    // A sixth digit is cut off: "12345" and "6" stay "12345". "del" on an empty string leaves it
    // empty.
    this.roomIdInputString = key === "del" ? typed.slice(0, -1) : (typed + key).slice(0, DIGITS);
    this.show();
  }

  private show(): void {
    for (const [index, box] of this.roomIdInputNodes.entries()) {
      // Boxes beyond the typed digits have no character and are blanked, which also clears a digit
      // just deleted.
      box.first(Label)!.text = this.roomIdInputString[index] ?? "";
    }
    for (const key of [this.btnDelNode, this.btnJoinRoomNode]) {
      // One digit is enough to enable both keys; the length is not checked before joining.
      key.get(Button)!.interactable = this.roomIdInputString !== "";
    }
  }

  /** The keypad does not wait for the answer. */
  async onJoinRoomClick(): Promise<void> {
    if (!this.roomIdInputString) return;
    this.closeAlert();
    const { uiManager } = services;
    try {
      // As a number the input loses leading zeros: "00123" is sent as 123.
      const { body } = await zozSocket.joinTeam(Number(this.roomIdInputString));
      if (body.teamInfo) TeamStore.update(body.teamInfo);
    } catch (refusal) {
      uiManager.toast((refusal as SocketAnswer).desc);
      return;
    }
    await openTeam();
  }

  closeAlert(): void {
    this.close();
  }
}
