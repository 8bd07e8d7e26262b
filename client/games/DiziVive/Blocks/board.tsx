/*
 * Builds the three layers of the playing field: the cells with their arrows, the lights over the
 * road, and one panel for each seat. Each layer function wires a script class, places that class
 * in its own tree and hands it nodes and labels through refs, so the tree holds the layout and the
 * scripts get the handles. Cells, arrows and lights take their places from `getGridPosition`,
 * which keeps them aligned when the geometry changes. The panels use it only to find out which
 * corner a seat belongs to.
 */
import { Layout, prefab, Sprite, wire, Component, component, type Content } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Countdown } from "client/games/RoomGame/Blocks/table";
import { AENumberChange } from "client/Scripts/Component/AENumberChange";
import { Wave } from "client/social/Party/Blocks/seat";
import { PartyEmojiShower } from "client/social/Party/Scripts/Seat/PartyEmojiShower";
import { VEzevGrid } from "../Scripts/Board/VEzevGrid";
import { VEzevInfoPanel } from "../Scripts/Board/VEzevInfoPanel";
import { getGridPosition, isRightGrid } from "../Scripts/Define/geometry";
import { getHomeGridOfSeatNum, getNewGridId, GRID_COUNT } from "../Scripts/Define/rules";
import { BCSeatColorMap, SEATS } from "../Scripts/Define/VEzevEnum";
import { VEzevGridLayer } from "../Scripts/Layer/VEzevGridLayer";
import { VEzevInfoLayer } from "../Scripts/Layer/VEzevInfoLayer";
import { VEzevRoadLayer } from "../Scripts/Layer/VEzevRoadLayer";
import { GOLD, NIGHT, WHITE } from "./center";

/**
 * Cell ids start at 1, not 0: the first is 1 and the last is `GRID_COUNT`. An array index has to
 * be raised by one before it is used as a grid id.
 */
const gridIds = Array.from({ length: GRID_COUNT }, (_, index) => index + 1);

/**
 * Draws in two passes over the ids, first all cells and then all arrows, so no arrow comes before
 * a cell in the tree. `baseRoot` is added last, as an empty node for the layer script. The
 * `$.grids` ref is given once per cell, in ascending id order.
 */
export function GridLayer(): Content {
  // `$` stands for the layer and `$grid` for a single cell. The one `$grid` wire serves every
  // cell, so its refs must stay inside the node that holds that cell's own `VEzevGrid`.
  const [$, $grid] = [wire(VEzevGridLayer), wire(VEzevGrid)];
  return (
    <node name="gridLayer">
      <VEzevGridLayer />
      <Picture name="board" frame="DiziVive|Texture/Game/board" y={-4} />
      {gridIds.map((gridId) => {
        // Mirrors the cell's contents. A right-hand cell gets -1, which puts the name at x -40 and
        // the `zadoLayout` at x 14; any other cell gets 40 and -14. The two therefore always lie
        // on opposite sides of the centre.
        const side = isRightGrid(gridId) ? -1 : 1;
        // The spread position places the whole cell, and everything inside it uses offsets from
        // the cell's centre.
        return (
          <node name={`grid_${gridId}`} size={[114, 114]} {...getGridPosition(gridId)}>
            <VEzevGrid ref={$.grids} gridId={gridId} />
            <Sprite ref={$grid.sprBg} frame="DiziVive|Texture/Game/grid5" />
            <Picture name="type" y={8} sprite={$grid.sprType} />
            <Text
              name="name"
              bold
              edge={3}
              edgeColor={WHITE}
              fontSize={21}
              lineHeight={22}
              overflow="grow"
              size={[24, 44]}
              x={40 * side}
              y={-8}
              label={$grid.labType}
            />
            <node ref={$grid.zadoLayout} name="zadoLayout" x={-14 * side} y={50} />
          </node>
        );
      })}
      {gridIds.map((gridId) => {
        // `to` is the cell one step further along the road, so each cell owns the arrow that
        // leaves it.
        const [from, to] = [getGridPosition(gridId), getGridPosition(getNewGridId(gridId, 1))];
        // Turns the direction of the step into degrees. A step from (0, 0) to (0, 100) gives
        // atan2(100, 0), a quarter turn, so 90; a step along positive x gives 0. The arrow picture
        // has to point along positive x when it is not rotated.
        const angle = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
        return (
          <Picture
            name="arrow"
            frame="DiziVive|Texture/Game/arrow"
            x={(from.x + to.x) / 2}
            y={(from.y + to.y) / 2}
            angle={angle}
          />
        );
      })}
      <node ref={$.baseRoot} name="baseRoot" />
    </node>
  );
}

/**
 * Puts one hidden light on each cell, in id order, for the script to switch on. The zIndex values
 * keep captions above icons, and both above the lights.
 */
export function RoadLayer(): Content {
  const $ = wire(VEzevRoadLayer);
  return (
    <node name="roadLayer">
      <VEzevRoadLayer />
      {gridIds.map((gridId) => (
        <Picture
          ref={$.lights}
          name={`road${gridId}`}
          frame="DiziVive|Texture/Game/flash"
          active={false}
          {...getGridPosition(gridId)}
        />
      ))}
      <node ref={$.iconRoot} name="iconRoot" zIndex={1} />
      <node ref={$.captionRoot} name="captionRoot" zIndex={2} />
    </node>
  );
}

/**
 * Has no behaviour. It only supplies the component class that `prefab` takes as its first
 * argument.
 */
