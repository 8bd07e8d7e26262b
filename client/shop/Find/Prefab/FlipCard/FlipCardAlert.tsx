/*
 * Lays out a card draw: three cards on a table, a row of buttons for afterwards, and the player's
 * purse. FlipCardAlert receives the taps, CardTable holds the cards, the glow and the sounds, and
 * a PrizeCard on each card holds its two sides, prize and sparks. A tap on a card sends its index
 * to FlipCardAlert. The faces, the glow and the button row start out of sight, so the scripts have
 * to bring them in.
 */
import { Button, Layout, Particles, prefab, sparkles, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { RewardTitle } from "client/Common/Blocks/glory";
import { PurseOverHome } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { FLIP_TEN_TIMES_PRICE } from "client/Scripts/Service/freeRewards";
import { CardTable } from "../../Scripts/FlipCard/CardTable";
import { FlipCardAlert } from "../../Scripts/FlipCard/FlipCardAlert";
import { PrizeCard } from "../../Scripts/FlipCard/PrizeCard";

/**
 * One set of wires per component: `$` for the alert, `table` for the card table and `card` for a
 * single card. The three cards share the `card` wires, though each has a PrizeCard of its own.
 */
const [$, table, card] = [wire(FlipCardAlert), wire(CardTable), wire(PrizeCard)];

/**
 * Shared by the node, the back, the face and the sparks, so that the two sides cover each other
 * exactly when a card turns.
 */
const SIZE = [208, 291] as const;

/**
 * `index` counts from 0 and is what the button sends, while the node's name counts from 1: index 0
 * gives "Card_1" and data "0".
 */
function Card({ index }: { index: number }): Content {
  // No position is set here, so the three cards start on one spot in the middle of the table. The
  // three icons of the pile likewise share one place and one wire.
  return (
    <node name={`Card_${index + 1}`} size={SIZE}>
      <PrizeCard ref={table.cards} coin="Common|Texture/coin" diamond="Common|Texture/diamond" />
      <Button click={$.onCardOpen} data={`${index}`} transition="none" />
      <Picture name="back" frame="Find|Texture/FlipCard/back" size={SIZE} sprite={card.back} />
      <Picture ref={card.face} name="face" frame="Find|Texture/FlipCard/face" size={SIZE} active={false}>
        <node name="pile" y={28}>
          {[0, 1, 2].map(() => (
            <Picture name="icon" size={[80, 80]} sprite={card.pile} />
          ))}
        </node>
        <Text name="amount" label={card.amount} title fontSize={46} y={-84} />
      </Picture>
      <node name="sparks" size={SIZE}>
        <Particles
          ref={card.sparks}
          frame="Common|Texture/star"
          style={{ ...sparkles, seconds: 0.5 }}
          playOnLoad={false}
        />
      </node>
    </node>
  );
}

/**
 * Both ways to collect call `onClickReceive` and differ in their data: "0" for the plain prize,
 * "1" for ten times. The price on the second button comes from FLIP_TEN_TIMES_PRICE, so the text
 * follows that constant. The glow stands before the cards in the table and so lies behind them.
 */
export default prefab(
  FlipCardAlert,
  { videoBack: "Find|Texture/FlipCard/back_video" },
  <node name="FlipCardAlert">
    <Shade opacity={225} />
    <node ref={$.panel} name="panel">
      <Picture name="light" frame="Common|Texture/glow" size={[900, 620]} y={30} opacity={70} />
      <RewardTitle text="翻牌抽奖" y={350} />
      <Text
        name="tips"
        text="选一张牌，试试今天的手气"
        label={$.tips}
        title
        fontSize={34}
        color={0xfff08a}
        y={256}
      />
      <node name="table" y={20}>
        <CardTable
          ref={$.table}
          dealSound="Find|Sound/cardEnter"
          openSound="Find|Sound/openCard"
          othersSound="Find|Sound/openOtherCard"
        />
        <Picture
          ref={table.glow}
          name="glow"
          frame="Common|Texture/rays"
          size={[620, 620]}
          scale={0}
          opacity={0}
        />
        {[0, 1, 2].map((index) => (
          <Card index={index} />
        ))}
      </node>
      <node ref={$.buttons} name="buttons" y={-290} active={false}>
        <Layout kind="row" gapX={30} fitContent />
        <TextButton
          ref={$.receiveButton}
          name="receive"
          text="领取"
          size={[280, 100]}
          click={$.onClickReceive}
          data="0"
        />
        <TextButton
          ref={$.tenTimesButton}
          name="tenTimes"
          text="10倍领取"
          color="green"
          size={[280, 100]}
          click={$.onClickReceive}
          data="1"
        >
          <Picture name="price" frame="Common|Texture/pill" sliced size={[112, 48]} x={92} y={56}>
            <Picture frame="Common|Texture/diamond" size={[38, 38]} x={-24} />
            <Text text={`${FLIP_TEN_TIMES_PRICE}`} bold color={0xffffff} x={20} />
          </Picture>
        </TextButton>
        <TextButton
          ref={$.restartButton}
          name="restart"
          text="再来一次"
          size={[320, 100]}
          click={$.onRestart}
        />
      </node>
      <PictureButton name="close" frame="Common|Texture/close" x={310} y={370} click={$.close} />
    </node>
    <PurseOverHome currency={$.currency} />
  </node>,
);
