/*
 * Lays out the leaderboard page: tabs for the boards on top, a panel with the ranking below them,
 * and the player's own line in the footer. The tabs and the scope buttons carry their choice as a
 * string in `data`, and the handlers of `TopListAlert` receive the taps. The ranking, the empty
 * tip and the friends' view lie in the same panel, under a bar with the period tabs, the reward
 * button and the scope chooser. What shows at a given moment is left to the component, which holds
 * refs to these nodes.
 */
import { Button, Layout, prefab, SharedView, Widget, wire, type Content, type Wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { EmptyTip, ListBox, ListPanel } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { OwnPlate, RankLine } from "client/Common/Blocks/ranking";
import { FAINT, Text } from "client/Common/Blocks/text";
import { Period } from "client/Scripts/Service/leaderboards";
import { BOARDS } from "../../Scripts/TopList/boards";
import { RankListScope, TopListAlert, TopListItem } from "../../Scripts/TopList/TopListAlert";

const $ = wire(TopListAlert);
const $item = wire(TopListItem);
/**
 * Three of these make the bar of periods 3 * 144 = 432 wide.
 */
const DATE_TAB_WIDTH = 144;
/**
 * Width and height of a board tab. The height also places the panel below, whose top is 124 - 6 =
 * 118, so that it tucks 6 units under the tabs.
 */
const TAB = [136, 124] as const;

/**
 * Serves both as the pattern for the list's rows and as the player's own line. Without `item` it
 * is active from the start; with it, as in the footer, the line stays hidden until the component
 * turns it on, and `item` gives the component its handle.
 */
function Line({ item }: { item?: Wire<TopListItem> }): Content {
  return (
    <node name="item" size={[670, 112]} y={2} active={!item}>
      <Button transition="none" click={$item.onClick} />
      <TopListItem ref={item} />
      <RankLine row={$item.row} still />
    </node>
  );
}

/**
 * Tabs are 136 wide but 134 apart, so neighbours overlap by 2. The tab with index 2 stands in the
 * middle and the first one at -268; a different number of boards needs another offset than 2 to
 * stay centred. `data` is the index in `BOARDS`, so the order there decides what a tap means.
 */
function BoardTabs(): Content {
  return (
    <node name="tabs" size={[718, TAB[1]]}>
      <Widget top={0} />
      {BOARDS.map(({ tab, text }, index) => (
        <Picture
          ref={$.boardTabs}
          name={tab}
          frame="Common|Texture/tab_off"
          sliced
          size={TAB}
          x={(index - 2) * 134}
        >
          <Button transition="none" click={$.onTabChange} data={String(index)} />
          <Picture name="on" frame="Common|Texture/tab_on" sliced size={TAB} />
          <Picture name="icon" frame={`Secondary|Texture/TopList/${tab}`} y={20} />
          <Text text={text} title fontSize={28} y={-30} />
        </Picture>
      ))}
    </node>
  );
}

/**
 * `data` carries the value of the `Period`, not the position of the tab, so the tabs can be
 * reordered without changing what a tap sends. The labels have no text here.
 */
function DateTabs(): Content {
  return (
    <Picture ref={$.dateBar} name="dates" frame="Common|Texture/pill" sliced size={[3 * DATE_TAB_WIDTH, 56]}>
      <Layout kind="row" fitContent />
      {[Period.Current, Period.Previous, Period.AllTime].map((period) => (
        <node ref={$.dateTabs} name={`DateTab${period}`} size={[DATE_TAB_WIDTH, 64]}>
          <Button transition="none" click={$.onDateTabChange} data={String(period)} />
          <Picture name="on" frame="Secondary|Texture/TopList/chosen" sliced size={[DATE_TAB_WIDTH, 56]} />
          <Text title fontSize={28} />
        </node>
      ))}
    </Picture>
  );
}

/**
 * A pill that shows the current scope, with the table of choices below it.
 */
function ScopeChooser(): Content {
  const choice = (name: string, text: string, scope: RankListScope, y: number) => (
    <TextButton
      name={name}
      text={text}
      color="blue"
      size={[150, 80]}
      fontSize={26}
      y={y}
      click={$.onChooseListType}
      data={String(scope)}
    />
  );
  // The table is 200 high and centred at -134, so it begins at -34, 6 below the pill, which ends
  // at -28. Its two buttons of 80 lie 84 apart, which leaves a gap of 4.
  return (
    <node ref={$.scopeChooser} name="scope" x={252}>
      <PictureButton
        name="TopListType"
        frame="Common|Texture/pill"
        sliced
        size={[164, 56]}
        click={$.onListTypeClick}
      >
        <Text title fontSize={26} x={-14} label={$.scopeLabel} />
        <Picture ref={$.scopeArrow} frame="Secondary|Texture/TopList/arrow" x={50} />
      </PictureButton>
      <Picture
        ref={$.scopeTable}
        name="choices"
        frame="Common|Texture/panel_white"
        sliced
        size={[184, 200]}
        y={-134}
      >
        {choice("WorldListType", "世界榜", RankListScope.World, 44)}
        {choice("FriendListType", "好友榜", RankListScope.Friend, -40)}
      </Picture>
    </node>
  );
}

/**
 * `selfInfo` and `noJoinNode` share one place in the footer and both start hidden, so the
 * component must show at most one of them. The list and `friendView` likewise cover the same area;
 * their inset of 100 at the top keeps the bar free.
 */
export default prefab(
  TopListAlert,
  {},
  <Page
    title="排行榜"
    back={$.onCloseClick}
    footerHeight={172}
    footer={
      <OwnPlate ref={$.selfPlate}>
        <Line item={$.selfInfo} />
        <Picture
          ref={$.noJoinNode}
          name="noJoin"
          frame="Common|Texture/row"
          sliced
          size={[670, 112]}
          y={2}
          active={false}
        >
          <Text text="还未加入战队" bold fontSize={30} x={-190} y={2} />
          <TextButton text="加入战队" color="green" size={[200, 80]} x={216} y={2} click={$.onJoinTeam} />
        </Picture>
      </OwnPlate>
    }
  >
    <BoardTabs />
    <ListPanel name="board" size={[718, 900]} top={TAB[1] - 6}>
      <ListBox
        name="rows"
        size={[670, 800]}
        gap={10}
        row={<Line />}
        render={$.onListRender}
        list={$.list}
        parts={<Widget top={100} bottom={20} />}
      />
      <EmptyTip
        node={$.emptyTip}
        picture="Secondary|Texture/TopList/nobody"
        text="榜上还没有人，快来争第一吧～"
        y={-40}
      />
      <node ref={$.friendView} name="friends" size={[670, 800]} active={false}>
        <Widget top={100} bottom={20} />
        <SharedView />
      </node>
      <node name="bar" size={[718, 100]}>
        <Widget top={4} />
        <Text ref={$.tierNote} text="每周小组排名结算后更新" bold fontSize={26} color={FAINT} />
        <DateTabs />
        <node ref={$.ruleButton} name="charm_reward" size={[90, 96]} x={292}>
          <Button click={$.onShowTopRewardRule} />
          <Picture frame="Secondary|Texture/TopList/reward" size={[56, 56]} y={14} />
          <Text text="奖励" bold fontSize={24} y={-27} />
        </node>
        <ScopeChooser />
      </node>
    </ListPanel>
  </Page>,
);
