/*
 * Builds the popup in which a player picks the game for a new room. Each of the two picture
 * buttons calls its own handler on `FriendGameModeSelect`, and the popup's close control calls
 * `close`.
 */
import { BlockInput, prefab, wire, type Content, type Wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { FriendGameModeSelect } from "../../Scripts/FriendGame/FriendGameModeSelect";

const $ = wire(FriendGameModeSelect);

interface GameProps {
  /**
   * Also picks the picture under `Texture/FriendGame`, so it can't be renamed alone.
   */
  name: string;
  text: string;
  y: number;
  click: Wire<() => void>;
}

/**
 * The title sits right of the middle, at 112, in a box 300 wide; a longer name has to fit there.
 */
function Game({ name, text, ...button }: GameProps): Content {
  return (
    <PictureButton name={name} frame={`MainAb|Texture/FriendGame/${name}`} size={[590, 216]} {...button}>
      <Text text={text} title fontSize={58} size={[300, 80]} x={112} y={6} />
    </PictureButton>
  );
}

/**
 * `BlockInput` keeps taps on the panel from reaching what lies beneath. The buttons are 216 high,
 * so centres at 112 and -126 leave 22 between them.
 */
export default prefab(
  FriendGameModeSelect,
  {},
  <node name="FriendGameModeSelect" size={[750, 1334]}>
    <Shade />
    <Popup name="panel" title="创建房间" size={[690, 620]} close={$.close}>
      <BlockInput />
      <Game name="classic" text={DisplayNames.Diru} y={112} click={$.onZadoModeSelect} />
      <Game name="angry" text={DisplayNames.Angry} y={-126} click={$.onAngryModeSelect} />
    </Popup>
  </node>,
);
