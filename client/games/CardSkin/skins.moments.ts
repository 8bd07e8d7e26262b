/*
 * Plays through scenes with card skins and takes pictures at chosen moments. The first scene
 * dresses the player, the second the bots, and the others show skins in the store and as a reward.
 * Each wait is chosen to land inside an effect, so a change to the length of a clip can leave a
 * picture empty or half faded. Hands and pile are laid out so that each later move is still
 * possible.
 */
import { atTable, playCard, tapCard, tapSeat } from "client/games/Game/Scripts/testing";
import { RewardType } from "client/Scripts/Service/ActReward";
import { CardType, TaskState } from "client/Scripts/Service/Constant";
import { moveFor } from "server/features/classic/testing";
import { moments } from "testing/moments";
import { dressBots, wearSkins } from "./Scripts/testing";

const { DefZado, Shuffle, BottomCard, Perspect, Prediction, Skip, Reverse, Demand, Exchange } = CardType;
const { Transfer, TransferDouble, Diru } = CardType;

/**
 * Ten skins for the ten cards of the hand below. The double transfer has none of its own and wears
 * that of the transfer.
 */
const OF_EACH_CARD = [14001, 14002, 14003, 14004, 14005, 14006, 14007, 14008, 14009, 14013];
const pile = [Skip, Diru, Demand, Diru, Diru, Diru];

export default moments({
  async "skins in the hand"(game, picture) {
    wearSkins(game.world, game.uid, ...OF_EACH_CARD);
    const hand = [
      DefZado,
      Shuffle,
      BottomCard,
      Perspect,
      Prediction,
      Skip,
      Reverse,
      Demand,
      Exchange,
      TransferDouble,
    ];
    const table = await atTable(game, { hands: [hand, [Skip]], pile });
    await picture("ten");
    for (const [name, card] of Object.entries({ "x-ray": Perspect, prediction: Prediction })) {
      await playCard(game, card);
      // The parts take 0.7 seconds to come in, so by now the waiting loop runs. The button then
      // closes the view, which makes way for the next card.
      await game.advance(1200);
      await picture(name);
      await game.tap("知道了");
    }
    await playCard(game, Demand);
    await tapSeat(game, table, 1, false);
    // The line starts to fade after 1 second, so it is still whole here.
    await game.advance(600);
    await picture("demand");
    // Skip is the only card in seat 1's hand, so it is the one to give.
    moveFor(table, 1, { give: Skip });
    await game.advance(1500);
    await playCard(game, TransferDouble);
    await tapSeat(game, table, 2, false);
    await game.advance(650);
    await picture("transfer");
  },

  async "skins of the others"(game, picture) {
    dressBots(game.world, 14012, 14019, 14021, 14022, 14026);
    const hands = [[Reverse, DefZado], [Shuffle, Demand, Exchange, Skip], [Transfer], [Skip]];
    const table = await atTable(game, { hands, pile, first: 1 });
    // The second wait lets an effect of 1.2 seconds run out before the next move.
    const show = async (name: string, ms: number) => {
      await game.advance(ms);
      await picture(name);
      await game.advance(1500);
    };
    moveFor(table, 1, { play: Shuffle });
    await show("shuffle", 400);
    // Seat 0 is the player, who is asked for a card and gives the Reverse.
    moveFor(table, 1, { play: Demand }, { choose: [0] });
    await show("asked", 1500);
    await tapCard(game, Reverse, "AskFor");
    await game.tap("给Ta");
    await game.advance(1500);
    moveFor(table, 1, { play: Exchange }, { choose: [3] });
    await show("exchange", 500);
    // Seat 1 has swapped hands with seat 3 by now. Seat 3 was dealt a Skip as well, so there is
    // one to play after the exchange.
    moveFor(table, 1, { play: Skip });
    await show("skip", 850);
    // Aimed at the player, so this shows the effect that the target sees, with its words.
    moveFor(table, 2, { play: Transfer }, { choose: [0] });
    await show("hit", 600);
  },

  async "CardSkinMp4Popup from the store"(game, picture) {
    await game.open("Store", { tab: "Dress" });
    await game.tap("卡牌");
    await picture("shelf");
    // The name of row 14026 in the designs. The tap finds the skin by this text, so the two must
    // stay the same.
    await game.tap("彩虹独角兽");
    await picture("offer");
    await game.tap("预览动效");
    await game.advance(300);
    await picture("video");
  },

  "skins as a reward": (game) =>
    game.open("ActRewardPreviewer", {
      rewardArray: [{ type: RewardType.GameCard, id: 14021, days: 7 }],
      taskState: TaskState.FINISHED,
    }),
});
