/*
 * Shows rewards in a popup that serves both as a preview and as a receipt. The component picks the
 * heading and fills the row; the glory behind and the button are there only for a receipt.
 */
import { prefab, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { TextButton } from "client/Common/Blocks/buttons";
import { Glory } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { RewardRow } from "client/Common/Blocks/rewards";
import { ActLoveWalkRewardPreview } from "../Scripts/ActLoveWalkRewardPreview";

/**
 * One ref takes both the glory and the button, so they appear and vanish together.
 */
const $ = wire(ActLoveWalkRewardPreview);

export default prefab(
  ActLoveWalkRewardPreview,
  { previewY: 8 },
  <PosterPopup
    theme="ActLoveWalk"
    title=""
    height={460}
    behind={<Glory ref={$.whenReceived} size={980} y={160} />}
  >
    <Picture name="heading" sprite={$.title} y={230} />
    <RewardRow row={$.row} size={180} gap={20} named canPreview={false} ground="Common|Texture/well" y={66} />
    <TextButton
      ref={$.whenReceived}
      name="btnGet"
      text="开心收下"
      size={[300, 92]}
      y={-140}
      click={$.close}
    />
  </PosterPopup>,
);
