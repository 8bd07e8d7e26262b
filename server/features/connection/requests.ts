/*
 * Ties a connection to the player its secret belongs to, and answers this and heartbeats with the
 * server's time.
 */
import { Refusal, type Handlers } from "server/feature";
import { News } from "server/features/news/news";
import { tokenOwner } from "server/sign";

const conn: Handlers = {
  "connector.BindUserRsp": ({ world, message, connection }) => {
    const uid = tokenOwner(message.secret);
    if (!uid) throw new Refusal(401, "登录已失效，请重新登录");
    // Set only after the check, so a refused secret leaves the connection's `uid` unchanged.
    connection.uid = uid;
    // After the answer.
    world.timers.after(0, () => world.part(News).repeat(uid));
    return { serverTimeMs: world.calendar.now };
  },
  "connector.HeartbeatRsp": ({ world }) => ({ serverTimeMs: world.calendar.now }),
};

export const requests = { conn };
