import type { World } from "server/world";
import { Mailboxes } from "./mailboxes";

/** The contents of all the player's system mails, as one text. */
export function mailText(world: World, uid: number): string {
  const { mails } = world.part(Mailboxes).of(uid);
  return mails.map(({ content }) => content).join("\n");
}
