/*
 * Builds the store's shelves of diamonds and coins under a monthly card banner, with a line for
 * contacting support at the bottom. The nodes are wired to `CurrencyTab`, which switches the two
 * views, fills the labels and handles the clicks. Each pack passes a string to its handler: a
 * goods id for diamonds, the number of coins for coins.
 */
import { Button, Layout, Widget, wire, type Content, type Label, type Wire } from "engine";
import { PictureButton, TextButton, type Click } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { PriceButton } from "client/Common/Blocks/price";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import { CoinGoodsId, Diamond2CoinMap, GoodsId2Diamond } from "client/Scripts/Service/Constant";
import { CurrencyTab, DIAMOND_PACKS } from "../Scripts/Store/CurrencyTab";
import { MonthlyCardBanner } from "../Scripts/Store/MonthlyCardBanner";
import { SubTabBar } from "./goods";

const $ = wire(CurrencyTab);
/**
 * `art("coin_plate")` gives "Find|Texture/Store/coin_plate".
 */
const art = (name: string) => `Find|Texture/Store/${name}`;

/**
 * Each entry is a number of coins and, for the larger packs, the text of its bonus. `as const`
 * keeps the numbers literal, which `coinPack` needs to look up its goods id by a typed key.
 */
const coinPacks = [
  [500],
  [2500],
  [5000],
  [10000, "多送10%"],
  [25000, "多送15%"],
  [50000, "多送20%"],
] as const;

/** The content of the store's first tab. */
export function CurrencyShelves(): Content {
  // `$.views` is used twice, diamonds first and coins second, in the order of the sub tab texts.
  // The diamond view starts at height 0 and grows with its content, since its picture and tips
  // come and go; the coin view holds a grid alone and has that grid's fixed height.
  return (
    <>
      <ScrollBox
        name="shelves"
        size={[700, 900]}
        gap={8}
        ends={[20, 2]}
        parts={<Widget top={0} bottom={46} />}
      >
        <Banner />
        <SubTabBar texts={["钻石", "金币"]} subTabs={$.subTabs} change={$.onResourceSubTabChange} />
        <node ref={$.views} name="diamonds" size={[684, 0]}>
          <Layout kind="column" gapY={6} fitContent />
          <Picture ref={$.firstRecharge} name="firstRecharge" frame={art("first_recharge")} />
          <Tip label={$.vipTip} />
          <Tip label={$.activityTip} />
          <Grid>{DIAMOND_PACKS.map(diamondPack)}</Grid>
        </node>
        <node ref={$.views} name="coins" size={[684, 612]} active={false}>
          <Grid>{coinPacks.map(([count, extra]) => coinPack(count, extra))}</Grid>
        </node>
      </ScrollBox>
      <node name="hint" size={[684, 44]}>
        <Widget bottom={4} />
        <Text text="适当娱乐、理性消费；如遇支付问题，" fontSize={22} color={FAINT} x={-46} />
        <node name="contact" size={[110, 44]} x={186}>
          <Button click={$.onContactUs} />
          <Text text="联系客服" bold fontSize={22} color={0x2786d2} />
        </node>
      </node>
    </>
  );
}

/**
 * The component receives the pictures for its various states and is wired to the sprites it
 * changes. Those set here are what shows before it has run.
 */
function Banner(): Content {
  const banner = wire(MonthlyCardBanner);
  return (
    <PictureButton
      name="monthlyCard"
      frame={art("banner_recharge")}
      sprite={banner.picture}
      click={banner.onMonthlyCardBtnClick}
    >
      <MonthlyCardBanner
        ref={$.banner}
        offer={art("banner_recharge")}
        normal={art("banner_normal")}
        supreme={art("banner_supreme")}
        recharge={art("button_recharge")}
        checkIn={art("button_check_in")}
        claimed={art("button_claimed")}
      />
      <Text name="date" label={banner.date} bold fontSize={21} color={0xffffff} edge={2} x={-10} y={-46} />
      <Picture name="action" frame={art("button_recharge")} sprite={banner.button} x={238} y={4} />
      <Picture ref={banner.redDot} name="dot" frame="Common|Texture/dot" x={312} y={36} active={false} />
    </PictureButton>
  );
}

