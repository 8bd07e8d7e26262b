/*
 * Keeps the sent lanterns in one list and splits it for a viewer into their own, their friends'
 * and everybody else's. The constructor puts in a wish from each bot through the same `send` that
 * players' wishes take.
 */
import {
  KINDS,
  type ActLunarYearPrayerItem,
  type LanternKind,
  type LanternLists,
} from "client/activities/ActLunarYearPrayer/Scripts/records";
import { BOTS } from "server/bots";
import { Friends } from "server/features/friends/friends";
import type { World } from "server/world";

const BOT_WISHES = [
  "新年快乐",
  "把把都能拆掉炸弹",
  "家人平安健康",
  "今年一定要脱单",
  "好运连连",
  "考试顺利逢考必过",
  "天天开心",
];
/** Each list holds at most so many of the newest lanterns. */
const LISTED = 30;

/** The lanterns that have been sent, the newest first. */
export class Wishes {
  private readonly sent: ActLunarYearPrayerItem[] = [];

  constructor(private readonly world: World) {
    for (const [at, bot] of BOTS.entries())
      this.send(bot, KINDS[at % KINDS.length]!, BOT_WISHES[at % BOT_WISHES.length]!);
  }

  send(uid: number, lantern_type: LanternKind, words: string): void {
    // The nickname is stored as it is now, so a later change of name does not reach old lanterns.
    this.sent.unshift({ uid, lantern_type, words, nickname: this.world.players.get(uid).nickname });
  }

  seenBy(viewer: number): LanternLists {
    const { friends } = this.world.part(Friends).of(viewer);
    // Filtering comes before the cut, so a crowd of strangers' lanterns cannot push a friend's out
    // of its list.
    const from = (isMeant: (uid: number) => boolean) =>
      this.sent.filter(({ uid }) => isMeant(uid)).slice(0, LISTED);
    return {
      self_array: from((uid) => uid === viewer),
      friend_array: from((uid) => friends.has(uid)),
      other_array: from((uid) => uid !== viewer && !friends.has(uid)),
    };
  }
}
