/*
 * Assembles the whole table as one prefab with the Game component at its root. Wires put the parts
 * that Game works with, such as the header, hand, seats and view manager, into its fields.
 * GameUIManager receives the prefabs of the views and effects as props, so they are not part of
 * the tree at the start. Clicks on the header go back to Game through the same wires.
 */
import { BlockInput, Button, Canvas, prefab, wire, type Content } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { FitScreen } from "client/Scripts/Component/FitScreen";
import { CardCounter, DeskView, LastMoveView } from "./Blocks/desk";
import * as effects from "./Blocks/effects";
import { Loop, Rays, through } from "./Blocks/motion";
import Dead from "./Prefab/Ending/Dead";
import GameOver from "./Prefab/Ending/GameOver";
import CardPrefab from "./Prefab/Hand/CardPrefab";
import CardTip from "./Prefab/Hand/CardTip";
import RecordSlider from "./Prefab/Replay/RecordSlider";
import ChoosePlayerMask from "./Prefab/Seats/ChoosePlayerMask";
import Player from "./Prefab/Seats/Player";
import AskFor from "./Prefab/Views/AskFor";
import MateHandCards from "./Prefab/Views/MateHandCards";
import MatePutBackZado from "./Prefab/Views/MatePutBackZado";
import MateQuitConfirm from "./Prefab/Views/MateQuitConfirm";
import Prediction from "./Prefab/Views/Prediction";
import QuitConfirm from "./Prefab/Views/QuitConfirm";
import ReplaceHandCard from "./Prefab/Views/ReplaceHandCard";
import StartTimeout from "./Prefab/Views/StartTimeout";
import SuperAskFor from "./Prefab/Views/SuperAskFor";
import XRay from "./Prefab/Views/XRay";
import ZadoSelf from "./Prefab/Views/ZadoSelf";
import { Header } from "./Scripts/Desk/Header";
import { Game } from "./Scripts/Game";
import { Card } from "./Scripts/Hand/Card";
import { GameUIManager } from "./Scripts/Manager/GameUIManager";
import { PlayerList } from "./Scripts/Seats/PlayerList";

/**
 * The desk blocks make their own wire to Game and fill further fields, such as deskComponent and
 * cardRecordNode, so a field renamed in Game must be followed there too.
 */
const $ = wire(Game);
const $header = wire(Header);

/**
 * Used for the hand area and for the layer of moving cards, so both have the same origin and a
 * card keeps its coordinates when it passes from one to the other.
 */
const HAND_Y = -426;
/**
 * These frames are what a picture starts with; where the picture is also wired to a sprite field,
 * the component that owns the field can replace it.
 */
const skin = (name: string) => `Common|Texture/DefaultScene/${name}`;

function HeaderView(): Content {
  // The back button has two forms: NotRid is active at first, while HasRid, which carries the
  // label, starts inactive. Both call the same onExitClick, so leaving works alike in either form.
  return (
    <node name="Header">
      <Header ref={$.header} />
      <PictureButton
        name="NotRid"
        frame={skin("back")}
        size={[76, 76]}
        x={-316}
        sprite={$header.notRid}
        click={$.onExitClick}
      />
      <PictureButton
        name="HasRid"
        frame={skin("back_rid")}
        size={[250, 60]}
        x={-232}
        active={false}
        sprite={$header.hasRid}
        click={$.onExitClick}
      >
        <Picture name="back" frame="Common|Texture/back" size={[64, 64]} x={-96} />
        <Text name="rid" bold color={0xffffff} size={[160, 40]} x={26} label={$header.ridLabel} />
      </PictureButton>
      <CardCounter />
    </node>
  );
}

/**
 * The shade carries BlockInput, so the table beneath cannot be touched while this is active. The
 * fox rocks between -6 and 6 and ends where it began, so its loop has no jump.
 */
function Waiting(): Content {
  return (
    <node ref={$.loadingBg} name="LoadingBg">
      <Picture name="shade" frame="Common|Texture/mask" sliced size={[750, 1334]} opacity={200}>
        <CoverScreen />
        <BlockInput />
      </Picture>
      <Rays reach={280} y={90} opacity={130} />
      <Picture name="fox" frame="Game|Texture/Effect/fox_happy" y={100}>
        <Loop seconds={1.2} tracks={{ angle: through(0, 1.2, -6, 6, -6) }} />
      </Picture>
      <Text name="text" title text="等待玩家进入游戏" fontSize={44} y={-110} />
    </node>
  );
}

