/*
 * Lays out the page that answers a proposal: the shared paper above, the shared answer bar in the
 * footer. One component gets the paper, the countdown and both clicks.
 */
import { prefab, wire } from "engine";
import { Page } from "client/Common/Blocks/page";
import { Answers, ANSWERS_HEIGHT, Paper } from "../Blocks/letters";
import { BACKGROUND } from "../Blocks/nest";
import { LoverProposeMarriage } from "../Scripts/answerPages";

const $ = wire(LoverProposeMarriage);

export default prefab(
  LoverProposeMarriage,
  {},
  <Page
    name="LoverProposeMarriage"
    title="求婚邀请"
    back={$.back}
    background={BACKGROUND}
    footerHeight={ANSWERS_HEIGHT}
    footer={<Answers countdown={$.countdown} no={["拒绝TA", $.onReject]} yes={["答应TA", $.onAccept]} />}
  >
    <Paper paper={$.paper} />
  </Page>,
);
