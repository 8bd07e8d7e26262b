import { Button, component, Component, Node, Sprite, stopTweens, systemEvents, tween } from "engine";
import { BetLevel, DressType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { SVGARender } from "client/Scripts/Lib/SVGASupport/SVGARender";
import SVGAUtil from "client/Scripts/Lib/SVGASupport/SVGAUtil";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { openNest } from "client/Scripts/Utils/openNest";
import { ImageComp } from "./ImageComp";

const DEFAULT_AVATAR = "Common|Texture/avatar_default";
/** How much wider than the picture its frame is. */
const FRAME_SCALE = 1.29;

/** What the widget reads of a player's record. */
interface AvatarUser extends Partial<Pick<UserInfo, "uid" | "avatar" | "avatar_box">> {
  /** A video, shown instead of `avatar`. */
  dynamic_avatar?: string;
  /** The avatar in full size. */
  src_avatar?: string;
  /** Fades a new picture in. */
  isTransition?: boolean;
}

/** A player: the picture or video, the frame around it, and the profile behind a tap. */
@component("AvatarComp")
export class AvatarComp extends Component {
  /** A copy must know its frame node, in order to remove it. */
  static override readonly copied = ["avatarBoxNode"];

  imageSprite!: Sprite;
  /** Shown while the player wears no frame. */
  bgSprite: Sprite | null = null;

  /** 0 for nobody. */
  uid = 0;
  isSelf = false;
  avatarUrl = "";
  previewUrl = "";
  avatarBoxId = 0;
  private avatarBoxNode: Node | null = null;
  private userInfo: AvatarUser | null = null;

  override onLoad(): void {
    this.listen(systemEvents, CustomMessage.updateDressChange, this.followDress);
    if (this.userInfo) return;
    this.showBackground(false);
    this.enableTap(false);
  }

  async init(user: AvatarUser | null = {}): Promise<void> {
    this.userInfo = user ?? {};
    this.setData(this.userInfo);
  }

  /** Setting the same record again reloads nothing, since list rows call this on every bind. */
  setData(user: AvatarUser): void {
    if (!this.valid) return;
    this.userInfo ??= user;
    const box = ConfigStore.findAvatarBox(user.avatar_box)?.id ?? 0;
    if (box !== this.avatarBoxId || !this.avatarUrl) this.clear();
    this.uid = user.uid ?? 0;
    this.isSelf = this.uid > 0 && this.uid === Account.getUid();
    this.enableTap(this.uid !== 0);
    this.showBackground(!box);
    const source = user.dynamic_avatar || user.avatar || "";
    if (source && source === this.avatarUrl) return;
    this.empty();
    this.avatarUrl = source;
    this.previewUrl = user.src_avatar ?? "";
    this.image.render(source, { fallback: DEFAULT_AVATAR });
    if (user.isTransition) this.fadeIn();
    if (box) this.initAvatarBox(box);
  }

  clear(): void {
    this.uid = 0;
    this.isSelf = false;
    this.enableTap(false);
    this.showBackground(true);
    this.avatarUrl = this.previewUrl = "";
    this.avatarBoxId = 0;
    this.empty();
    this.avatarBoxNode?.destroy();
    this.avatarBoxNode = null;
  }

  onUserInfoClick(): void {
    if (this.uid <= 0) return;
    // Profiles cannot be opened in a game at the highest stake.
    if (AssetUtil.curScene === "Game" && TeamStore.teamInfo.betLevel === BetLevel.Level4) return;
    uiManager.open(UI.Profile, this.uid);
  }

  /** An alternative tap handler: opens the player's couple home. */
  onOpenLoverHome(): void {
    openNest(this.uid, this);
  }

  private get image(): ImageComp {
    const { node } = this.imageSprite;
    return node.get(ImageComp) ?? node.add(ImageComp);
  }

  private empty(): void {
    this.image.clear();
    this.imageSprite.frame = null;
  }

  private initAvatarBox(id: number): void {
    if (id === this.avatarBoxId) return;
    const box = ConfigStore.findAvatarBox(id);
    if (!box) return;
    this.avatarBoxId = id;
    const picture = this.imageSprite.node;
    const frame = new Node("avatarBoxNode");
    const side = picture.width * FRAME_SCALE;
    frame.resize(side, side);
    frame.place(picture.x, picture.y);
    this.node.append(frame);
    this.avatarBoxNode = frame;
    if (box.svga) playFrame(frame, box.svga);
    else ImageUtil.loadAvatar(frame.add(Sprite), box.effect_pic, { bindObject: this.node });
  }

  /** The player put another frame on, or took it off. */
  private followDress(type: DressType, id: number): void {
    if (this.isSelf && type === DressType.AvatarBox) this.init({ ...Account.getUserInfo(), avatar_box: id });
  }

  private enableTap(on: boolean): void {
    const button = this.node.get(Button);
    if (button) button.interactable = on;
  }

  private showBackground(on: boolean): void {
    if (this.bgSprite) this.bgSprite.node.active = on;
  }

  private fadeIn(): void {
    stopTweens(this.node, "avatar");
    this.node.opacity = 0;
    tween(this.node, "avatar").to(0.3, { opacity: 255 }).start();
  }
}

async function playFrame(node: Node, url: string): Promise<void> {
  const player = node.add(SVGARender);
  const [, animation] = await SVGAUtil.preload(url);
  if (animation && player.valid) player.init(animation);
}
