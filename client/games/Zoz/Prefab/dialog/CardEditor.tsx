/*
 * Builds the dialog for changing the hand's cards. `ExchangeCardTestCtrl` receives the `cardTest`
 * prefab for its entries, and the grid arranges whatever is put under `root`.
 */
import { Button, Layout, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { CardTestCtrl, ExchangeCardTestCtrl } from "../../Scripts/Test/ExchangeCardTestCtrl";

const $ = wire(ExchangeCardTestCtrl);
const $card = wire(CardTestCtrl);

/**
 * The highlight is 14 larger than the card on each side, so it shows as a rim within the grid's
 * gap of 16.
 */
const cardTest = prefab(
  CardTestCtrl,
  {},
  <node size={[100, 140]}>
    <Button click={$card.onClickListener} />
    <Picture
      frame="Zoz|ui/game/highlight"
      size={[128, 168]}
      color={0xff6040}
      ref={$card.selectedNode}
      active={false}
    />
    <Picture size={[100, 140]} sprite={$card.srcSprite} />
  </node>,
);

/**
 * The root fits five columns and three rows exactly: 5 * 100 + 4 * 16 = 564 and 3 * 140 + 2 * 16 =
 * 452.
 */
export default prefab(
  ExchangeCardTestCtrl,
  { cardTest },
  <node name="CardEditor">
    <Shade />
    <Popup title="修改手牌" size={[680, 720]}>
      <node ref={$.root} size={[564, 452]} y={56}>
        <Layout kind="grid" columns={5} gapX={16} gapY={16} />
      </node>
      <TextButton text="返回" color="blue" x={-140} y={-256} click={$.onClickBack} />
      <TextButton text="确定" x={140} y={-256} click={$.onClickSure} />
    </Popup>
  </node>,
);
