import { EventType, gmeUtil } from "client/Scripts/Lib/gme/GmeUtil";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Emitter } from "./Emitter";

/** How long a seat is marked after its player's last sound. */
const MARK_MS = 2000;

/** The timers that end the marks, by open id. */
const marks = new Map<string, ReturnType<typeof setTimeout>>();

gmeUtil.on(EventType.SPEAKING, async (uid) => {
  const user = await UserCache.asyncGetUserInfo(uid);
  if (!user?.openid) return;
  const { openid } = user;
  clearTimeout(marks.get(openid));
  const end = () => (marks.delete(openid), tell());
  marks.set(openid, setTimeout(end, MARK_MS));
  tell();
});

/** The table marks these players' seats. */
function tell(): void {
  Emitter.fire(CustomMessage.SpeakerChanged, [...marks.keys()]);
}
