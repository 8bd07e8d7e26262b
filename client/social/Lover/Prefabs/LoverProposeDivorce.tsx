/*
 * Lays out the page that asks for an answer to a request to part. The page's component is wired to
 * the avatar, the request and the countdown, and gets both answers from the shared bar.
 */
import { prefab, wire } from "engine";
import { Page } from "client/Common/Blocks/page";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Answers, ANSWERS_HEIGHT } from "../Blocks/letters";
import { BACKGROUND } from "../Blocks/nest";
import { LoverProposeDivorce } from "../Scripts/answerPages";

const $ = wire(LoverProposeDivorce);

/**
 * The bar was laid out for ANSWERS_HEIGHT, so the two go together. The avatar's centre at 250 is
 * the upper edge of the 500 high paper, which it overlaps by half.
 */
export default prefab(
  LoverProposeDivorce,
  {},
  <Page
    name="LoverProposeDivorce"
    title="解除关系申请"
    back={$.back}
    background={BACKGROUND}
    footerHeight={ANSWERS_HEIGHT}
    footer={<Answers countdown={$.countdown} no={["拒绝", $.onReject]} yes={["同意", $.onAccept]} />}
  >
    <Picture name="paper" frame="Common|Texture/panel" sliced size={[660, 500]}>
      <Avatar size={150} y={250} avatar={$.avatar} />
      <Text name="request" label={$.request} bold fontSize={34} lineHeight={58} size={[580, 140]} y={60} />
      <Picture frame="Lover|Texture/broken" y={-120} />
    </Picture>
  </Page>,
);
