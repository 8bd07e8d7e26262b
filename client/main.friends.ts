// Runs in the open-data context of WeChat and QQ: the only place that may read the player's friends. It cannot reach
// the game's scripts, so it imports types only. What it draws shows in a `SharedView`.
import type { Rect } from "engine";
import type { OpenDataMessage } from "./Scripts/MiniPlatform/openData";

/**
 * Only the fields read here. The coordinates are in the host's screen pixels, not in those of the
 * canvas.
 */
type Touches = { changedTouches: { clientX: number; clientY: number }[] };

export interface FriendRecord {
  openid: string;
  nickname: string;
  avatarUrl: string;
  /** What the friend's game has stored. */
  KVDataList: { key: string; value: string }[];
}

/**
 * The part of the host's interface that this script uses, declared by hand.
 */
export interface OpenDataHost {
  getSharedCanvas(): HTMLCanvasElement;
  createImage(): HTMLImageElement;
  onMessage(listener: (message: OpenDataMessage | { command: "viewport"; data: Rect | null }) => void): void;
  onTouchStart(listener: (touches: Touches) => void): void;
  onTouchMove(listener: (touches: Touches) => void): void;
  onTouchEnd(listener: (touches: Touches) => void): void;
  getFriendCloudStorage(options: {
    keyList: string[];
    success(answer: { data: FriendRecord[] }): void;
    fail(): void;
  }): void;
  getGameServerManager(): { inviteFriend(options: { openId: string }): Promise<unknown> };
}

/** As the home page stores it. */
interface Standing {
  wxgame?: { score: number };
  qqgame?: { score: number };
  coin_week?: number;
  win_week?: number;
  mmr?: number;
  mmr_star?: number;
}

/**
 * The number sorts the board, highest first, and the text is what the row shows.
 */
type Score = (standing: Standing) => [order: number, text: string];

const TIERS = ["青铜", "白银", "黄金", "铂金", "钻石", "大师", "王者"];
/**
 * The level comes from whichever of the two platforms has stored one; a friend without either
 * counts as level 1.
 */
const byLevel: Score = ({ wxgame, qqgame }) => {
  const level = (wxgame ?? qqgame)?.score ?? 1;
  return [level, `${level}级`];
};
/** By `RankListType`. */
const BOARDS: Record<number, Score> = {
  1: ({ win_week = 0 }) => [win_week, `胜场：${win_week}`],
  2: ({ coin_week = 0 }) => [coin_week, `金币：${coin_week}`],
  // Stars only decide between friends of the same tier: tier 3 with 5 stars sorts as 3.000005 and
  // reads "铂金 x5".
  7: ({ mmr = 0, mmr_star = 0 }) => [mmr + mmr_star / 1e6, `${TIERS[mmr]}${mmr_star ? ` x${mmr_star}` : ""}`],
};

/** In the canvas's pixels, which are design units. */
const [ROW, GAP, BUTTON, TAP_SLACK] = [112, 10, 140, 12];
const [INK, PLATE, OWN_PLATE, GREEN, GREY] = ["#5b3a29", "#ffffff", "#ffe9a8", "#4fbf4a", "#c9bdb4"];

declare const wx: OpenDataHost | undefined;
declare const qq: OpenDataHost;
/**
 * `typeof` does not throw for a global that was never defined, so this is a way to ask which host
 * is running.
 */
const host = typeof wx === "undefined" ? qq : wx;
const canvas = host.getSharedCanvas();
const pen = canvas.getContext("2d")!;
/**
 * Shared by the lists, so a picture loaded once serves the next board too. Null marks one that was
 * asked for and has not come.
 */
const avatars = new Map<string, HTMLImageElement | null>();

/**
 * One board or invitation list with its own rows, scroll position and invitations. It asks for the
 * friends when created and fills in later. Changing to another list means creating a new one, so
 * nothing of the old view carries over.
 */
class FriendList {
  private rows: (FriendRecord & { order: number; text: string })[] = [];
  private notice = "加载中...";
  private scrolled = 0;
  /**
   * Holds openids, and lives only as long as this list.
   */
  private readonly invited = new Set<string>();

