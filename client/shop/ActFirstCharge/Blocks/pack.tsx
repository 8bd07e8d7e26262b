/*
 * Lays out the panel that the offer and the receipt of the first-charge pack share, with the
 * reward row wired to the view's rewardsParent and the caller's buttons drawn last.
 */
import { BlockInput, wire, type Content } from "engine";
import { Glory } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { RewardRow } from "client/Common/Blocks/rewards";
import { ActGiftPackFirstCharge } from "../Scripts/ActGiftPackFirstCharge";

interface PackProps {
  name: string;
  /**
   * Also the name of the texture under ActFirstCharge|Texture/, so a new value needs a picture of
   * that name.
   */
  headline: "offer" | "receipt";
  /** The children's origin is the middle of the panel. */
  children: Content;
}

export function Pack({ name, headline, children }: PackProps): Content {
  return (
    <node name={name}>
      <Glory size={760} y={280} />
      <Picture name="panel" frame="ActFirstCharge|Texture/frame" sliced size={[714, 520]} y={-90}>
        <BlockInput />
        <Picture name="headline" frame={`ActFirstCharge|Texture/${headline}`} y={330} />
        <RewardRow row={wire(ActGiftPackFirstCharge).rewardsParent} size={144} gap={16} named y={56} />
        {children}
      </Picture>
    </node>
  );
}
