/*
 * Draws a dial pad for entering a five-digit room number and joining that room. The keys report to
 * JoinRoomAlert, which holds the five wells above them and shows what was typed.
 */
import { BlockInput, prefab, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { JoinRoomAlert } from "../../Scripts/JoinRoomAlert";

const $ = wire(JoinRoomAlert);

/**
 * Keys are set 186 by 118 apart, so this size leaves a gap of 14 both ways.
 */
const key = [172, 104] as const;

/** Where a key stands, counted from the upper left. */
const at = (index: number) => ({ x: ((index % 3) - 1) * 186, y: 76 - Math.floor(index / 3) * 118 });

/**
 * The digit and its place are separate because they don't match: "1" has place 0, and "0" has
 * place 10, which works out at x 0 and y 76 - 3 * 118 = -278.
 */
function Digit({ digit, place }: { digit: string; place: number }): Content {
  return (
    <PictureButton
      name={`key${digit}`}
      frame="Common|Texture/panel_white"
      sliced
      size={key}
      click={$.onDialKeyClick}
      data={digit}
      {...at(place)}
    >
      <Text text={digit} bold fontSize={52} y={3} />
    </PictureButton>
  );
}

/**
 * Wells are declared from left to right, which is the order of the digits. Their texts have no
 * wires, so the script has to reach them through the wells. Delete shares the digits' handler and
 * is told apart by its data, "del". The bottom row holds places 9, 10 and 11: delete, zero and
 * join.
 */
export default prefab(
  JoinRoomAlert,
  {},
  <node name="JoinRoomAlert" size={[750, 1334]}>
    <Shade />
    <Popup name="panel" title="加入房间" size={[660, 800]} close={$.closeAlert}>
      <BlockInput />
      <node name="number" y={250}>
        {[-2, -1, 0, 1, 2].map((place) => (
          <Picture
            ref={$.roomIdInputNodes}
            name="digit"
            frame="Common|Texture/well"
            sliced
            size={[98, 116]}
            x={place * 110}
          >
            <Text bold fontSize={64} y={2} />
          </Picture>
        ))}
      </node>
      {[..."123456789"].map((digit, place) => (
        <Digit digit={digit} place={place} />
      ))}
      <PictureButton
        ref={$.btnDelNode}
        name="del"
        frame="Common|Texture/button_grey"
        sliced
        size={key}
        click={$.onDialKeyClick}
        data="del"
        {...at(9)}
      >
        <Text text="删除" title fontSize={36} y={3} />
      </PictureButton>
      <Digit digit="0" place={10} />
      <TextButton
        ref={$.btnJoinRoomNode}
        name="join"
        text="加入"
        color="green"
        size={key}
        fontSize={40}
        click={$.onJoinRoomClick}
        {...at(11)}
      />
    </Popup>
  </node>,
);
