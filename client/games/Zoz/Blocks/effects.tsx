/*
 * Builds the node trees for a table's effects: the turn marker, the cards in motion, the bomb and
 * the choice of a player to swap hands with. Each block puts its controlling component on the
 * outer node, hands it to the caller through the wire it was given, and wires the inner parts to
 * that component's fields. The parts that show something begin inactive, and nothing here switches
 * them on.
 */
import { wire, type Content, type Wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import flyingCard from "../Prefab/card/flyingCard";
import pickerHead from "../Prefab/dialog/pickerHead";
import { AddScoreEffect } from "../Scripts/Effect/AddScoreEffect";
import { BombEffect } from "../Scripts/Effect/BombEffect";
import { CardEffect } from "../Scripts/Effect/CardEffect";
import { CardPileEffect } from "../Scripts/Effect/CardPileEffect";
import { TurnMarker } from "../Scripts/Effect/TurnMarker";
import { ExchangeCardCtrl } from "../Scripts/head/ExchangeCardCtrl";
import { CARD_SIZE, Figure, TableShade, TurningCard } from "./common";
import { CAT } from "./instruments";

export function Marker({ marker }: { marker: Wire<TurnMarker> }): Content {
  return (
    <node name="Marker">
      <TurnMarker ref={marker} />
      <Figure
        name="marker"
        data="Zoz|Spine/marker"
        animation="Anim_Anger"
        skeleton={wire(TurnMarker).catHead}
        active={false}
      />
    </node>
  );
}

/** Its children lie above the pile and the deck, and beneath all that pops up. */
export function CardEffects({
  effects,
  children,
}: {
  effects: Wire<CardEffect>;
  children?: Content;
}): Content {
  // `$` fills fields of `CardEffect` from any depth below. The pile and the score have components
  // with wires of their own, and are themselves wired into `$`, so `CardEffect` reaches them too.
  const $ = wire(CardEffect);
  const $score = wire(AddScoreEffect);
  // Later siblings lie above earlier ones, so moving a node changes what covers what: the score
  // comes last and covers the rest. The deck and the turning card share `CARD_SIZE`, so both
  // measure 250 by 350.
  return (
    <node name="CardEffect">
      <CardEffect ref={effects} cardEffectPrefab={flyingCard} />
      <node name="pile">
        <CardPileEffect ref={$.cardPileEffect} />
        <Figure data="Zoz|Spine/pile" skeleton={wire(CardPileEffect).spineData} active={false} />
      </node>
      <Picture name="deck" size={CARD_SIZE} sprite={$.rootCard} active={false} />
      {children}
      <Picture name="needTwo" y={296} scale={1.15} sprite={$.needTwoCard} active={false} />
      <node name="flying" ref={$.cardEffectRoot} />
      <TurningCard skeleton={$.flipSpine} face={$.flipFace} back={$.flipBack} size={CARD_SIZE} />
      <node name="kinds" ref={$.cardPlayEffectRoot} y={40} />
      <node name="AddScore" y={30}>
        <AddScoreEffect ref={$.addScoreEffect} />
        <Picture size={[300, 300]} sprite={$score.bgSprite} ref={$score.contentNode} active={false}>
          <Text title fontSize={120} edge={10} label={$score.scoreLabel} />
        </Picture>
        <Picture frame="Zoz|ui/game/times_ten" ref={$score.numValueNode} active={false} />
      </node>
    </node>
  );
}

export function Bomb({ bomb }: { bomb: Wire<BombEffect> }): Content {
  const $ = wire(BombEffect);
  // `active` follows the spread of `CAT`, so the explosion begins hidden whatever `CAT` holds; a
  // `data` or `skeleton` in there would replace the one before it.
  return (
    <node name="Bomb">
      <BombEffect ref={bomb} />
      <Figure name="explosion" data="Zoz|Spine/cat" skeleton={$.catZadoSpine} {...CAT} active={false} />
      <node ref={$.playerOutRoot} />
      <Figure name="timeOut" data="Zoz|Spine/banners" skeleton={$.timeOutSpine} y={60} active={false} />
    </node>
  );
}

export function ExchangePicker({ picker }: { picker: Wire<ExchangeCardCtrl> }): Content {
  const $ = wire(ExchangeCardCtrl);
  // The shade comes first within `picker`, beneath the heads that have to be tapped, and is hidden
  // along with them. Its 4000 units make about 2778 on the screen at `TABLE_SCALE`. `titleLabel`
  // is the text named `seconds`; the heading is fixed.
  return (
    <node name="Exchange">
      <ExchangeCardCtrl ref={picker} headPrefab={pickerHead} />
      <node name="picker" ref={$.contentNode} active={false}>
        <TableShade opacity={200} />
        <Picture frame="Zoz|card/card_4" scale={0.62} angle={-8} y={50} />
        <Text text="选择一名玩家交换手牌" title fontSize={64} y={-130} />
        <Text name="seconds" bold edge={8} fontSize={84} color={0xffd93b} y={-380} label={$.titleLabel} />
        <node name="heads" ref={$.headRoot} />
      </node>
    </node>
  );
}