/**
 * Starts hidden, so an empty tip takes no room until there is text for it.
 */
function Tip({ label }: { label: Wire<Label> }): Content {
  return (
    <Picture name="tip" frame="Common|Texture/row" sliced size={[684, 42]} active={false}>
      <Text label={label} bold fontSize={24} color={ACCENT} size={[650, 36]} y={2} />
    </Picture>
  );
}

/**
 * The size fits six packs of 220 by 300 exactly: 3 × 220 + 2 × 12 = 684 wide, and 2 × 300 + 12 =
 * 612 high. More packs, or larger ones, need a new height here and in the coin view.
 */
function Grid({ children }: { children: Content }): Content {
  return (
    <node name="packs" size={[684, 612]}>
      <Layout kind="grid" columns={3} gapX={12} gapY={12} />
      {children}
    </node>
  );
}

interface PackProps {
  kind: "diamond" | "coin";
  count: number;
  click: Click;
  data: string;
  children: Content;
}

/**
 * Kind and count also name the node and its pictures: "coin" and 500 give the node "coin_500", the
 * plate "coin_plate" and the picture "coin_500". A new pack therefore needs a picture of that
 * name. The rest of the props, `click` and `data`, go to the button as they are.
 */
function Pack({ kind, count, children, ...button }: PackProps): Content {
  return (
    <PictureButton name={`${kind}_${count}`} frame={art(`${kind}_plate`)} size={[220, 300]} {...button}>
      <Text text={`${count}${kind === "coin" ? "金币" : "钻石"}`} title fontSize={33} y={112} />
      <Picture frame={art(`${kind}_${count}`)} size={[187, 170]} y={12} />
      {children}
    </PictureButton>
  );
}

/**
 * Takes either a fixed text, as coin packs do, or a wired label that is filled at run time, as
 * diamond packs do. The label is one of a list, since each diamond pack adds its own.
 */
function Extra({ text, label }: { text?: string; label?: Wire<Label[]> }): Content {
  return (
    <Picture name="extra" frame={art("extra")} sliced size={[140, 40]} x={32} y={-44} angle={6}>
      <Text text={text} label={label} bold fontSize={22} color={0xffffff} size={[122, 30]} />
    </Picture>
  );
}

/**
 * Ten diamonds cost one yuan, so a pack of 60 reads "￥ 6". The id must have an entry in
 * `GoodsId2Diamond`, or the count and price would come out as no number. `buy` goes to both the
 * plate and the button on it, so a tap on either buys the same goods.
 */
function diamondPack(goodsId: number): Content {
  const count = GoodsId2Diamond[goodsId]!;
  const buy = { click: $.onBuyDiamond, data: `${goodsId}` };
  return (
    <Pack kind="diamond" count={count} {...buy}>
      <TextButton text={`￥ ${count / 10}`} size={[180, 64]} fontSize={30} y={-96} {...buy} />
      <Extra label={$.extras} />
    </Pack>
  );
}

/**
 * The price is found in two steps: 500 gives the key "Coin500", that gives a goods id, and the id
 * gives the price. A count added to `coinPacks` needs an entry in both tables. The click asks for
 * confirmation first, and carries the number of coins, not the goods id.
 */
function coinPack(count: (typeof coinPacks)[number][0], extra?: string): Content {
  const price = Diamond2CoinMap[CoinGoodsId[`Coin${count}`]];
  return (
    <Pack kind="coin" count={count} click={$.onShowCoinConfirm} data={`${count}`}>
      <PriceButton text={`${price}`} size={[180, 64]} y={-96} />
      {extra ? <Extra text={extra} /> : null}
    </Pack>
  );
}
