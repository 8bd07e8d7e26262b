/*
 * Turns one pushed announcement into a banner that fades in, runs its text round and slides out to
 * the left. `setGiftDanmu` fills both lines and starts the clock without waiting for the artwork,
 * which loads on the side and can arrive after the banner has gone. From then on `update` moves
 * the lines in each frame, and `isStart` keeps it idle before that.
 */
import {
  component,
  Component,
  copyNode,
  Label,
  Node,
  Skeleton,
  SkeletonFiles,
  Sprite,
  stage,
  tween,
  type Layout,
} from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { SVGARender } from "client/Scripts/Lib/SVGASupport/SVGARender";
import SVGAUtil from "client/Scripts/Lib/SVGASupport/SVGAUtil";
import { AppContext } from "client/Scripts/Store/AppContext";
import { GameStore } from "client/Scripts/Store/GameStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { ANONYMOUS, isAnonymousGame } from "client/Scripts/Utils/overlay/anonymous";
import type { Barrage } from "client/Scripts/ZozAdaptor/push/barrage";
import { AvatarComp } from "./AvatarComp";

const PICTURE_SIZE = 112;
const BADGE_SCALE = 1.7;

/** A server-wide announcement at the top of the screen. It destroys itself when its time is over. */
@component("GlobalBarrage")
export class GlobalBarrage extends Component {
  /** The same line twice, so that it can go round without a seam. */
  danmuLayout!: Layout;
  danmuSubLayout!: Layout;
  scrollNode!: Node;
  contentNode!: Node;
  backBg!: Node;
  frontBg!: Node;
  /** Templates that are copied into the two lines. */
  textTemplate!: Node;
  avatarTemplate!: Node;
  /** Design units in a second. */
  speed = 120;
  private isStart = false;

  setGiftDanmu({ content, image, imageType, style }: Barrage): void {
    const { node } = this;
    const { width, height } = stage.size;
    node.place(30 - width / 2, height / 2 - 180);
    this.decorate(this.backBg, style.bg_image_applet);
    this.decorate(this.frontBg, style.bg_text_effect_applet);
    if (image) this.showPicture(image, imageType);
    for (const part of content) this.addPart(part);
    // `update` takes the length of a round from the places of the two lines, so both are arranged
    // before `isStart` is set.
    this.danmuLayout.arrange();
    this.danmuSubLayout.arrange();
    this.isStart = true;
    node.opacity = 0;
    // `duration` is in milliseconds and covers the fade-in but not the way out: 5000 gives 1
    // second of fading, 4 of rest and 1 of leaving. Below 1000 there is no rest.
    tween(node)
      .to(1, { opacity: 255 })
      .delay(Math.max(style.duration / 1000 - 1, 0))
      .to(1, { x: -2 * width })
      .call(() => node.destroy())
      .start();
  }

  override update(dt: number): void {
    if (!this.isStart) return;
    // A round is the distance between the two lines. With 900, the step that reaches -900 goes
    // back to 0, where the first line looks just as the second one did.
    const round = this.danmuSubLayout.node.x - this.danmuLayout.node.x;
    const x = this.scrollNode.x - this.speed * dt;
    this.scrollNode.x = x <= -round ? 0 : x;
  }

  private async decorate(place: Node, url: string | undefined): Promise<void> {
    if (!url) return;
    const [error, config] = await SVGAUtil.preload(url);
    // The banner may have been destroyed during the loading, so the place is checked again after
    // the wait.
    if (!error && place.valid) place.add(SVGARender).init(config);
  }

  private async showPicture(image: string, type: string): Promise<void> {
    const picture = new Node("picture");
    this.contentNode.append(picture);
    if (type !== "spine") {
      picture.resize(PICTURE_SIZE, PICTURE_SIZE);
      await AssetUtil.setRemoteSpriteFrame(picture.add(Sprite), image);
      return;
    }
    // The part before the first slash is the bundle: "gifts/rose/idle" gives "gifts" and
    // "rose/idle".
    const slash = image.indexOf("/");
    const [bundle, path] = [image.slice(0, slash), image.slice(slash + 1)];
    // The loader logs the failure, and the banner runs without the picture.
    const files = await AssetsHandler.loadAssets(bundle, path, SkeletonFiles, picture).catch(() => null);
    if (!files || !picture.valid) return;
    picture.scale = BADGE_SCALE;
    const skeleton = picture.add(Skeleton);
    skeleton.data = files;
    skeleton.play("idle", { loop: true });
  }

  private addPart(part: Barrage["content"][number]): void {
    const hidden = part.type === "user" && isHidden(part.user.uid);
    // Both lines get the same nodes in the same order, as the jump back in `update` shows
    // otherwise.
    for (const { node: line } of [this.danmuLayout, this.danmuSubLayout]) {
      if (part.type === "user" && !hidden) {
        const avatar = added(this.avatarTemplate, line);
        avatar.need(AvatarComp).init({ uid: part.user.uid, avatar: part.user.avatar });
      }
      const text = added(this.textTemplate, line);
      text.need(Label).text = part.type === "text" ? part.content : hidden ? ANONYMOUS : part.user.nickname;
      // "#ff8800" becomes 0xff8800. Text that is no hexadecimal number gives NaN and so falls back
      // to white.
      text.color = Number.parseInt(part.color.replace("#", ""), 16) || 0xffffff;
    }
  }
}

/**
 * A name is hidden just for someone who plays in this game. The list of players is searched last,
 * after the two cheaper conditions.
 */
function isHidden(uid: number): boolean {
  const isPlayer = () => GameStore.getGamer().some((gamer) => gamer.uid === uid);
  return AppContext.isZadoScene && isAnonymousGame() && isPlayer();
}

/**
 * The copy is switched on here, so a template itself can stay inactive.
 */
function added(template: Node, line: Node): Node {
  const copy = copyNode(template);
  copy.active = true;
  line.append(copy);
  return copy;
}
