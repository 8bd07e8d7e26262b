/*
 * Shows the team rules as one picture in a scroll box; the picture's sprite is wired to
 * TeamDescAlert, so the rules' content is not part of this layout.
 */
import { prefab, wire } from "engine";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Dialog } from "../../Blocks/frames";
import { TeamDescAlert } from "../../Scripts/Team/power";

const $ = wire(TeamDescAlert);

export default prefab(
  TeamDescAlert,
  {},
  <Dialog name="TeamDescAlert" title="战队规则" size={[660, 720]} close={$.close}>
    <ScrollBox name="rules" size={[560, 580]} y={-18}>
      <Picture name="picture" size={[560, 540]} sprite={$.picture} />
    </ScrollBox>
  </Dialog>,
);
