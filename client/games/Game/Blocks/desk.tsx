/*
 * Lays out the middle of the table, the line that tells the last move, and the strip that counts
 * cards. Wires put the nodes into fields of Desk, CardRecord and LastMove. Desk and CardRecord
 * themselves go into fields of Game, so their blocks belong inside a tree that has a Game
 * component. LastMove differs, since its caller passes the field to fill.
 */
import { clip, ClipPlayer, wire, type Content, type Wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CardTitle, CardTypeName } from "client/Scripts/Service/Constant";
import { CardRecord, CardRecordTypeOrder } from "../Scripts/Desk/CardRecord";
import { Desk } from "../Scripts/Desk/Desk";
import { LastMove } from "../Scripts/Desk/LastMove";
import { Game } from "../Scripts/Game";
import { CARD_SIZE } from "../Scripts/Hand/CardPosConvert";
import { DiscardPile } from "../Scripts/Hand/DiscardPile";
import { Loop, through } from "./motion";

const $ = wire(Desk);
const $game = wire(Game);
const $record = wire(CardRecord);
const $move = wire(LastMove);

/**
 * Shared by the draw area, the play area and the discard pile node. The last two both sit at x
 * 120, so the pile lies exactly over the play area's picture.
 */
const PLACE = [196, 264] as const;
const BACK = "Common|Texture/DefaultScene/card_back";

/** The pile is cut into two halves that run into each other, twice. */
const xp = clip({
  duration: 0.8,
  tracks: {
    "upper/card0": { x: through(0, 0.8, 0, -80, 0, 70, 0), angle: through(0, 0.8, 0, 16, 0, -12, 0) },
    "upper/card1": { x: through(0, 0.8, 0, 80, 0, -70, 0), angle: through(0, 0.8, 0, -16, 0, 12, 0) },
    top: { y: through(0, 0.8, 6, 40, 6, 34, 6), angle: through(0, 0.8, 0, 5, 0, -5, 0) },
  },
});

/** The middle of the table. */
export function DeskView(): Content {
  // Three card backs, 8 apart at y -10, -2 and 6, stand for the draw pile, and all three are wired
  // to the one field upCardSprites. The clip "xp" moves card0 and card1 to opposite sides, -80
  // against 80, with a key every 0.2 s, and brings each back to where it began, so the pile looks
  // untouched afterwards. ZadoIndex starts inactive and is reached through zadoIndexWrap.
  return (
    <node name="Desk" y={34}>
      <Desk ref={$game.deskComponent} />
      <Picture name="felt" frame="Game|Texture/Table/felt" size={[900, 730]} y={36} />
      <node name="ellipse" scale={[1.62, 1.12]} opacity={190}>
        <Picture
          name="Direction"
          frame="Common|Texture/DefaultScene/direction"
          size={[360, 360]}
          sprite={$.directionSprite}
        />
      </node>
      <node name="Desk">
        <Picture name="DrawArea" size={PLACE} x={-120} sprite={$.bottomCardSprite} />
        <Picture name="PlayArea" size={PLACE} x={120} sprite={$.playAreaSprite} />
        <node name="DrawDeck_w" size={CARD_SIZE} x={-120}>
          <ClipPlayer ref={$.drawDesk} clips={{ xp }} />
          <node ref={$.cardUpNode} name="upper">
            <Picture name="card0" frame={BACK} size={CARD_SIZE} y={-10} sprite={$.upCardSprites} />
            <Picture name="card1" frame={BACK} size={CARD_SIZE} y={-2} sprite={$.upCardSprites} />
          </node>
          <Picture name="top" frame={BACK} size={CARD_SIZE} y={6} sprite={$.upCardSprites} />
          <Picture name="count" frame="Common|Texture/pill" sliced size={[156, 50]} y={-106}>
            <Text name="CardCount" title fontSize={32} label={$.cardCountLabel} />
          </Picture>
        </node>
      </node>
      <node name="DiscardPile" size={PLACE} x={120}>
        <DiscardPile />
      </node>
      <Picture name="Gauge" frame="Game|Texture/Table/gauge" x={-298} y={30}>
        <Picture ref={$.presureGagePointer} name="pointer" frame="Game|Texture/Table/pointer" angle={146} />
        <Picture name="odds" frame="Common|Texture/pill" sliced size={[100, 42]} y={-80}>
          <Text name="ZadoPercent" title fontSize={28} label={$.zadoPercent} />
        </Picture>
        <Text name="caption" title text="炸弹概率" fontSize={24} y={80} />
      </Picture>
      <node ref={$.zadoIndexWrap} name="ZadoIndex" x={-120} y={166} active={false}>
        <Picture name="arrow" frame="Game|Texture/Table/marker" y={-28}>
          <Loop seconds={0.8} tracks={{ y: through(0, 0.8, -26, -33, -26) }} />
        </Picture>
        <Picture
          ref={$.zadoIndexPlate}
          name="plate"
          frame="Game|Texture/Table/marker_plate"
          sliced
          size={[160, 46]}
        />
        <Text name="text" title fontSize={28} label={$.zadoIndex} />
      </node>
    </node>
  );
}

/**
 * The component goes into the caller's field, while its plate and label go into LastMove's own
 * fields. The node starts inactive, so nothing shows until it is switched on.
 */
export function LastMoveView({ view }: { view: Wire<LastMove> }): Content {
  return (
    <node name="LastMove" y={254} active={false}>
      <LastMove ref={view} />
      <Picture ref={$move.plate} name="plate" frame="Common|Texture/pill_cream" sliced size={[300, 52]} />
      <Text name="text" bold fontSize={26} y={-1} label={$move.label} />
    </node>
  );
}

/** A strip that unfolds to the right of its icon. */
export function CardCounter(): Content {
  // Each type sits at 62 + index * 55: the first at 62, the fourth at 227. The plate is 706 wide
  // from its left edge, so a twelfth at 667 still fits and a thirteenth at 722 would not.
  // CardTypeName is read at type - 1 but CardTitle at type itself. The count labels are wired to
  // one field, cardsLabel, in the order of CardRecordTypeOrder.
  const STEP = 55;
  return (
    <node name="CardCounter" x={-338} y={-76}>
      <node name="CardRecord" active={false}>
        <CardRecord ref={$game.cardRecordComponent} />
        <Picture name="plate" frame="Common|Texture/row_cream" sliced size={[706, 74]} anchor={[0, 0.5]} />
        {CardRecordTypeOrder.map((type, index) => (
          <node name={CardTypeName[type - 1]} x={62 + index * STEP}>
            <Picture
              name="emblem"
              frame={`Common|Texture/CardEmblem/${CardTypeName[type - 1]}`}
              size={[30, 30]}
              x={-8}
              y={15}
            />
            <Text name="name" text={CardTitle[type]!.slice(0, 2)} fontSize={20} y={-16} />
            <Text name="count" bold color={0xd8452f} fontSize={24} x={15} y={15} label={$record.cardsLabel} />
          </node>
        ))}
      </node>
      <PictureButton
        ref={$game.cardRecordNode}
        name="CardRecordIcon"
        frame="Game|Texture/Table/counter"
        active={false}
        click={$game.onClickCardRecord}
      />
    </node>
  );
}
