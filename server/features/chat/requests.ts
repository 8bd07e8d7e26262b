/*
 * Answers private and clan chat requests, and turns events from elsewhere in the server into chat
 * lines. Handlers first check the peer, the clan or the text, so a refusal is thrown before
 * anything is stored. Both they and the listeners write through PrivateChats and ClanChats, which
 * hold the conversations. Bots reply through a world timer, so their line arrives later as an
 * ordinary message and not as part of the response.
 */
import { LinkType, LONGEST_MESSAGE } from "client/Scripts/Service/chatLinks";
import { chat, group } from "client/Scripts/Service/protobuf";
import { isBot } from "server/bots";
import { Refusal, type Handlers } from "server/feature";
import { Programme } from "server/features/activities/programme";
import type { Clan } from "server/features/clans/clan";
import { Clans } from "server/features/clans/clans";
import { catalogue } from "server/features/config/catalogue";
import { roomOf } from "server/features/party/rooms";
import type { Listeners, SentGift } from "server/progress";
import type { World } from "server/world";
import { ClanChats } from "./clanChats";
import { REPLIES } from "./lines";
import { PrivateChats, sendLink } from "./privateChats";

const BOT_ANSWER_MS = 2000;

const inPrivate: Handlers = {
  "chat.SendMsgRsp": ({ world, uid, message: { recvUid, msgContent } }) => {
    // Players may write to themselves: their own card offers it.
    if (recvUid !== uid) checkPeer(uid, recvUid);
    const chats = world.part(PrivateChats);
    // `checked` runs while the argument is built, so a refused text never reaches the thread.
    const { mid, msgTimeMs } = chats.write(uid, recvUid, { msgContent: checked(msgContent) });
    // Counted after the write, so the first line in an empty thread gives turn 1 and the first
    // reply; turn 7 wraps round to it again. Lines seeded in the player's name count too, as do
    // gifts and links: with two such lines there, the next one is turn 3.
    const turn = chats.between(uid, recvUid).filter(({ sendUid }) => sendUid === uid).length;
    answerAsBot(world, recvUid, uid, REPLIES[(turn - 1) % REPLIES.length]!);
    return { mid, msgTimeMs, msgContent };
  },
  /** A receipt. The whole history is kept here, so there is nothing to strike off. */
  "chat.ConfirmMsgRsp": () => {},
  "chat.SyncMsgRsp": ({ world, uid, message }) => ({
    msgArray: world.part(PrivateChats).pageBefore(uid, message.recvUid, message.lastMid),
  }),
  "chat.GetUnReadMsgCountRsp": ({ world, uid }) => {
    const chats = world.part(PrivateChats);
    return {
      countArray: [...chats.unreadOf(uid)].map(([targetUid, count]) => {
        // The last message exists for each entry: seeding adds lines to every conversation that it
        // counts, and `write` stores the message before it counts. Seeded entries with a count of
        // 0 are listed as well.
        const { msgType, msgContent, msgTimeMs } = chats.between(uid, targetUid).at(-1)!;
        return { targetUid, count, lastMsgType: msgType, lastContent: msgContent, lastTimeMs: msgTimeMs };
      }),
    };
  },
  "chat.ClearUnReadMsgCountRsp": ({ world, uid, message }) => {
    // Removes the entry instead of zeroing it, so the conversation leaves the list above until
    // someone writes to this player in it again.
    world.part(PrivateChats).unreadOf(uid).delete(message.targetUid);
  },
  "chat.SendRoomInviteRsp": ({ world, uid, message: { targetUid, rid } }) => {
    // Unlike a plain message, an invitation to oneself is refused.
    checkPeer(uid, targetUid);
    roomOf({ world, uid, rid });
    sendLink(world, uid, targetUid, "我在派对房间等你，快来一起玩吧！", {
      extra_type: LinkType.RoomInvite,
      rid,
    });
  },
};

const inClan: Handlers = {
  "group.SyncGroupRsp": ({ world, uid, message: { gid, msgOffset } }) => {
    const clan = clanOf(world, uid, gid);
    const about = { gid, owner: clan.captain, groupName: clan.charter.name, userCount: clan.members.size };
    return { groupInfo: { ...about, msgList: world.part(ClanChats).after(clan, msgOffset) } };
  },
  "group.SendMsgRsp": ({ world, uid, message: { gid, msgContent } }) => {
    const clan = clanOf(world, uid, gid);
    world.part(ClanChats).post(clan, uid, { msgContent: checked(msgContent) });
    // Picked at random, while a bot in private goes through the replies in turn.
    answerInClan(world, clan, world.chance.pick(REPLIES));
    return { msgContent };
  },
};

