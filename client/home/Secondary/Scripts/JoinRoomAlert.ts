/*
 * Collects a room number from keypad presses and joins that room. The typed text is kept as a
 * string, and `show` redraws the boxes and buttons from it after each change.
 */
import { Button, component, Label, type Node, type TouchEvent } from "engine";
import { joinTeam } from "client/Scripts/Store/teamLobby";
import { UIView } from "client/Scripts/UI2/UIView2";

const DIGITS = 5;

/** The keypad for joining a room by its number. */
@component("JoinRoomAlert")
export class JoinRoomAlert extends UIView {
  roomIdInputNodes: Node[] = [];
  btnDelNode!: Node;
  btnJoinRoomNode!: Node;
  private roomIdInputString = "";

  override onEnable(): void {
    this.show();
  }

  onDialKeyClick(_touch: TouchEvent, key: string): void {
    const typed = this.roomIdInputString;
    // Digits past the fifth are dropped: "1234" and "5" give "12345", and a further "6" changes
    // nothing. Deleting from an empty text leaves it empty.
    this.roomIdInputString = key === "del" ? typed.slice(0, -1) : (typed + key).slice(0, DIGITS);
    this.show();
  }

  private show(): void {
    for (const [index, box] of this.roomIdInputNodes.entries()) {
      box.first(Label)!.text = this.roomIdInputString[index] ?? "";
    }
    const isTyped = this.roomIdInputString !== "";
    for (const key of [this.btnDelNode, this.btnJoinRoomNode]) {
      key.need(Button).interactable = isTyped;
      key.opacity = isTyped ? 255 : 122;
    }
  }

  /** Closes the keypad without waiting for the answer. */
  async onJoinRoomClick(): Promise<void> {
    // An empty text would turn into room 0, because Number("") is 0.
    if (!this.roomIdInputString) return;
    this.closeAlert();
    await joinTeam(Number(this.roomIdInputString));
  }

  closeAlert(): void {
    this.close();
  }
}
