/*
 * Builds a selectable player's head for the picker, from the seats' shared portrait and name
 * plate. The button covers the whole 200 by 260 node, so a tap on the name counts too.
 */
import { Button, prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Figure } from "../../Blocks/common";
import { NamePlate, Portrait } from "../../Blocks/seats";
import { HeadSelectCtrl } from "../../Scripts/head/ExchangeCardCtrl";

const $ = wire(HeadSelectCtrl);

export default prefab(
  HeadSelectCtrl,
  {},
  <node name="head" size={[200, 260]}>
    <Button ref={$.selectedBtn} click={$.onClickListener} />
    <Portrait image={$.headImg} width={160} />
    <NamePlate plate={$.playerNameCtrl} />
    <Picture sprite={$.outSprite} />
    <Figure data="Zoz|Spine/pointers" animation="Anim_Arrow" y={130} ref={$.spineNode} />
  </node>,
);