  constructor(
    score: Score,
    private readonly look: { ownId?: string | undefined; invites?: boolean },
  ) {
    host.getFriendCloudStorage({
      keyList: ["level"],
      success: ({ data }) => {
        // The order and text are worked out once here, so drawing and scrolling never parse the
        // stored data again.
        const rows = data.map((friend) => {
          const [order, text] = score(standingOf(friend));
          return { ...friend, order, text };
        });
        // oxlint-disable-next-line unicorn/no-array-sort -- this script has no polyfills
        this.rows = rows.sort((a, b) => b.order - a.order);
        // From now on an empty list means that there are no friends to show, not that they are
        // still loading.
        this.notice = "还没有好友在玩";
        // Calls the function of the module, not the method: it clears the canvas and draws
        // whichever list is current when the answer comes.
        draw();
      },
      fail: () => {
        this.notice = "未能获取好友列表";
        draw();
      },
    });
  }

  scroll(by: number): void {
    // Ten rows take 10 * 122 = 1220, so a canvas 800 high scrolls from 0 to 420. Where the rows
    // fit, the inner value is negative and the outer `max` keeps the list at 0.
    this.scrolled = Math.max(0, Math.min(this.scrolled + by, this.rows.length * (ROW + GAP) - canvas.height));
  }

  async tap(x: number, y: number): Promise<void> {
    // The gap counts as part of the row above it: unscrolled, y = 130 gives 130 / 122, so row 1,
    // the second. Below the last row there is no friend and the tap ends here.
    const friend = this.rows[Math.floor((y + this.scrolled) / (ROW + GAP))];
    // The button's column reaches from its left edge to the right edge of the canvas, over the
    // full height of the row.
    if (!this.look.invites || !friend || x < canvas.width - BUTTON - 24 || this.invited.has(friend.openid))
      return;
    // Marked before the request goes out, so that a second tap meanwhile does not invite twice and
    // the button turns grey at once.
    this.invited.add(friend.openid);
    draw();
    try {
      await host.getGameServerManager().inviteFriend({ openId: friend.openid });
    } catch {
      // The button comes back, for another try.
      this.invited.delete(friend.openid);
      draw();
    }
  }

  draw(): void {
    const { width, height } = canvas;
    if (!this.rows.length) write(this.notice, width / 2, height / 3, "center");
    for (const [index, { openid, nickname, avatarUrl, text }] of this.rows.entries()) {
      const top = index * (ROW + GAP) - this.scrolled;
      // Rows wholly above or below the canvas are skipped, which also puts off loading their
      // avatars until they scroll into view.
      if (top + ROW < 0 || top > height) continue;
      const middle = top + ROW / 2;
      // A board leaves 96 at the left for the rank number; an invitation list has no ranks and
      // needs the room for its button.
      const left = this.look.invites ? 20 : 96;
      plate({ x: 0, y: top, width, height: ROW }, openid === this.look.ownId ? OWN_PLATE : PLATE);
      drawAvatar(avatarUrl, { x: left, y: middle - 40, width: 80, height: 80 });
      // Spreading splits by code points, so the cut after eight cannot halve a surrogate pair such
      // as an emoji.
      write([...nickname].slice(0, 8).join(""), left + 100, middle - 20);
      write(text, left + 100, middle + 22, "left", 24);
      if (!this.look.invites) write(String(index + 1), left / 2, middle, "center", 36);
      else {
        const [isInvited, x] = [this.invited.has(openid), width - BUTTON - 24];
        plate({ x, y: middle - 32, width: BUTTON, height: 64 }, isInvited ? GREY : GREEN);
        write(isInvited ? "已邀请" : "邀请", x + BUTTON / 2, middle, "center", 28, PLATE);
      }
    }
  }
}

/**
 * The current list, or null while none is shown. Answers for a list that was replaced do not bring
 * it back.
 */
let list: FriendList | null = null;
/** Where the canvas lies on the screen, in the host's pixels; null while it is not shown. */
let viewport: Rect | null = null;
/**
 * The last position of a touch that began on the canvas, and the way it has gone since. Null makes
 * later moves and the end of the touch count for nothing.
 */
let finger: { y: number; travelled: number } | null = null;

host.onMessage((message) => {
  switch (message.command) {
    case "viewport":
      viewport = message.data;
      break;
    case "show_friend_top_list":
      // A rank type without an entry in `BOARDS` is shown by level.
      list = new FriendList(BOARDS[message.data.rankType] ?? byLevel, { ownId: message.data.openId });
      break;
    case "init_user":
      list = new FriendList(byLevel, { ownId: message.data.openId });
      break;
    case "show_platform_friends":
      list = new FriendList(byLevel, { invites: true });
      break;
    case "close_friend_top_list":
    case "hide_platform_friends":
      list = null;
  }
  // Runs after each message, so closing a list also wipes it off the canvas.
  draw();
});

