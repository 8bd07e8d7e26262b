/*
 * Sets up scenes of the chat pages for the testing kit. A scene is either a plain function that
 * drives the game, or a pair in which `prepare` fills the server's world and `run` opens the page.
 * The private scenes differ in the partner and in what has been exchanged.
 */
import { LinkType } from "client/Scripts/Service/chatLinks";
import { goods, grant, Wardrobes } from "server/economy";
import { PrivateChats, sendLink } from "server/features/chat/privateChats";
import { Clans } from "server/features/clans/clans";
import { sendGift } from "server/features/gifts/sending";
import { moments } from "testing/moments";

const [STAR, FRIEND, BUBBLE] = [40_000_001, 40_000_011, 11_003];

export default moments({
  "TabRoot messages": (game) => game.tap("TabBar/friend"),
  "IMConversation private": (game) => game.open("IMConversation", { chatId: STAR, isGroup: false }),
  "IMConversation dressed": {
    // Message, gifts and link go in both directions, so the conversation has rows from either
    // side, with the player's own in the bubble put on here.
    prepare(world, { uid }) {
      grant(world, uid, goods.bubble(BUBBLE));
      world.part(Wardrobes).of(uid).putOn(BUBBLE);
      const msgContent = "好呀！我刚换了新的聊天气泡，顺便试试一条很长很长的消息会不会好好换行。";
      world.part(PrivateChats).write(uid, FRIEND, { msgContent });
      sendGift(world, FRIEND, { to: uid, giftId: 2004, num: 3, scene: "单聊" });
      sendGift(world, uid, { to: FRIEND, giftId: 2006, num: 1, scene: "单聊" });
      sendLink(world, FRIEND, uid, "我在派对房间等你，快来一起玩吧！", {
        extra_type: LinkType.RoomInvite,
        rid: 880_001,
      });
    },
    run: (game) => game.open("IMConversation", { chatId: FRIEND, isGroup: false }),
  },
  // The newcomer is admitted after the page is open, so the clan changes while its conversation is
  // on screen. Time is then advanced by 3000 after the tap on send.
  async "IMConversation clan"(game) {
    const clans = game.world.part(Clans);
    await game.open("IMConversation", { chatId: 1002, isGroup: true });
    clans.admit(clans.get(1002), 10_000_004);
    await game.type("bar/input", "欢迎新人！");
    await game.tap("bar/send");
    await game.advance(3000);
  },
  IMSetting: (game) => game.open("IMSetting"),
});
