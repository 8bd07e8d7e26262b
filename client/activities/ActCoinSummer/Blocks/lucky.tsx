/*
 * Shows the winners of the lucky draw for one day, with arrows to go to another. The arrows and
 * the day's label are wired to the layer, while each page has a component of its own that holds
 * both a grid of avatars and a notice for a day without winners.
 */
import { Layout, Mask, wire, type Content, type Wire } from "engine";
import { Panel } from "client/activities/Activity/Blocks/poster";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { ActCoinSummerLuckyLayer } from "../Scripts/ActCoinSummerLuckyLayer";
import { ActCoinSummerLuckyPage } from "../Scripts/ActCoinSummerLuckyPage";

const $ = wire(ActCoinSummerLuckyLayer);
const page = wire(ActCoinSummerLuckyPage);

/**
 * The two pages lie at the same place in the window, so only the first starts active. Both are
 * wired into `pages` in this order, and the mask keeps them within the frame.
 */
export function LuckyList({ layer }: { layer: Wire<ActCoinSummerLuckyLayer> }): Content {
  // Seven avatars of 70 with six gaps of 18 make 598, exactly the grid's width; a change to one
  // number needs the others changed too. Three rows take 294 in height, and the names under the
  // last row end at about 325 of 330, so 21 winners fit. The grid is anchored at its top edge, so
  // a short list begins there.
  return (
    <Panel name="lucky" theme="ActCoinSummer" title="幸运大奖公布" height={610}>
      <ActCoinSummerLuckyLayer ref={layer} />
      <PictureButton
        ref={$.btnLeft}
        name="btnLeft"
        frame="ActCoinSummer|Texture/left"
        x={-260}
        y={206}
        click={$.onTouchLeft}
      />
      <Text label={$.labDay} bold fontSize={32} color={0x2786d2} x={-104} y={206} />
      <Text text="幸运玩家名单" bold fontSize={32} x={70} y={206} />
      <PictureButton
        ref={$.btnRight}
        name="btnRight"
        frame="ActCoinSummer|Texture/right"
        x={260}
        y={206}
        click={$.onTouchRight}
      />
      <Picture ref={$.pageView} name="pageView" frame="Common|Texture/well" sliced size={[640, 370]} y={-26}>
        <Mask />
        {[1, 2].map((number) => (
          <node name={`page${number}`} active={number === 1}>
            <ActCoinSummerLuckyPage ref={$.pages} />
            <node ref={page.notPlayer} name="notPlayer">
              <Picture frame="ActCoinSummer|Texture/nobody" y={36} />
              <Text text="暂无玩家获奖" fontSize={28} color={FAINT} y={-76} />
            </node>
            <node ref={page.layout} name="layout" size={[598, 330]} anchor={[0.5, 1]} y={164}>
              <Layout kind="grid" columns={7} centred gapX={18} gapY={42} />
              <Avatar name="winner" size={70}>
                <Text name="lab_name" fontSize={20} size={[84, 28]} y={-52} />
              </Avatar>
            </node>
          </node>
        ))}
      </Picture>
      <Text text="活动奖励将在获奖当日24点通过系统发放" fontSize={23} color={FAINT} y={-242} />
    </Panel>
  );
}
