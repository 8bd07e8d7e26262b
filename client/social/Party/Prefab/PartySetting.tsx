/*
 * Lays out a short sheet with two tools, one opening the room's settings and the other the music
 * list.
 */
import { Button, prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Sheet } from "../Blocks/sheet";
import { PartySetting } from "../Scripts/Create/PartySetting";

const $ = wire(PartySetting);

/**
 * Each Button sits on a node 180 square that holds both icon and text, so a tap on either counts.
 * The music text is also bound to musicOpenStatus.
 */
export default prefab(
  PartySetting,
  {},
  <Sheet name="PartySetting" height={270}>
    <node name="setting" size={[180, 180]} x={-130}>
      <Button click={$.onOpenSetting} />
      <Picture frame="Party|Texture/tool_setting" y={26} />
      <Text text="设置" bold y={-58} />
    </node>
    <node name="music" size={[180, 180]} x={130}>
      <Button click={$.onOpenMusicList} />
      <Picture frame="Party|Texture/tool_music" y={26} />
      <Text text="音乐" bold y={-58} label={$.musicOpenStatus} />
    </node>
  </Sheet>,
);
