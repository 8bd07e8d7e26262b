import { prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Shelf } from "../Blocks/rings";
import { LoverRingChoose } from "../Scripts/LoverRingChoose";

const $ = wire(LoverRingChoose);

export default prefab(
  LoverRingChoose,
  { chime: "Lover|Sound/ring" },
  <Shelf name="LoverRingChoose" kind={LoverRingChoose} action="使用">
    <PictureButton
      ref={$.help}
      name="help"
      frame="Common|Texture/help"
      size={[52, 52]}
      x={310}
      click={$.onOpenLoverExplain}
    />
  </Shelf>,
);
