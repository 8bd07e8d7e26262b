/*
 * Lays out the monthly card page with two large cards, supreme and normal, built by the same
 * functions from CARDS. MonthlyCardAlert holds both cards and takes the taps to open, renew and
 * switch. Each card has a MonthlyCardFace for its own areas and texts, and each plan on it a
 * MonthlyCardListItem, which takes the tap that selects the plan.
 */
import { Button, Layout, prefab, wire, type Content, type NodeProps } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CARDS, type CardType } from "../../Scripts/MonthlyCardAlert/cards";
import { MonthlyCardAlert } from "../../Scripts/MonthlyCardAlert/MonthlyCardAlert";
import { MonthlyCardFace } from "../../Scripts/MonthlyCardAlert/MonthlyCardFace";
import { MonthlyCardListItem } from "../../Scripts/MonthlyCardAlert/MonthlyCardListItem";

const [$, face, row] = [wire(MonthlyCardAlert), wire(MonthlyCardFace), wire(MonthlyCardListItem)];

/** What the card gives each day. */
function Daily({ type, ...node }: NodeProps & { type: CardType }): Content {
  const { coin, diamond, keys } = CARDS[type].daily;
  // Count, unit and picture, in the order shown from left to right.
  const rewards = [
    [coin, "金币", "Common|Texture/Coin/coin_500"],
    [diamond, "钻石", "Find|Texture/MonthlyCard/diamonds"],
    [keys, "钥匙", "Common|Texture/Store/key"],
  ] as const;
  // A reward with a count of 0 is left out, and the row closes up. With 500 coins, no diamonds and
  // 2 keys, two tiles appear: "500金币" and "2钥匙".
  return (
    <node {...node}>
      <Layout kind="row" gapX={16} fitContent />
      {rewards
        .filter(([count]) => count)
        .map(([count, name, frame]) => (
          <Picture frame="Common|Texture/panel_white" sliced size={[190, 220]}>
            <Picture frame={frame} size={[140, 140]} y={26} />
            <Text text={`${count}${name}`} bold fontSize={30} y={-66} />
          </Picture>
        ))}
    </node>
  );
}

/**
 * `index` is the plan's place in CARDS[type].plans. The list item gets it together with the type,
 * which is enough to look up its plan.
 */
function Plan(type: CardType, index: number): Content {
  return (
    <PictureButton
      name={`plan${index}`}
      frame="Find|Texture/MonthlyCard/plan"
      sliced
      size={[260, 150]}
      click={row.onSelect}
    >
      <MonthlyCardListItem ref={face.planRows} monthlyCardType={type} index={index} />
      <Picture
        ref={row.highlight}
        name="on"
        frame="Find|Texture/MonthlyCard/plan_selected"
        sliced
        size={[260, 150]}
      />
      <Text label={row.title} bold fontSize={30} y={36} />
      <Text label={row.price} bold fontSize={52} color={0xc93a30} y={-20} />
    </PictureButton>
  );
}

/**
 * `type` names the node, chooses the picture file, and is the data the cover sends to `onSwitch`,
 * so a new type needs a picture of the same name.
 */
function Card(type: CardType): Content {
  // The areas overlap by design of their places: `rewards` and `held` share the upper part,
  // `plans` and `today` the middle, so the face has to show one of each pair. The cover comes last
  // and is as large as the card, so while it is active a tap anywhere on the card switches cards
  // and doesn't reach the buttons beneath.
  return (
    <Picture name={type} frame={`Find|Texture/MonthlyCard/${type}`} size={[690, 900]}>
      <MonthlyCardFace ref={$.cards} type={type} />
      <Text name="status" label={face.status} title fontSize={32} x={210} y={392} />
      <node ref={face.rewardArea} name="rewards">
        <Text text="开通后每天可领" title fontSize={36} color={0xfff08a} y={306} />
        <Daily type={type} y={156} />
      </node>
      <node ref={face.dateArea} name="held">
        <Text text="已开通" title fontSize={72} color={0xfff08a} y={268} />
        <Text name="date" label={face.date} title fontSize={36} y={184} />
        <TextButton name="renew" text="续费" color="green" size={[200, 76]} y={94} click={$.onClickRenew} />
      </node>
      <node ref={face.planList} name="plans" y={-86}>
        <Layout kind="row" gapX={24} fitContent />
        {CARDS[type].plans.map((_, index) => Plan(type, index))}
      </node>
      <Daily ref={face.todayArea} name="today" type={type} y={-98} scale={0.85} />
      <Text
        name="description"
        label={face.description}
        fontSize={25}
        lineHeight={38}
        size={[600, 80]}
        y={-222}
      />
      <TextButton
        name="action"
        text="立即开通"
        size={[400, 104]}
        y={-328}
        label={face.buttonLabel}
        button={face.button}
        click={$.onBtnClick}
      >
        <Picture ref={face.redDot} name="dot" frame="Common|Texture/dot" x={186} y={42} />
      </TextButton>
      <node ref={face.cover} name="cover" size={[690, 900]}>
        <Button click={$.onSwitch} data={type} transition="none" />
      </node>
    </Picture>
  );
}

/**
 * Neither card is given a position, so both start in the same place, with the normal one on top.
 * They also reach `$.cards` in this order, supreme first.
 */
export default prefab(
  MonthlyCardAlert,
  {},
  <Page name="MonthlyCardAlert" title="月卡" back={$.close}>
    {Card("supreme")}
    {Card("normal")}
  </Page>,
);
