/*
 * Lays out the form that creates a party room or changes the player's own, together with the tile
 * for one background. The name box, the type toggles and the background list are bound to
 * PartyCreate, whose form getter reads the name box and toggles back on confirm. A change of type
 * calls genRoomName, which asks for a name to suit it. The backgrounds' section starts inactive,
 * and init shows it for edits alone.
 */
import { Button, EditBox, prefab, Toggle, ToggleGroup, Widget, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, INK, Text } from "client/Common/Blocks/text";
import { tmproomTypeName } from "client/Scripts/Service/ConstantName";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Sheet } from "../Blocks/sheet";
import { PartyBgItem } from "../Scripts/Create/PartyBgItem";
import { PartyCreate, type RoomTypeName } from "../Scripts/Create/PartyCreate";

const [$, $bg] = [wire(PartyCreate), wire(PartyBgItem)];

/**
 * Each name serves as the toggle's node name, the end of its texture path and the key of its
 * caption. PartyCreate looks the node name up in tmproom.RoomType, both to check the current type
 * and to read the chosen one, so renaming a node breaks both.
 */
const types: RoomTypeName[] = ["Chat", "DiziVive", "RodUro", "FindMate"];
/**
 * Tiles are 160 wide and stand 174 apart, which leaves gaps of 14. For the four types, (index -
 * 1.5) * 174 gives -261, -87, 87 and 261, so the row is centred.
 */
const tile = [160, 176] as const;

/**
 * The Button has no click handler here because showBackgrounds listens for "click" on each tile it
 * creates. The highlight starts inactive, and chooseBackground turns it on for the tile whose img
 * matches the choice.
 */
const BgItem = prefab(
  PartyBgItem,
  {},
  <node name="background" size={[174, 210]}>
    <Button />
    <Picture name="picture" size={[152, 168]} y={18} sprite={$bg.bg} />
    <Picture ref={$bg.highlight} name="highlight" frame="Party|Texture/chosen" y={18} active={false} />
    <Text name="name" text="背景名称" fontSize={24} y={-88} label={$bg.bgName} />
  </node>,
);

/**
 * The anchor is on the left edge, so captions of different lengths all start at x -338.
 */
function Caption({ text, y }: { text: string; y: number }): Content {
  return <Text text={text} bold fontSize={28} color={FAINT} anchor={[0, 0.5]} x={-338} y={y} />;
}

/**
 * For an edit, showBackgrounds adds bgField's 280 to the root's 700, making 980. That section is
 * anchored at its top, so it extends downwards from y -410. Both began and ended call
 * refreshClearButton, which keeps the clear button hidden during typing and whenever the box is
 * empty.
 */
export default prefab(
  PartyCreate,
  { bgItemPrefab: BgItem },
  <Sheet name="PartyCreate" title="创建派对房间" label={$.title} height={700}>
    <node name="form" size={[750, 0]} y={240}>
      <Widget top={110} />
      <Caption text="房间名称" y={-20} />
      <Picture name="ground" frame="Common|Texture/input" sliced size={[586, 88]} x={-48} y={-94}>
        <node name="name" size={[476, 64]} x={-30} color={INK}>
          <EditBox
            ref={$.roomNameInput}
            placeholder="请输入..."
            fontSize={30}
            maxLength={15}
            began={$.refreshClearButton}
            ended={$.refreshClearButton}
          />
        </node>
        <PictureButton
          ref={$.clearBtn}
          name="clear"
          frame="Party|Texture/clear"
          x={248}
          click={$.clearName}
        />
      </Picture>
      <PictureButton name="refresh" frame="Party|Texture/refresh" x={302} y={-94} click={$.genRoomName} />
      <Caption text="房间类型" y={-180} />
      <node name="types" size={[696, 176]} y={-302}>
        <ToggleGroup ref={$.toggleContainer} changed={$.genRoomName} />
        {types.map((name, index) => (
          <Picture name={name} frame={`Party|Texture/type_${name}`} size={tile} x={(index - 1.5) * 174}>
            <Toggle />
            <Text
              text={tmproomTypeName[tmproom.RoomType[name]]}
              title
              fontSize={27}
              size={[136, 44]}
              y={-50}
            />
            <Picture ref={wire(Toggle).mark} name="chosen" frame="Party|Texture/chosen" />
          </Picture>
        ))}
      </node>
      <node ref={$.bgField} name="bgField" size={[750, 280]} anchor={[0.5, 1]} y={-410} active={false}>
        <Caption text="房间背景" y={-24} />
        <ScrollBox name="backgrounds" horizontal size={[696, 230]} y={-164} scrollView={$.bgList} />
      </node>
    </node>
    <node name="answers" size={[750, 96]} y={-256}>
      <Widget bottom={46} />
      <TextButton name="cancel" text="取消" color="grey" size={[320, 96]} x={-176} click={$.close} />
      <TextButton name="confirm" text="确定" size={[320, 96]} x={176} click={$.confirm} />
    </node>
  </Sheet>,
);
