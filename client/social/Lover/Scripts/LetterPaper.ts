/*
 * Fills a letter with its text, ring, writer and reader. Text and ring are set at once, while the
 * avatar and the names depend on UserCache and are set within a Drawing.
 */
import { component, Component, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Drawing } from "client/Scripts/Utils/drawing";
import { renderRing } from "client/Scripts/Utils/PropUtil";

/** A proposal, as both its writer and its reader see it. */
@component("LetterPaper")
export class LetterPaper extends Component {
  avatar!: AvatarComp;
  addressee!: Label;
  body!: Label;
  signature!: Label;
  ring!: Node;

  private readonly names = new Drawing(this);

  show(from: number, to: number, text: string, ringId: number): void {
    this.body.text = text;
    renderRing(ringId, this.ring);
    this.names.show(() => {
      // Either user may be absent from the cache; a missing writer leaves the signature empty, a
      // missing reader leaves just the colon.
      const [writer, reader] = [from, to].map((uid) => UserCache.getUserInfo(uid));
      this.avatar.init({ uid: from, avatar: writer?.avatar ?? "" });
      this.signature.text = writer?.nickname ?? "";
      this.addressee.text = `${reader?.nickname ?? ""}:`;
    });
  }
}