/**
 * Nodes are listed from back to front. The background is 1624 high on a 1334 canvas, which leaves
 * 145 above and below for taller screens. The layer of moving cards follows PlayerList, so a
 * moving card passes over the seats. HeaderView comes after Waiting, so the back button stays in
 * reach above the shade. The wire ui is filled by GameUIManager and also handed to PlayerList. The
 * action count frames run from owed_1 at index 0 to owed_11 at index 10.
 */
export default prefab(
  Game,
  { replaceHandCardPrefab: ReplaceHandCard, recordSliderPrefab: RecordSlider },
  <node name="Canvas" size={[750, 1334]}>
    <Canvas />
    <FitScreen />
    <Picture name="Background" frame={skin("bg")} size={[750, 1624]} sprite={$.bgSprite}>
      <CoverScreen />
    </Picture>
    <DeskView />
    <LastMoveView view={$.lastMove} />
    <PictureButton name="TakeCard" frame={skin("draw_btn")} x={-112} y={-174} active={false}>
      <Button greyed />
    </PictureButton>
    <PictureButton name="GiveCard" frame={skin("play_btn")} x={112} y={-174} active={false}>
      <Button greyed />
    </PictureButton>
    <node name="HandCardArea" y={HAND_Y}>
      <Card
        ref={$.card}
        CardPrefab={CardPrefab}
        normalNoCardTip="Game|Texture/Table/no_cards"
        deadNoCardTip="Game|Texture/Table/no_cards_dead"
      />
      <Picture name="NoCardTip" active={false} sprite={wire(Card).noCardTip} />
      <Picture
        ref={wire(Card).watchMateTips}
        name="WatchMateTips"
        frame="Common|Texture/shade"
        sliced
        size={[300, 48]}
        y={252}
        active={false}
      >
        <Text name="text" text="正在观看队友的手牌" color={0xffffff} fontSize={26} />
      </Picture>
    </node>
    <node name="PlayerList">
      <PlayerList ref={$.playerList} playerPrefab={Player} choosePlayerMask={ChoosePlayerMask} ui={$.ui} />
    </node>
    <node name="HandCardMoveLayer" y={HAND_Y} />
    <node name="GameUIManager">
      <GameUIManager
        ref={$.ui}
        cardPrefab={CardPrefab}
        cardTipsPrefab={CardTip}
        zadoPrefab={ZadoSelf}
        xRayPrefab={XRay}
        predictionPrefab={Prediction}
        askForPrefab={AskFor}
        superAskCardPrefab={SuperAskFor}
        mateHandCardsPrefab={MateHandCards}
        matePutBackZadoPrefab={MatePutBackZado}
        quitConfirmPrefab={QuitConfirm}
        mateQuitConfirmPrefab={MateQuitConfirm}
        startTimeoutPrefab={StartTimeout}
        deadPrefab={Dead}
        gameOverPrefab={GameOver}
        turnSelfPrefab={effects.TurnSelf}
        boomPrefab={effects.BoomSelf}
        transferPrefab={effects.TransferSelf}
        superTransferPrefab={effects.SuperTransferSelf}
        otherCardEffectPrefab={effects.CardEffect}
        superAskCardOtherPrefab={effects.SuperAskOtherCard}
        otherBeTransferPrefab={effects.TransferOther}
        otherZadoPrefab={effects.ZadoOther}
        otherBoomPrefab={effects.BoomExplodeOther}
        motionStreakPrefab={effects.MotionStreak}
        superExchangePrefab={effects.SuperExchange}
        superTransferOtherPrefab={effects.SuperTransferOther}
        actionCountSpriteFrames={Array.from(
          { length: 11 },
          (_, index) => `Game|Texture/Seat/owed_${index + 1}`,
        )}
      />
    </node>
    <Waiting />
    <HeaderView />
    <node ref={$.footerNode} name="Footer" />
  </node>,
);
