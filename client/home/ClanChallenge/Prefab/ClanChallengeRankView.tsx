/*
 * Lays out the ranking page: a bar with the buttons and the toggle, and below it two boards in the
 * same place, one of them active at a time. The clans' board starts out active, in step with the
 * knob on the left and its text; the script changes all of these together. Each board contains its
 * own ClanChallengeBoard, which gets the parts it fills from the Board function.
 */
import { Button, prefab, Widget, wire, type Content, type Wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { ListBox, ListPanel } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { OwnPlate, RankLine, RankPodium } from "client/Common/Blocks/ranking";
import { Text } from "client/Common/Blocks/text";
import { ClanChallengeBoard, ClanChallengeRankView, OWN_ROOM } from "../Scripts/ClanChallengeRankView";

const $ = wire(ClanChallengeRankView);
const $board = wire(ClanChallengeBoard);
/**
 * Used for the bar's height and for the boards' distance from the top, so that the lists begin
 * below the bar.
 */
const BAR_HEIGHT = 104;

function Board({
  name,
  board,
  active,
}: {
  name: string;
  board: Wire<ClanChallengeBoard>;
  active: boolean;
}): Content {
  // The own plate starts inactive although the sheet already leaves room for it; the component's
  // render sets both to fit the answer.
  return (
    <node name={name} size={[750, 1100]} active={active}>
      <ClanChallengeBoard ref={board} />
      <Widget top={BAR_HEIGHT} bottom={0} />
      <node name="room" size={[718, 900]}>
        <Widget ref={$board.room} top={0} bottom={OWN_ROOM} />
        <ListPanel name="sheet" size={[718, 900]}>
          <ListBox
            name="rows"
            size={[690, 860]}
            gap={10}
            row={<RankLine nameLength={Infinity} />}
            render={$board.onListRender}
            list={$board.list}
            parts={<Widget top={12} bottom={20} />}
          >
            <RankPodium podium={$board.podium} />
          </ListBox>
        </ListPanel>
      </node>
      <OwnPlate ref={$board.selfPlate} active={false}>
        <Widget bottom={16} />
        <RankLine row={$board.selfRow} nameLength={Infinity} y={2} />
      </OwnPlate>
    </node>
  );
}

/**
 * The knob starts at -110 and the script moves it by changing the sign of x, so the two texts
 * under it have to lie equally far from the middle, at -110 and 110.
 */
export default prefab(
  ClanChallengeRankView,
  {},
  <Page title="" label={$.labTitle} back={$.close}>
    <node name="bar" size={[750, BAR_HEIGHT]}>
      <Widget top={-6} />
      <PictureButton
        ref={$.btnLastWeek}
        name="lastWeek"
        frame="ClanChallenge|Texture/last_week"
        x={-302}
        y={8}
        click={$.onTouchPreviewLastWeekRank}
      >
        <Text text="上周" title fontSize={26} y={-34} />
      </PictureButton>
      <Picture name="toggle" frame="Common|Texture/pill" sliced size={[440, 64]}>
        <Button transition="none" click={$.onTouchToggle} />
        <Text text="全部战队" title fontSize={30} x={-110} opacity={170} />
        <Text text="我的战队" title fontSize={30} x={110} opacity={170} />
        <Picture ref={$.toggleNode} name="knob" frame="ClanChallenge|Texture/knob" x={-110}>
          <Text text="全部战队" title fontSize={32} label={$.toggleLabel} />
        </Picture>
      </Picture>
      <PictureButton
        name="reward"
        frame="ClanChallenge|Texture/reward"
        x={302}
        y={8}
        click={$.onTouchPreviewReward}
      >
        <Text text="奖励" title fontSize={26} y={-34} />
      </PictureButton>
    </node>
    <Board name="clans" board={$.clanRank} active />
    <Board name="members" board={$.clanMemberRank} active={false} />
  </Page>,
);
