/*
 * Lays out the recharge page in two parts: the bonus offer with its remaining chances, and a panel
 * with a progress bar above a row of gifts. The marks on the bar and the gift pictures both come
 * from rebateTable, so they follow its rows. The page script fills the labels and the bar, and
 * copies the one gift written here for each tier of the record.
 */
import { Layout, prefab, wire } from "engine";
import { Counter, Panel, Poster } from "client/activities/Activity/Blocks/poster";
import { BonusOffer } from "client/activities/Rebate/Blocks/offers";
import { Bar } from "client/Common/Blocks/bar";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActRebateGift, ActRebateView } from "../Scripts/ActRebateView";
import { rebateTable } from "../Scripts/rebateTable";

const theme = "ActRebate";
const $ = wire(ActRebateView);
const gift = wire(ActRebateGift);
/**
 * The line that the marks are placed on, from -296 to 276. A mark counts in sixths of the width,
 * so mark 3 stands at -296 + 286 = -10. The bar itself is drawn 10 wider around the same middle,
 * which leaves 5 beyond each end.
 */
const BAR = { width: 572, left: -296 };
/**
 * Shared by the locked and the claim button, so both sit on the same spot and report the same tap;
 * a tap on a locked gift is answered by the page with a toast. The claimed text reuses the y.
 */
const button = { size: [142, 64], fontSize: 26, y: -82, click: gift.onTap } as const;

/**
 * The three refs to looks must stay in the order locked, claimable, claimed, because the gift's
 * show() picks one by its position. The pictures are numbered from 1, so the first table row uses
 * icon_gift1.
 */
export default prefab(
  ActRebateView,
  {},
  <Poster theme={theme} hasRules={false}>
    <BonusOffer
      theme={theme}
      chance={$.labChance}
      text={"活动期间 充值任意钻石 再赠送20%钻石\n每个账号可享受20次优惠机会"}
    />
    <Panel theme={theme} title="充值福利二" height={650}>
      <Text
        text="活动期间 当充值钻石累计达到相应金额 可解锁对应礼包"
        bold
        fontSize={25}
        size={[640, 40]}
        y={248}
      />
      <Text text="当前已充值" bold x={-100} y={188} />
      <Counter label={$.labMoney} width={190} x={80} y={188} />
      <Bar bar={$.bar} width={BAR.width + 10} x={BAR.left + BAR.width / 2} y={124} />
      {rebateTable.map(({ yuan, mark }) => (
        <Picture
          name="mark"
          frame="Common|Texture/diamond"
          size={[46, 46]}
          x={BAR.left + (BAR.width * mark) / 6}
          y={124}
        >
          <Text text={`${yuan}元`} bold fontSize={23} y={-40} />
        </Picture>
      ))}
      <Text text="累计充值解锁礼包" bold fontSize={32} y={20} />
      <node ref={$.giftPanel} name="gifts" size={[640, 256]} y={-150}>
        <Layout gapX={8} fitContent />
        <Picture name="gift" frame="Common|Texture/row" sliced size={[156, 256]}>
          <ActRebateGift pictures={rebateTable.map((_, at) => `ActRebate|Texture/icon_gift${at + 1}`)} />
          <Picture name="picture" sprite={gift.picture} size={[140, 126]} y={52} />
          <Text label={gift.labDesc} bold fontSize={23} y={-28} />
          <TextButton ref={gift.looks} text="未解锁" frame="Common|Texture/button_grey_small" {...button} />
          <TextButton
            ref={gift.looks}
            text="点击领取"
            frame="Common|Texture/button_orange_small"
            {...button}
          />
          <node ref={gift.looks} name="claimed">
            <Picture frame="Activity|Texture/tick" x={40} y={20} />
            <Text text="已领取" bold color={0x3d8f1c} y={button.y} />
          </node>
        </Picture>
      </node>
    </Panel>
  </Poster>,
);
