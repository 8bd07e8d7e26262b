/*
 * Builds the page of the weekly group ranking: a head with medal, tier, countdown and chat, a list
 * with a podium, and the player's own line in the footer. `GroupRankAlert` drives the page through
 * `$`, while `GroupRankUserItem` fills the list's rows through `$item`. Head, board and own plate
 * start inactive and share the wire `loadedParts`, so the component can show them together once it
 * has something to show.
 */
import { Button, prefab, Widget, wire, type Content } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { ListBox, ListPanel } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { OwnPlate, RankLine, RankPodium } from "client/Common/Blocks/ranking";
import { Text } from "client/Common/Blocks/text";
import { Medal } from "../../Blocks/medal";
import { GroupRankAlert, GroupRankUserItem } from "../../Scripts/GroupRank/GroupRankAlert";

const $ = wire(GroupRankAlert);
const $item = wire(GroupRankUserItem);
/**
 * Sets both the head's height and where the board starts: 212 + 10 = 222.
 */
const HEAD_HEIGHT = 212;

/**
 * The tip is centred on the row's upper edge, as 56 is half of 112. It reaches 32 above the row,
 * past the gap of 10 and 22 into the row before, so it needs to be drawn over that one.
 */
const Row = prefab(
  GroupRankUserItem,
  {},
  <node name="item" size={[670, 112]}>
    <RankLine row={$item.row} nameLength={6} coins />
    <Picture name="tip" frame="MainAb|Texture/GroupRank/tip" sliced size={[256, 64]} x={84} y={56}>
      <Text bold fontSize={22} lineHeight={25} y={-1} label={$item.tip} />
    </Picture>
  </node>,
);

/**
 * Bound to `loadedParts` and inactive at first, so no empty labels show before the data is there.
 */
function Head(): Content {
  // The medal measures 300 × 0.52 = 156 here and ends at -168, just before the texts at -144. Its
  // wire is passed on, so the page's component can reach the `RankMedal` inside. The whole
  // countdown pill opens the rules, not just the question mark on it.
  return (
    <Picture
      ref={$.loadedParts}
      name="head"
      frame="MainAb|Texture/GroupRank/head"
      sliced
      size={[718, HEAD_HEIGHT]}
      active={false}
    >
      <Widget top={0} />
      <Medal medal={$.medal} scale={0.52} x={-246} y={6} />
      <Text bold fontSize={42} anchor={[0, 0.5]} x={-144} y={52} label={$.tierLabel} />
      <Text bold fontSize={25} anchor={[0, 0.5]} x={-144} y={5} label={$.ruleLabel} />
      <PictureButton
        name="countdown"
        frame="Common|Texture/pill"
        sliced
        size={[290, 48]}
        y={-44}
        click={$.openRules}
      >
        <Picture frame="MainAb|Texture/GroupRank/clock" x={-120} />
        <Text bold color={0xffffff} fontSize={26} label={$.timeLabel} />
        <Picture frame="Common|Texture/help" size={[44, 44]} x={122} />
      </PictureButton>
      <node name="chat" size={[120, 140]} x={256} y={2}>
        <Button click={$.openChat} />
        <Picture frame="MainAb|Texture/GroupRank/chat" size={[96, 96]} y={18} />
        <Text text="小组聊天" bold fontSize={25} y={-49} />
        <Picture name="unread" frame="Common|Texture/badge" x={40} y={58}>
          <Text bold color={0xffffff} fontSize={22} size={[40, 28]} label={$.unreadLabel} />
        </Picture>
      </node>
    </Picture>
  );
}

/**
 * A new part that depends on loaded data should join `loadedParts` and start inactive like the
 * others. The podium is a child of the list box rather than of the panel, so it belongs to the
 * list and isn't one of the rendered rows. The own line uses the same `RankLine` settings as the
 * rows, which keeps names cut and coins shown alike.
 */
export default prefab(
  GroupRankAlert,
  {},
  <Page
    title="本周排名"
    back={$.close}
    footerHeight={172}
    footer={
      <OwnPlate ref={$.loadedParts} active={false}>
        <RankLine row={$.own} nameLength={6} y={2} coins />
        <Picture name="zone" frame="Common|Texture/pill_cream" sliced size={[190, 44]} x={84} y={62}>
          <Text bold fontSize={25} label={$.ownTip} />
        </Picture>
      </OwnPlate>
    }
  >
    <Head />
    <ListPanel ref={$.loadedParts} name="board" size={[718, 800]} top={HEAD_HEIGHT + 10} active={false}>
      <ListBox
        name="rows"
        size={[690, 760]}
        gap={10}
        row={Row}
        render={$.onListRender}
        list={$.list}
        parts={<Widget top={12} bottom={20} />}
      >
        <RankPodium podium={$.podium} />
      </ListBox>
    </ListPanel>
  </Page>,
);
