/*
 * Plays the pages around the nest step by step and takes named pictures on the way. An entry is
 * either a plain function or an object that can also name the signed-in player and prepare the
 * world before the game opens. Where a page needs a request from somebody else, the entry creates
 * it in the server's `Courtship` and opens the page with the resulting record.
 */
import { BOTS } from "server/bots";
import { goods, grant } from "server/economy";
import { Courtship } from "server/features/couples/courtship";
import { Nests, SEEDED_COUPLE } from "server/features/couples/nests";
import { moments } from "testing/moments";

const [WIFE, HUSBAND] = SEEDED_COUPLE;
const SUITOR = BOTS[2]!;

export default moments({
  // Choosing a ring is not a settled stage, so going back returns to the choice, and one run can
  // show both branches.
  async LoverTypeChoose(game, picture) {
    await game.open("LoverTypeChoose");
    await picture("choice");
    await game.tap("独自精彩");
    await picture("no ring");
    await game.tap("LoverTypeChoose/back");
    await game.tap("携手同行");
    await picture("candidates");
  },
  LoverExplain: (game) => game.open("LoverExplain", { isSingle: true }),
  LoverLetterPreview: {
    // Grants rings 2 to 6 in as many copies as their id, so the shelf shows a different count on
    // each.
    prepare: (world, { uid }) => grant(world, uid, ...[2, 3, 4, 5, 6].map((id) => goods.ring(id, id))),
    async run(game, picture) {
      await game.open("LoverHome", { uid: game.uid });
      await game.tap("邀请");
      await game.tap("永恒");
      await picture("rings");
      await game.tap("使用");
      await game.type(
        "LoverLetter/editor",
        "第一次和你同桌，你把最后一张拆除给了我。\n往后的每一局，换我来守护你，好吗？",
      );
      await picture("letter");
      await game.tap("预览邀请内容");
      await picture("preview");
      await game.tap("发出邀请");
      // Gives the proposal time to reach the server and the waiting stage time to appear.
      await game.advance(2500);
      await picture("waiting");
    },
  },
  LoverHome: {
    uid: WIFE,
    async run(game, picture) {
      await game.open("LoverHome", { uid: WIFE });
      await game.tap("点击祝福");
      await picture("own");
      await game.tap("LoverManage/settings");
      await game.tap("更换主戒");
      await picture("ring box");
    },
  },
  "LoverHome single": (game) => game.open("LoverHome", { uid: BOTS[4]! }),
  "LoverHome parting": {
    uid: WIFE,
    // The wife has already asked to part, without force, so the nest opens while her request
    // waits. The run stops at the question about force and spends nothing.
    prepare: (world) => world.part(Courtship).part(WIFE, false),
    async run(game, picture) {
      await game.open("LoverHome", { uid: WIFE });
      await picture("asked");
      await game.tap("LoverManage/settings");
      await game.tap("解除关系");
      await picture("how");
      await game.tap("强制解除");
      await picture("force");
    },
  },
  LoverRingConfirm: (game) =>
    game.open("LoverRingConfirm", {
      title: "确定要使用小太阳吗？",
      desc: "佩戴单身戒后开启独自精彩的小窝空间",
      ringId: 102,
    }),
  BlessHistory: { uid: WIFE, run: (game) => game.open("BlessHistory") },
  async LoverProposeMarriage(game) {
    const courtship = game.world.part(Courtship);
    // The suitor must own the ring before he can propose with it.
    grant(game.world, SUITOR, goods.ring(6));
    courtship.propose(SUITOR, game.uid, 6, "最亮的那颗星，我替你摘下来了。\n和我一起住进小窝吧？");
    await game.open("LoverProposeMarriage", courtship.proposalOf(SUITOR)!.record);
  },
  async LoverProposeDivorce(game) {
    const courtship = game.world.part(Courtship);
    // The nest comes first: without it there would be no bond that the husband could ask to end.
    game.world.part(Nests).open(game.uid, HUSBAND);
    courtship.part(HUSBAND, false);
    await game.open("LoverProposeDivorce", courtship.partingOf(HUSBAND)!.record);
  },
});
