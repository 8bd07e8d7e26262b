/*
 * Builds one card, which starts face down with its marks hidden.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { CARD, cardFrames } from "../../Blocks/parts";
import { RodUroCard } from "../../Scripts/Component/RodUroCard";

const $ = wire(RodUroCard);

/**
 * The selection frame comes before the card's picture and so shows only around it. The true and
 * lie marks share one spot, 18 below the card's lower edge, so at most one should be active.
 */
export default prefab(
  RodUroCard,
  { frames: cardFrames },
  <node name="card" size={CARD}>
    <Picture ref={$.iconSelect} name="iconSelect" frame="RodUro|Texture/Card/selected" active={false} />
    <Picture name="sprCard" frame="RodUro|Texture/Card/card_back" size={CARD} sprite={$.sprCard} />
    <Picture ref={$.iconTrue} name="iconTrue" frame="RodUro|Texture/Card/true" y={-110} active={false} />
    <Picture ref={$.iconLie} name="iconLie" frame="RodUro|Texture/Card/lie" y={-110} active={false} />
  </node>,
);
