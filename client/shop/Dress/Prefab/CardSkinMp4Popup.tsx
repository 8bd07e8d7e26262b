/*
 * Lays out the film popup: a shade that closes it on a tap, a frame, a hint and the video. The
 * first three lie under `mask`, which starts clear and is made visible by the component. The video
 * lies outside it, and so isn't hidden with them.
 */
import { Button, prefab, VideoPlayer, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { CardSkinMp4Popup } from "../Scripts/CardSkin/CardSkinMp4Popup";

const $ = wire(CardSkinMp4Popup);

export default prefab(
  CardSkinMp4Popup,
  {},
  <node name="CardSkinMp4Popup">
    <node ref={$.mask} name="mask" opacity={0}>
      <Picture name="shade" frame="Common|Texture/mask" sliced size={[750, 1334]} opacity={225}>
        <CoverScreen />
        <Button click={$.close} transition="none" />
      </Picture>
      <Picture name="frame" frame="Common|Texture/panel_orange" sliced size={[634, 974]} />
      <Text name="hint" title text="点击屏幕关闭" fontSize={32} y={-540} />
    </node>
    <Picture name="video" size={[594, 930]}>
      <VideoPlayer ref={$.videoPlayer} />
    </Picture>
  </node>,
);
