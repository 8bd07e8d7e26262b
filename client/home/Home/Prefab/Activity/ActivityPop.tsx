/*
 * Lays out the activity popup: a notice, a go button and a close button. Notice and go button name
 * no frame, so `ActivityPop` has to supply both pictures through its sprites.
 */
import { prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { ActivityPop } from "../../Scripts/Activity/ActivityPop";

const $ = wire(ActivityPop);

export default prefab(
  ActivityPop,
  {},
  <node name="ActivityPop" size={[660, 800]}>
    <Picture name="notice" sprite={$.picture} size={[660, 760]} y={30} />
    <PictureButton name="go" sprite={$.button} size={[340, 104]} y={-350} click={$.onTouchGo} />
    <PictureButton name="close" frame="Common|Texture/close" x={312} y={392} click={$.onTouchClose} />
  </node>,
);