export const requests = { chat: inPrivate, group: inClan };

export const listeners: Listeners = {
  sentGift({ world, uid, to, scene, gid, rebate, ...gift }) {
    // Gifts from other scenes leave no line in any chat.
    if (scene !== "单聊") return;
    const clan = world.part(Clans).of(uid);
    // A negative number brings its own sign: charm 5 with rebate 2 gives "魅力+5，钻石+2", charm -3
    // without a rebate gives "魅力-3".
    const giftDesc = `魅力${gift.charm < 0 ? "" : "+"}${gift.charm}${rebate ? `，钻石+${rebate}` : ""}`;
    if (clan?.tid === gid) {
      world.part(ClanChats).post(clan, uid, { ...giftLine(world.players.get(to).nickname, gift), giftDesc });
    } else if (to !== uid) {
      // `post` and not `write`, because the sender's client did not type this line and has to be
      // told of it too.
      world.part(PrivateChats).post(uid, to, { ...giftLine("你", gift), giftDesc });
      answerAsBot(world, to, uid, gift.charm < 0 ? "哼，我记住你了！" : "哇，谢谢你的礼物！");
    }
  },
  sentClanGift({ world, uid, tid, ...gift }) {
    const line = { ...giftLine("战队", gift), giftDesc: `战力+${gift.diamonds}` };
    world.part(ClanChats).post(world.part(Clans).get(tid), uid, line);
  },
  askedPartner({ world, uid, friend }) {
    const records = world
      .part(Programme)
      .of(friend)
      .map((entrant) => ({ ...entrant.activity, ...entrant.record() }));
    // Searches the friend's activities, not the asker's, and takes the first with `invite_uids`.
    // `Object()` turns a missing `special_act` into an empty object, on which `in` does not throw.
    const activity = records.find(({ special_act }) => "invite_uids" in Object(special_act));
    if (!activity) return;
    const extra = { extra_type: LinkType.PartnerInvite, act_id: activity.id };
    sendLink(world, uid, friend, `邀请你和我组队参加【${activity.name}】`, extra);
  },
  joinedClan({ world, uid, tid }) {
    world.part(ClanChats).post(world.part(Clans).get(tid), uid, {
      msgType: group.GroupMsgType.UserEnter,
      msgContent: `欢迎${world.players.get(uid).nickname}加入战队`,
      extra: JSON.stringify({ uid }),
    });
  },
};

/**
 * The fields that private and clan gift lines share. The gift must be in the catalogue, or the
 * destructuring throws. The Chinese name is preferred, and three of a gift end in "x3".
 */
function giftLine(receiver: string, { giftId, num }: SentGift) {
  const { name, name_zh } = catalogue.gift[giftId]!;
  return { msgType: chat.MsgType.Gift, giftId, msgContent: `送给${receiver} ${name_zh ?? name}x${num}` };
}

/**
 * Does nothing when the receiver is a person, so callers need not ask first.
 */
function answerAsBot(world: World, bot: number, to: number, msgContent: string): void {
  if (isBot(bot))
    world.timers.after(BOT_ANSWER_MS, () => world.part(PrivateChats).write(bot, to, { msgContent }));
}

/** Bots keep out of it while people can talk to each other. */
function answerInClan(world: World, clan: Clan, msgContent: string): void {
  const members = [...clan.members.keys()];
  const bots = members.filter(isBot);
  // One member online still gets an answer, two silence the bots. This is decided when the message
  // comes in, not when the timer fires.
  if (!bots.length || world.online().filter((uid) => members.includes(uid)).length > 1) return;
  world.timers.after(BOT_ANSWER_MS, () =>
    world.part(ClanChats).post(clan, world.chance.pick(bots), { msgContent }),
  );
}

/**
 * Starts from the player's own clan and compares its id, so a player without a clan and one who
 * names another clan are refused alike. Callers get a clan that the player belongs to.
 */
function clanOf(world: World, uid: number, gid: number): Clan {
  const clan = world.part(Clans).of(uid);
  if (clan?.tid !== gid) throw new Refusal(403, "你已不在该战队中");
  return clan;
}

function checkPeer(uid: number, peer: number): void {
  if (peer <= 0 || peer === uid) throw new Refusal(400, "用户不存在");
}

/**
 * Spreading counts code points, so an emoji stored as a surrogate pair counts as one, where
 * `length` would say two. Returns the text so that it can be used inside an argument.
 */
function checked(text: string): string {
  if (!text || [...text].length > LONGEST_MESSAGE) throw new Refusal(400, "消息长度不正确");
  return text;
}
