import { component, Component, Node, Skeleton, type SkeletonFiles } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

/** The width at which faces are drawn, in design units. */
const FACE_WIDTH = 160;
const LONGEST_SECONDS = 3;

type Face = Pick<tmproom.PushSendFaceAnim, "faceId" | "randValue">;

/** Plays the faces that a member sends over a widget that shows that member. */
@component("PartyEmojiShower")
export class PartyEmojiShower extends Component {
  /** A face is as wide as this; without it, as the shower's own node. */
  slotNode: Node | null = null;
  /** The name of the clip that played last. */
  clip = "";
  private emojiSpine: Skeleton | null = null;
  private readonly current = new Latest(this);
  private shown = () => 0;

  /**
   * From now on plays the faces of whoever `shown` names. One that comes while another plays is dropped, and so is one
   * that nobody can see here.
   */
  follow(shown: () => number): void {
    this.shown = shown;
  }

  override onEnable(): void {
    this.whileEnabled.listen(ZozEmitter, CustomMessage.SendFaceAnim, (face) => {
      if (face.uid === this.shown() && !this.isPlaying()) this.showEmoji(face);
    });
  }

  override onDisable(): void {
    this.hideEmoji();
  }

  /** Everybody sees the same clip of the face: the server's `randValue` chooses it. */
  async showEmoji({ faceId, randValue }: Face): Promise<void> {
    const { json, atlas, img } = ConfigStore.getEmojiConfig(faceId)?.spine ?? {};
    if (!json || !atlas || !img) return;
    const skeleton = (this.emojiSpine ??= this.createFace());
    const loading = AssetsHandler.loadRemoteSpine({ json, atlas, picture: img }, this.node);
    const files = await this.current.of(loading.catch((error: unknown) => console.warn(error)));
    if (files === GONE) return;
    if (files) this.play(skeleton, files, randValue);
    else this.hideEmoji();
  }

  isPlaying(): boolean {
    return !!this.emojiSpine?.node.active;
  }

  hideEmoji(): void {
    this.current.drop();
    this.stopTimer(this.cutOff);
    if (this.emojiSpine) this.emojiSpine.node.active = false;
  }

  setSlot(node: Node): void {
    this.slotNode = node;
  }

  private createFace(): Skeleton {
    const node = new Node("emoji");
    this.node.append(node);
    return node.add(Skeleton);
  }

  private async play(skeleton: Skeleton, files: SkeletonFiles, randValue: number): Promise<void> {
    skeleton.data = files;
    const clips = skeleton.animations;
    const clip = clips[Math.max(0, randValue - 1) % clips.length];
    if (!clip) return this.hideEmoji();
    skeleton.node.scale = (this.slotNode?.width || this.node.width) / FACE_WIDTH;
    skeleton.node.active = true;
    this.clip = clip;
    this.after(LONGEST_SECONDS, this.cutOff);
    if ((await this.current.of(skeleton.play(clip, { loop: false }))) !== GONE) this.hideEmoji();
  }

  private cutOff(): void {
    console.error(`The face ${this.clip} did not end in time`);
    this.hideEmoji();
  }
}
