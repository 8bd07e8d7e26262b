/*
 * Lays out the whole game screen as one prefab around `ZozGame`. Its children are, in this order,
 * the background, the scaled table, the top bar, the waiting tip, the chat, the dialogs, the toast
 * and the reconnecting panel. The logic stays in the components: the tree only ties its elements
 * to their members through the three wires.
 */
import { Canvas, prefab, Widget, wire, type Content } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { FitScreen } from "client/Scripts/Component/FitScreen";
import { TABLE_SCALE } from "./Blocks/common";
import { Bomb, CardEffects, ExchangePicker, Marker } from "./Blocks/effects";
import { AutoBanner, Hands } from "./Blocks/hands";
import { Cat, Clock, Gauge, Rug } from "./Blocks/instruments";
import { Seats } from "./Blocks/seats";
import CardEditor from "./Prefab/dialog/CardEditor";
import chatBullet from "./Prefab/dialog/chatBullet";
import ExitAlert from "./Prefab/dialog/ExitAlert";
import GameOut from "./Prefab/dialog/GameOut";
import GameSettle from "./Prefab/dialog/GameSettle";
import { SystemMenu } from "./Scripts/common/SystemMenu";
import { ToastCtrl } from "./Scripts/common/ToastCtrl";
import { TopInset } from "./Scripts/common/TopInset";
import { UIManger } from "./Scripts/common/UIManager_DUMP";
import { ZozGame } from "./Scripts/ZozGame";

/**
 * A wire names members of a component that stands in the tree; used as a `ref`, a `label`, a
 * `click` or a block's property, it ties the element to that member.
 */
const $ = wire(ZozGame);
const $menu = wire(SystemMenu);
/**
 * `UIManger` gets its two roots this way: the node `bullets` as `msgRoot` and the node `views` as
 * `UIRoot`.
 */
const $dialogs = wire(UIManger);

/**
 * The node has no height of its own, so its children are placed from a single line, the buttons at
 * -52 and the room number at -118. The clock stands outside the `Table` node and doesn't inherit
 * its scale, so it is given `TABLE_SCALE` itself.
 */
function TopBar(): Content {
  return (
    <node name="SystemMenu" size={[750, 0]}>
      <TopInset inset={64} />
      <SystemMenu />
      <PictureButton
        name="btn_back"
        frame="Common|Texture/back"
        size={[72, 72]}
        x={-322}
        y={-52}
        click={$menu.onClickExit}
      />
      <PictureButton
        name="btn_rule"
        frame="Common|Texture/help"
        size={[60, 60]}
        x={-240}
        y={-52}
        click={$menu.onClickRule}
      />
      <Picture frame="Common|Texture/shade" sliced size={[166, 40]} x={-276} y={-118}>
        <Text text="房间" fontSize={22} color={0xffffff} x={-46} />
        <Text name="rid" bold fontSize={22} color={0xffffff} size={[92, 32]} x={26} label={$menu.lblRid} />
      </Picture>
      <Clock scale={TABLE_SCALE} />
    </node>
  );
}

/**
 * The waiting tip and the reconnecting panel start inactive and the toast starts with opacity 0,
 * so none of them shows until code changes that. The background is 1624 high against the canvas's
 * 1334, which is 290 more. The hands are nested inside `CardEffects`, while the other parts of the
 * table are its direct children.
 */
export default prefab(
  ZozGame,
  {},
  <node name="Canvas" size={[750, 1334]}>
    <Canvas />
    <FitScreen />
    <Picture name="background" frame="Zoz|ui/game/table" size={[750, 1624]}>
      <CoverScreen />
    </Picture>
    <node name="Table" scale={TABLE_SCALE}>
      <Rug ring={$.directionEffectCtrl} />
      <Cat />
      <Gauge score={$.scoreCtrl} />
      <Marker marker={$.markerCtrl} />
      <Seats list={$.playerListCtrl} />
      <CardEffects effects={$.cardEffectCtrl}>
        <Hands hand={$.handAreaCtrl} />
      </CardEffects>
      <AutoBanner />
      <Bomb bomb={$.bombCtrl} />
      <ExchangePicker picker={$.exchangeCtrl} />
    </node>
    <TopBar />
    <Picture
      frame="Common|Texture/shade"
      sliced
      size={[400, 72]}
      y={-450}
      ref={$.waitOtherTips}
      active={false}
    >
      <Text text="等待玩家进入游戏" title fontSize={38} />
    </Picture>
    <node name="Chat" ref={$.chatNode} size={[750, 1334]}>
      <Widget left={0} right={0} top={0} bottom={0} />
    </node>
    <node name="Dialogs">
      <UIManger
        ref={$.dialogs}
        pfbExitAlert={ExitAlert}
        pfbGameOut={GameOut}
        pfbGameSettle={GameSettle}
        updateCardPrefab={CardEditor}
        danmuPrefab={chatBullet}
      />
      <node name="bullets" ref={$dialogs.msgRoot} />
      <node name="views" ref={$dialogs.UIRoot} />
    </node>
    <Picture name="Toast" frame="Common|Texture/pill" sliced size={[300, 60]} y={482} opacity={0}>
      <ToastCtrl />
      <Text bold fontSize={28} color={0xffffff} label={wire(ToastCtrl).contentLabel} />
    </Picture>
    <Picture frame="Common|Texture/panel" sliced size={[460, 110]} ref={$.waitingNode} active={false}>
      <Text text="网络断开，重连中..." bold fontSize={34} y={3} />
    </Picture>
  </node>,
);
