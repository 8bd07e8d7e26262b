import { component, Component, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { renderRing } from "client/Scripts/Utils/PropUtil";

/** A proposal, as both its writer and its reader see it. */
@component("LetterPaper")
export class LetterPaper extends Component {
  avatar!: AvatarComp;
  addressee!: Label;
  body!: Label;
  signature!: Label;
  ring!: Node;

  show({ uid, avatar, nickname }: UserInfo, to: UserInfo | undefined, text: string, ringId: number): void {
    this.avatar.init({ uid, avatar });
    this.addressee.text = `${to?.nickname ?? ""}:`;
    this.body.text = text;
    this.signature.text = nickname;
    renderRing(ringId, this.ring);
  }
}
