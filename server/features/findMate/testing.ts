import type { Room } from "server/features/party/room";
import { FindMate, SEATS } from "./findMate";

/** For tests and moments: a round in which the audience may join, and one bot has made each of the bids. */
export function stageRound(room: Room, guest: number, bids: number[] = []): FindMate {
  const round = room.part(FindMate);
  room.sit(guest, SEATS.guest);
  round.fillCondition(guest, "每晚八点一起上分，不甩锅");
  round.nextStep();
  for (const bid of bids) {
    const bot = room.bringBot();
    round.join(bot);
    round.bid(bot, bid);
  }
  return round;
}
