import { tmproom } from "client/Scripts/Service/protobuf";
import { isBot } from "server/bots";
import { Rooms } from "server/features/party/rooms";
import { FindMate, SEATS } from "./findMate";

const { FMS_Undefined, FillCondition, WatcherSelect, GuestSelect } = tmproom.FindMateState;

/** Milliseconds between two moves of the bots. */
const PAUSE = [1500, 3000] as const;
/** Milliseconds for which bots leave each step to the people before they end it. */
const STEP_MS: Record<number, number> = {
  [FMS_Undefined]: 10_000,
  [FillCondition]: 6000,
  [WatcherSelect]: 20_000,
  [GuestSelect]: 8000,
};
/** No bot bids more gifts, so a person can outbid them. */
const BOT_BUDGET = 10;

const CONDITIONS = [
  "不坑就行，输了也开心",
  "每晚八点能一起上分",
  "会拆弹，不甩锅",
  "话多一点，带我飞",
  "喜欢猫的优先",
];

/** Bots play every role that no person has taken, for as long as a person is in the room. */
export class FindMateWithBots extends FindMate {
  private isAwake = false;

  override entered(uid: number): void {
    if (isBot(uid) || this.isAwake) return;
    this.stepBegan = this.room.world.calendar.now;
    this.pause();
  }

  private pause(): void {
    this.isAwake = this.room.people.length > 0;
    if (!this.isAwake) return;
    this.after(this.room.chance.between(...PAUSE), () => {
      if (this.room.world.part(Rooms).isLively) this.act();
      this.pause();
    });
  }

  private act(): void {
    const { room } = this;
    const { state, guestUid, condition, chooseList } = this.info;
    const isDue = room.world.calendar.now - this.stepBegan >= STEP_MS[state]!;
    const isHostDue = isDue && isBot(room.owner);
    switch (state) {
      case FMS_Undefined:
        if (isDue && !room.seats[SEATS.guest]!.isForbidSit) room.sit(this.volunteer(), SEATS.guest);
        return;
      case FillCondition:
        if (!condition && isBot(guestUid)) this.fillCondition(guestUid, room.chance.pick(CONDITIONS));
        else if (condition && isHostDue) this.nextStep();
        return;
      case WatcherSelect:
        if (chooseList.length && isHostDue) return this.nextStep();
        return this.hasSeatForBot && room.chance.happens(0.7) ? this.join(this.volunteer()) : this.raise();
      case GuestSelect:
        return isDue && isBot(guestUid) ? this.select(guestUid, this.bestBidder) : this.raise();
    }
  }

  /** The last seat is kept for a person who may still want it. */
  private get hasSeatForBot(): boolean {
    const kept = this.room.people.some((uid) => this.isAudience(uid)) ? 1 : 0;
    return this.freeChooserSeats.length > kept;
  }

  /** A person wins a tie. */
  private get bestBidder(): number | null {
    const worth = ({ uid, giftNum }: tmproom.FmChooseInfo) => giftNum + (isBot(uid) ? 0 : 0.5);
    const eligible = this.info.chooseList.filter((chooser) => !this.obstacleTo(chooser));
    return eligible.toSorted((a, b) => worth(b) - worth(a))[0]?.uid ?? null;
  }

  /** A bot without a seat. */
  private volunteer(): number {
    const { room } = this;
    const standing = [...room.members].filter((uid) => isBot(uid) && !room.seatOf(uid));
    return standing.length ? room.chance.pick(standing) : room.bringBot();
  }

  private raise(): void {
    const { chance } = this.room;
    const eager = this.info.chooseList.filter(({ uid, giftNum }) => isBot(uid) && giftNum < BOT_BUDGET);
    if (!eager.length) return;
    const { uid, giftNum } = chance.pick(eager);
    this.bid(uid, Math.min(BOT_BUDGET, giftNum + chance.between(1, 3)));
  }
}
