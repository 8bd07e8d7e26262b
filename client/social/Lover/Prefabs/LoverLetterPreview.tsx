/*
 * Shows the letter on the shared paper before it is sent, with the invite button in the footer.
 * The page's component reaches the sheet through `paper`, and the sheet's own component holds the
 * wires to its texts.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Page } from "client/Common/Blocks/page";
import { Paper } from "../Blocks/letters";
import { BACKGROUND } from "../Blocks/nest";
import { LoverLetterPreview } from "../Scripts/LoverLetterPreview";

const $ = wire(LoverLetterPreview);

export default prefab(
  LoverLetterPreview,
  { chime: "Lover|Sound/ring" },
  <Page
    name="LoverLetterPreview"
    title="求婚邀请"
    back={$.back}
    background={BACKGROUND}
    footerHeight={200}
    footer={
      <TextButton
        name="invite"
        text="发出邀请"
        frame="Lover|Texture/button"
        size={[420, 100]}
        click={$.onInvite}
      />
    }
  >
    <Paper paper={$.paper} />
  </Page>,
);
