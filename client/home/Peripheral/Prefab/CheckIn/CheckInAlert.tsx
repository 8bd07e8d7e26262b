/*
 * Builds the check-in dialog: six equal days in a grid, a wide seventh below them, the button to
 * sign and a toggle. Day gives each plate its own CheckInDay and the marks that belong to it.
 * CheckInAlert collects the days and handles the button, the toggle and closing.
 */
import { ClipPlayer, prefab, Toggle, wire, type Content } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { breathe } from "client/start/Animation";
import { CheckInAlert } from "../../Scripts/CheckIn/CheckInAlert";
import { CheckInDay } from "../../Scripts/CheckIn/CheckInDay";

const $ = wire(CheckInAlert);
/**
 * One wire serves all seven days, since each Day holds its own CheckInDay next to the nodes bound
 * here.
 */
const $day = wire(CheckInDay);

interface DayProps {
  number: number;
  x: number;
  y: number;
  /**
   * Also the size of the highlight and the cover, so that both match the plate.
   */
  size: readonly [width: number, height: number];
  ground: string;
  children: Content;
}

/**
 * The order sets what covers what: the highlight lies behind the children, the cover with its
 * stamp above them.
 */
function Day({ number, ground, children, ...node }: DayProps): Content {
  return (
    <Picture name={`day${number}`} frame={ground} sliced {...node}>
      <CheckInDay ref={$.days} />
      <Picture
        ref={$day.highlight}
        name="today"
        frame="Peripheral|Texture/CheckIn/today"
        sliced
        size={node.size}
      >
        <Picture frame="Common|Texture/glow" size={[200, 200]}>
          <ClipPlayer clips={{ breathe }} playOnLoad />
        </Picture>
      </Picture>
      {children}
      <Picture
        ref={$day.stamp}
        name="ReceivedMask"
        frame="Peripheral|Texture/CheckIn/cover"
        sliced
        size={node.size}
      >
        <Picture frame="Peripheral|Texture/CheckIn/stamp" />
      </Picture>
    </Picture>
  );
}

/**
 * Picks the coin pictures of days 1 to 6, so each number needs a texture of that name. The amounts
 * shown come through $day.amount instead.
 */
const heaps = [200, 300, 300, 400, 500, 600];

/**
 * Index 4, the fifth day, gets x (4 % 3 - 1) * 194 = 0 and y 82. Plates of 182 by 202 leave gaps
 * of 12 both ways, and the seventh day is as wide as a row: 3 * 182 + 2 * 12 = 570. Whoever
 * changes one of these sizes must change the steps with it.
 */
export default prefab(
  CheckInAlert,
  {},
  <node name="CheckIn">
    <Shade />
    <Picture name="crest" frame="Peripheral|Texture/CheckIn/crest" y={508} />
    <Popup name="panel" title="每日签到" size={[660, 940]} y={-50} close={$.close}>
      {heaps.map((heap, index) => (
        <Day
          number={index + 1}
          x={((index % 3) - 1) * 194}
          y={index < 3 ? 296 : 82}
          size={[182, 202]}
          ground="Peripheral|Texture/CheckIn/day"
        >
          <Text text={`第${index + 1}天`} bold fontSize={28} y={70} />
          <Picture frame={`Common|Texture/Coin/coin_${heap}`} size={[116, 116]} y={6} />
          <Text label={$day.amount} title fontSize={32} y={-62} />
        </Day>
      ))}
      <Day number={7} x={0} y={-122} size={[570, 182]} ground="Peripheral|Texture/CheckIn/seventh">
        <Text text="第7天" title fontSize={46} x={-180} y={4} />
        <Picture frame="Peripheral|Texture/CheckIn/chest" size={[170, 153]} y={6} />
        <Text label={$day.amount} title fontSize={50} x={180} y={4} />
      </Day>
      <TextButton
        name="sign"
        text="签到"
        size={[400, 108]}
        y={-310}
        label={$.signLabel}
        button={$.signButton}
        click={$.onClickGetCoin}
      >
        <Picture name="video" frame="Peripheral|Texture/CheckIn/video" x={-136} y={6} />
      </TextButton>
      <node name="toggle" size={[320, 56]} y={-400}>
        <Toggle ref={$.toggle} changed={$.render} />
        <Picture frame="Common|Texture/checkbox_off" size={[44, 44]} x={-112} />
        <Picture ref={wire(Toggle).mark} frame="Common|Texture/checkbox_on" size={[44, 44]} x={-112} />
        <Text label={$.toggleLabel} bold fontSize={28} anchor={[0, 0.5]} x={-78} />
      </node>
    </Popup>
  </node>,
);
