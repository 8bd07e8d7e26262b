/*
 * Assembles the whole game screen and hands the game its prefabs and pictures. The two conditions
 * and the audience sit directly in the view, while the board, cards, buttons, centre messages and
 * effects are stacked under one shifted node. Later siblings are drawn over earlier ones, so
 * centre messages cover the board and buttons, and effects cover everything else in that stack.
 * Centre messages and pooled nodes are looked up by name, which makes the keys of the two tables
 * below part of the contract.
 */
import { prefab, wire, type Content, type Label, type Prefab, type Wire } from "engine";
import { HelpButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Audience } from "client/games/RoomGame/Blocks/table";
import { GridLayer, InfoLayer, RoadLayer } from "../Blocks/board";
import { WHITE } from "../Blocks/center";
import { BtnLayer, CardLayer, PendingLayer } from "../Blocks/controls";
import { LAYER_OFFSET_Y } from "../Scripts/Define/geometry";
import type { EBCoinNodePool } from "../Scripts/Global/BCLayerMgr";
import { pictures } from "../Scripts/Global/BCResMgr";
import { VEzevAudienceLayer, VEzevCenterLayer, VEzevToastLayer } from "../Scripts/Layer/sharedLayers";
import { VEzevEffectLayer } from "../Scripts/Layer/VEzevEffectLayer";
import { VEzevGameView } from "../Scripts/VEzevGameView";
import VEzevBindLight from "./Anim/VEzevBindLight";
import VEzevBindTrigger from "./Anim/VEzevBindTrigger";
import VEzevRipple from "./Anim/VEzevRipple";
import VEzevShovel from "./Anim/VEzevShovel";
import VEzevSpineComeDown from "./Anim/VEzevSpineComeDown";
import VEzevSpineFire from "./Anim/VEzevSpineFire";
import VEzevSpineRampageEnd from "./Anim/VEzevSpineRampageEnd";
import VEzevSpineRampageFly from "./Anim/VEzevSpineRampageFly";
import VEzevSpineRampageStart from "./Anim/VEzevSpineRampageStart";
import VEzevUpgradeParticles from "./Anim/VEzevUpgradeParticles";
import VEzevZadoSmoke from "./Anim/VEzevZadoSmoke";
import DealCard from "./Center/VEzevDealCardCenter";
import DealGatherCoin from "./Center/VEzevDealCoinCenter";
import DealRandomEvent from "./Center/VEzevDealRandomEventCenter";
import DealDice from "./Center/VEzevDiceCenter";
import Dismantle from "./Center/VEzevDismantleCenter";
import FireZado from "./Center/VEzevFireZadoCenter";
import GameOver from "./Center/VEzevGameOverCenter";
import GamerPending from "./Center/VEzevGamerPendingCenter";
import PlayCard from "./Center/VEzevPlayCardCenter";
import PreviewCard from "./Center/VEzevPreviewCardCenter";
import SpecialBase from "./Center/VEzevSpecialBaseCenter";
import TriggerBase from "./Center/VEzevTriggerBaseCenter";
import TriggerCard from "./Center/VEzevTriggerCardCenter";
import TriggerFireZado from "./Center/VEzevTriggerFireZadoCenter";
import TriggerRampage from "./Center/VEzevTriggerRampageCenter";
import TriggerRandomEvent from "./Center/VEzevTriggerRandomEventCenter";
import TriggerZado from "./Center/VEzevTriggerZadoCenter";
import Undismantle from "./Center/VEzevUndismantleCenter";
import VEzevCard from "./VEzevCardItem";
import GamerBase from "./VEzevGameBase";
import VEzevGamerIcon from "./VEzevGamerIcon";
import VEzevGridZado from "./VEzevGridZado";

/**
 * Two wires are needed because the coin and the effect root belong to the effect layer's
 * component, not to the view.
 */
const [$, $effects] = [wire(VEzevGameView), wire(VEzevEffectLayer)];

/**
 * The centre layer gets its messages under these keys. They come from the import names above, not
 * from the files: DealGatherCoin, for example, is VEzevDealCoinCenter. Renaming an import here
 * therefore changes the key.
 */
const centers = {
  DealCard,
  PlayCard,
  PreviewCard,
  DealDice,
  FireZado,
  TriggerZado,
  Dismantle,
  Undismantle,
  TriggerBase,
  SpecialBase,
  DealGatherCoin,
  DealRandomEvent,
  GamerPending,
  GameOver,
  TriggerFireZado,
  TriggerCard,
  TriggerRandomEvent,
  TriggerRampage,
};

/**
 * Prefabs for nodes that are taken and recycled by name, as the event animations do with
 * VEzevPools. The Record type makes the compiler demand an entry for each key of EBCoinNodePool
 * and reject others. GamerBase and VEzevCard are imported from VEzevGameBase and VEzevCardItem.
 */
const pooled: Record<keyof EBCoinNodePool, Prefab> = {
  GamerBase,
  VEzevCard,
  VEzevGamerIcon,
  VEzevGridZado,
  VEzevBindLight,
  VEzevBindTrigger,
  VEzevRipple,
  VEzevShovel,
  VEzevSpineComeDown,
  VEzevSpineFire,
  VEzevSpineRampageEnd,
  VEzevSpineRampageFly,
  VEzevSpineRampageStart,
  VEzevUpgradeParticles,
  VEzevZadoSmoke,
};

/**
 * A line of text on a dark strip, used for the round and coin conditions at the top.
 */
function Condition({
  name,
  x,
  width,
  label,
}: {
  name: string;
  x: number;
  /**
   * Width before the scale of 0.75. The coin strip's 370 becomes 277.5 on screen, and its text
   * field is 32 narrower before scaling, a margin of 16 on each side.
   */
  width: number;
  label: Wire<Label>;
}): Content {
  return (
    <Picture name={name} frame="Party|Texture/line" sliced size={[width, 56]} scale={0.75} x={x} y={-2}>
      <Text bold fontSize={31} color={WHITE} size={[width - 32, 46]} label={label} />
    </Picture>
  );
}

/**
 * The anchor puts the origin at the middle of the top edge, so the view extends downwards and
 * small negative y values lie near its top. The strips span about -259 to -41 and -31 to 247,
 * which leaves some 10 units between them. The coin is an inactive template handed to the effect
 * layer; effectRoot is the parent that the event animations give to their pooled nodes.
 */
export default prefab(
  VEzevGameView,
  { pooled, pictures },
  <node name="VEzevGameView" size={[750, 977]} anchor={[0.5, 1]}>
    <Condition name="lab_round" x={-150} width={290} label={$.labRound} />
    <Condition name="lab_coin" x={108} width={370} label={$.labCoin} />
    <Audience layer={VEzevAudienceLayer} />
    <node name="layers" y={LAYER_OFFSET_Y}>
      <VEzevToastLayer anchor={wire(VEzevToastLayer).node} />
      <GridLayer />
      <PendingLayer />
      <InfoLayer />
      <HelpButton name="btn_tip" mark={44} size={[56, 56]} y={356} click={$.onTouchGuide} />
      <RoadLayer />
      <CardLayer />
      <BtnLayer />
      <node name="centerLayer">
        <VEzevCenterLayer prefabs={centers} />
      </node>
      <node name="effectLayer">
        <VEzevEffectLayer />
        <Picture
          ref={$effects.coinPrefab}
          name="coin"
          frame="DiziVive|Texture/Game/coin"
          size={[40, 40]}
          active={false}
        />
        <node ref={$effects.effectRoot} name="effectRoot" />
      </node>
    </node>
  </node>,
);
