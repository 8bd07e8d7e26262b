/*
 * Presents a player's head with a tilted crown before a glory, and up to three lines of text. The
 * crown is a child of `Head`, so it pops up along with the avatar.
 */
import { prefab, wire } from "engine";
import { Glory } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { Head, Line } from "../../Blocks/center";
import { VEzevGameOverCenter } from "../../Scripts/Center/announcements";

const $ = wire(VEzevGameOverCenter);

export default prefab(
  VEzevGameOverCenter,
  {},
  <node name="VEzevGameOverCenter">
    <Glory size={330} y={40} />
    <Head y={44}>
      <Picture name="crown" frame="DiziVive|Texture/Center/crown" x={36} y={72} angle={-22} />
    </Head>
    <Line name="labDes" lines={3} y={-96} label={$.labDes} />
  </node>,
);
