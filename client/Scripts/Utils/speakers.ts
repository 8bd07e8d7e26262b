import { EventType, gmeUtil } from "client/Scripts/Lib/gme/GmeUtil";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Emitter } from "./Emitter";

/** How long a seat is marked after its player's last sound. */
const MARK_MS = 2000;

/** The timers that end the marks, by player. */
const marks = new Map<number, ReturnType<typeof setTimeout>>();

gmeUtil.on(EventType.SPEAKING, (uid) => {
  clearTimeout(marks.get(uid));
  const end = () => (marks.delete(uid), tell());
  marks.set(uid, setTimeout(end, MARK_MS));
  tell();
});

/** The table marks these players' seats, which have asked for their records. */
function tell(): void {
  const openIds = [...marks.keys()].flatMap((uid) => UserCache.getUserInfo(uid)?.openid ?? []);
  Emitter.fire(CustomMessage.SpeakerChanged, openIds);
}
