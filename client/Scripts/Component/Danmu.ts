/*
 * Lets chat, group and gift lines fly across the scene. A setter fills in the content and then
 * calls fly, which measures the line, puts it at the right edge and starts it; from then on update
 * moves it until it has left on the left. Chat and gift lines choose their row by looking at the
 * other lines under the same parent, so the node must have been added before it is filled.
 */
import {
  component,
  Component,
  markup,
  stage,
  type Label,
  type Layout,
  type Node,
  type RichText,
  type Sprite,
} from "engine";
import { Account } from "client/Scripts/Store/Account";
import { AppContext, SceneType } from "client/Scripts/Store/AppContext";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { anyOf } from "client/Scripts/Utils/ArrayFns";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { anonymousName, isAnonymousGame } from "client/Scripts/Utils/overlay/anonymous";
import { Util } from "client/Scripts/Utils/Util";
import type { ChatLine, GiftLine } from "client/Scripts/ZozAdaptor/push/danmaku";

export interface GroupLine {
  uid: number;
  msg: string;
  /** The row that it flies in. */
  position: number;
}

const ROW_HEIGHT = 60;
/** Counted upwards from the middle of the screen; below them lie a table's buttons and the own hand. */
export const rows = [-1, 0, 1, 2, 3, 4, 5, 6, 7];
const NAME_COLOR = "#FFD154";
const EDGE = "#191042";
const TEAM_ONLY = 1;

/** One line that flies over the scene, from right to left. Filled once; gone when it has left the screen. */
@component("Danmu")
export class Danmu extends Component {
  static readonly DANMU_COLOR = [0xb4ff40, 0xff5733, 0xe440ff, 0x40c7ff, 0xffc840];

  layout!: Layout;
  ground!: Node;
  text!: Label;
  gift!: Sprite;
  giftNum!: Label;
  giftText!: RichText;
  /** Design units in a second. */
  speed = 37.5;
  private isStart = false;

  /** Starts off screen, since a delayed line gets its text later. */
  override onLoad(): void {
    this.node.x = stage.size.width / 2;
  }

  override update(dt: number): void {
    const { node } = this;
    if (!this.isStart) return;
    node.x -= this.speed * dt;
    // The position is the line's left end. On a screen 750 wide, a line of 200 at scale 1 starts
    // at 375 and is destroyed below -575, so it travels 950 units, about 25 seconds at the default
    // speed.
    if (node.x < -stage.size.width / 2 - node.width * node.scale) node.destroy();
  }

  setTextDanmu({ uid, nickname, word, seat, listen_range }: ChatLine): void {
    const hidden = isAnonymousGame() && AppContext.scene === SceneType.Diru;
    const range = TeamStore.isTeam ? `[${listen_range === TEAM_ONLY ? "队内" : "全员"}]` : "";
    this.showText(`${range}${hidden ? anonymousName(uid) : nickname}：${word}`);
    // The colour follows the seat, so a player's lines share one: seat 7 takes the third of the
    // five. The row is chosen before fly sets isStart, so the line doesn't count itself as
    // entering.
    this.fly(pick(Danmu.DANMU_COLOR, seat), this.freeRow());
  }

  setGroupDanmu({ uid, msg, position }: GroupLine): void {
    const nickname = Account.getTargetGroupListInfo(uid)?.nickname ?? "";
    this.showText(`${nickname}：${Util.strClamp(msg, 15)}`);
    this.fly(anyOf(Danmu.DANMU_COLOR), position);
  }

  setGiftDanmu({ gift_id, num, from_info, to_info, extra }: GiftLine): void {
    const gift = ConfigStore.getGiftInfo(gift_id);
    // A gift that the configuration doesn't know has no name or picture to show, so its line is
    // destroyed before it flies.
    if (!gift) {
      this.node.destroy();
      return;
    }
    const [to, from] = [to_info, from_info].map(({ uid, nickname }) => {
      const name = isAnonymousGame() ? anonymousName(uid) : nickname;
      return markup`<color=${NAME_COLOR}>${name}</color>`;
    });
    const what = `${gift.name}x${num}${extra ? `，${extra}` : ""}`;
    this.giftText.text = markup`<outline color=${EDGE} width=3>${to!} 收到 ${from!} 的${what}</outline>`;
    this.giftNum.text = `x${num}`;
    AssetUtil.setRemoteSpriteFrame(this.gift, gift.pic);
    this.text.node.active = false;
    Object.assign(this.layout, { left: -18, gapX: 46 });
    this.ground.opacity = 102;
    this.fly(0x000000, this.freeRow());
  }

  private showText(text: string): void {
    this.text.text = text;
    this.gift.node.active = this.giftText.node.active = false;
  }

  /** A random row in which no other line is still entering; any row if all are taken. */
  private freeRow(): number {
    const others = this.node.parent!.children.map((node) => node.get(Danmu));
    // Lines that aren't entering, and siblings that aren't lines, give false or undefined here,
    // which match no row.
    const taken = others.map((line) => line?.isComing && line.node.y / ROW_HEIGHT);
    const free = rows.filter((row) => !taken.includes(row));
    return anyOf(free.length ? free : rows);
  }

  private get isComing(): boolean {
    const { x, width, scale } = this.node;
    // Entering lasts until the right end is on the screen: with a width of 200 on a screen of 750,
    // until x has fallen from 375 to 175.
    return this.isStart && x + width * scale > stage.size.width / 2;
  }

  private fly(color: number, row: number): void {
    // The layout must be arranged after the text is set and before its width is read, as both the
    // row choice and the exit test rely on the node's width.
    this.layout.arrange();
    this.ground.width = this.node.width = this.layout.node.width;
    this.ground.color = color;
    this.node.place(stage.size.width / 2, row * ROW_HEIGHT);
    this.isStart = true;
  }
}

/**
 * Wraps round the list; the index must be a whole number from 0 up.
 */
function pick<T>(list: readonly T[], index: number): T {
  return list[index % list.length]!;
}