host.onTouchStart((touches) => {
  const point = onCanvas(touches);
  // Touches elsewhere on the screen arrive here too, so the start decides whether the gesture
  // belongs to the list.
  const isInside = point && point.x >= 0 && point.x < canvas.width && point.y >= 0 && point.y < canvas.height;
  finger = isInside ? { y: point.y, travelled: 0 } : null;
});

host.onTouchMove((touches) => {
  const point = onCanvas(touches);
  if (!point || !finger) return;
  // A finger that moves up gives a positive distance and so brings up later rows.
  list?.scroll(finger.y - point.y);
  // Adds up distances without their sign, so a finger that goes 10 down and 10 back has travelled
  // 20 and no longer counts as a tap.
  finger = { y: point.y, travelled: finger.travelled + Math.abs(finger.y - point.y) };
  draw();
});

host.onTouchEnd((touches) => {
  const point = onCanvas(touches);
  if (point && finger && finger.travelled < TAP_SLACK) list?.tap(point.x, point.y);
  finger = null;
});

function onCanvas({ changedTouches: [touch] }: Touches) {
  if (!viewport || !touch) return null;
  // With a canvas 600 wide shown 300 wide the scale is 2, and a touch 50 to the right of the
  // viewport's edge lands at x = 100. The same scale serves both axes.
  const scale = canvas.width / viewport.width;
  return { x: (touch.clientX - viewport.x) * scale, y: (touch.clientY - viewport.y) * scale };
}

/** Another version of the game may have stored anything. */
function standingOf({ KVDataList: [stored] }: FriendRecord): Standing {
  try {
    // Parsing can also yield null, which `??` replaces; text that does not parse ends in the
    // catch. Either way the scores fall back to their defaults instead of failing the whole list.
    return (JSON.parse(stored?.value ?? "") as Standing | null) ?? {};
  } catch {
    return {};
  }
}

function draw(): void {
  // There is no partial redraw: whatever changes, the canvas is wiped and the current list drawn
  // anew.
  pen.clearRect(0, 0, canvas.width, canvas.height);
  list?.draw();
}

function write(
  text: string,
  x: number,
  y: number,
  textAlign: CanvasTextAlign = "left",
  size = 30,
  color = INK,
): void {
  // Sets each property that matters for text on every call, so no write depends on what the one
  // before it left in the pen.
  Object.assign(pen, {
    font: `bold ${size}px sans-serif`,
    fillStyle: color,
    textAlign,
    textBaseline: "middle",
  });
  pen.fillText(text, x, y);
}

/** Leaves its outline as the pen's path. */
function plate({ x, y, width, height }: Rect, color: string, radius = 20): void {
  pen.beginPath();
  // Starts behind the first rounded corner; each `arcTo` then draws the straight side up to a
  // corner and rounds it.
  pen.moveTo(x + radius, y);
  pen.arcTo(x + width, y, x + width, y + height, radius);
  pen.arcTo(x + width, y + height, x, y + height, radius);
  pen.arcTo(x, y + height, x, y, radius);
  pen.arcTo(x, y, x + width, y, radius);
  pen.fillStyle = color;
  pen.fill();
}

/** A grey disc until the picture has come. */
function drawAvatar(url: string, box: Rect): void {
  // Half the width as radius turns the square into a circle. Its path stays current and is what
  // `clip` uses below, so nothing may begin a new path in between.
  plate(box, GREY, box.width / 2);
  if (url && !avatars.has(url)) {
    const image = host.createImage();
    // Set before the picture loads, so the redraws in the meantime do not ask for it again. If it
    // never loads, the grey disc stays.
    avatars.set(url, null);
    image.onload = () => {
      avatars.set(url, image);
      draw();
    };
    image.src = url;
  }
  const image = avatars.get(url);
  if (!image) return;
  // The clip would otherwise confine everything drawn later to this circle; `restore` lifts it.
  pen.save();
  pen.clip();
  pen.drawImage(image, box.x, box.y, box.width, box.height);
  pen.restore();
}