@component("VEzevDigit")
class VEzevDigit extends Component {}

/**
 * One character of the coin count, which `AENumberChange` receives as its `numPrefab`.
 */
const Digit = prefab(
  VEzevDigit,
  {},
  <Text name="digit" bold fontSize={27} color={GOLD} size={[16, 36]} overflow="none" />,
);

/** At the corner of its seat's base. The bubble grows from the avatar towards the middle. */
function InfoPanel({ seat }: { seat: number }): Content {
  // `$coins.node` is the node that carries the number component itself. Passing it as `numParent`
  // puts the digits under the same node as the `Layout` that lines them up.
  const [$, $coins] = [wire(VEzevInfoPanel), wire(AENumberChange)];
  // Only the signs of this position are used. The panel's distance from the middle is fixed at 318
  // and 356.
  const corner = getGridPosition(getHomeGridOfSeatNum(seat));
  // Points from the panel towards the middle: a home cell at x -200 gives 1, one at x 200 gives
  // -1. Horizontal offsets, anchors and text alignment all follow from it. A home cell at x 0
  // would give 0 and pile the parts onto the avatar, so home cells must lie off the centre line.
  const inwards = -Math.sign(corner.x);
  // The `!` is not checked at run time, so the map needs an entry for each number in `SEATS`.
  const color = BCSeatColorMap[seat]!;
  // Registers itself in the `panels` of `VEzevInfoLayer`, so it belongs under a node with that
  // component. The vacancy bubble and the content both start hidden, and the script holds refs to
  // both. The bubble is anchored at its outer end on the avatar's centre and reaches 262 inwards,
  // so the coins at 84 and the cards at 228 lie on it.
  return (
    <node name={`panel${seat}`} size={[80, 80]} x={-inwards * 318} y={Math.sign(corner.y) * 356}>
      <VEzevInfoPanel ref={wire(VEzevInfoLayer).panels} seatNum={seat} />
      <PartyEmojiShower ref={$.emojiShower} />
      <Picture
        ref={$.vacancy}
        name="vacancy"
        frame="DiziVive|Texture/Game/bubble"
        sliced
        size={[306, 72]}
        x={inwards * 109}
        color={color}
        opacity={140}
        active={false}
      >
        <Text text="等待加入" bold fontSize={25} color={WHITE} />
      </Picture>
      <node ref={$.content} name="InfoPanel" active={false}>
        <Picture
          ref={$.bubble}
          name="icon_bubble"
          frame="DiziVive|Texture/Game/bubble"
          sliced
          size={[262, 72]}
          anchor={[inwards > 0 ? 0 : 1, 0.5]}
          color={color}
        />
        <Text
          name="lab_nickname"
          bold
          fontSize={24}
          color={WHITE}
          align={inwards > 0 ? "left" : "right"}
          size={[150, 30]}
          x={inwards * 127}
          y={16}
          label={$.labNickname}
        />
        <Picture name="coin" frame="DiziVive|Texture/Game/coin" size={[28, 28]} x={inwards * 65} y={-15} />
        <node name="layoutCoin" size={[0, 36]} anchor={[inwards > 0 ? 0 : 1, 0.5]} x={inwards * 84} y={-14}>
          <AENumberChange ref={$.layoutCoin} numPrefab={Digit} numParent={$coins.node} />
          <Layout rightToLeft fitContent />
        </node>
        <Picture name="cards" frame="DiziVive|Texture/Game/card_back" size={[36, 50]} x={inwards * 228}>
          <Text
            name="count"
            bold
            color={WHITE}
            edge={3}
            fontSize={30}
            edgeColor={NIGHT}
            label={$.labCardCount}
          />
        </Picture>
        <Picture
          ref={$.iconBig}
          name="icon_big"
          frame="DiziVive|Texture/Game/icon_big"
          x={inwards * 272}
          active={false}
        />
        <Wave size={84} wave={$.soundWave} />
        <Picture name="edge" frame="DiziVive|Texture/Game/disc" size={[88, 88]} color={color} />
        <Avatar size={74} avatar={$.avatarComp} />
        <Countdown size={98} countdown={$.countDown} />
        <Picture
          ref={$.iconReady}
          name="icon_ready"
          frame="DiziVive|Texture/Game/icon_ready"
          y={-32}
          active={false}
        />
        <Picture
          ref={$.offlineOrTimeout}
          name="offlineOrTimeout"
          frame="Common|Texture/pill"
          sliced
          size={[92, 44]}
          scale={0.72}
          y={-30}
          active={false}
        >
          <Text name="lab_des" bold fontSize={32} color={WHITE} label={$.labDes} />
        </Picture>
        <PictureButton
          ref={$.btnAdd}
          name="btn_add"
          frame="Common|Texture/button_green_small"
          sliced
          size={[216, 60]}
          scale={0.74}
          x={inwards * 126}
          y={21}
          active={false}
          click={$.onTouchAdd}
        >
          <Text text="可点击加入" title fontSize={29} y={3} />
        </PictureButton>
      </node>
    </node>
  );
}

/**
 * The layer component sits on the parent node, and the panels attach to it in the order of
 * `SEATS`.
 */
export function InfoLayer(): Content {
  return (
    <node name="infoLayer">
      <VEzevInfoLayer />
      {SEATS.map((seat) => (
        <InfoPanel seat={seat} />
      ))}
    </node>
  );
}
