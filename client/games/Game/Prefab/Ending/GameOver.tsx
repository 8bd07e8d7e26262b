/*
 * Builds the final results screen: a shade, the ranking list, the ways out in a row and a banner
 * for joining a team, all driven by GameOver. What depends on the game or the player starts
 * inactive, namely the coin bar, the reward pill, the ways out and the banner, so the script must
 * activate what applies. The coin bar and the reward pill stand at nearly the same place in the
 * upper left and are meant as alternatives.
 */
import { Layout, prefab, Widget, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { CurrencyBar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { Results } from "client/Common/Blocks/results";
import { Text } from "client/Common/Blocks/text";
import { ShareButton } from "../../Blocks/share";
import { GameOver } from "../../Scripts/Ending/GameOver";

const $ = wire(GameOver);
/** Shown by the kind of game. Each of them leads home, where the team waits. */
const wayOut = { size: [290, 100], click: $.onQuit, active: false } as const;

/**
 * The ways row lays its buttons out with a gap of 36, so two of them take 290 + 36 + 290 = 616,
 * within the 750 of the screen, while three would need 942. All four share one click handler
 * through the spread, which comes last in each tag and so wins over an equal prop written before
 * it. The banner hangs 20 above the bottom edge by its Widget, not by a y value.
 */
export default prefab(
  GameOver,
  {},
  <node name="GameOver" size={[750, 1334]}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Shade opacity={215} />
    <Results y={330} list={$.rankList} title={$.titleLabel} player={$.clips} />
    <CurrencyBar shows={["coin"]} x={-250} y={600} active={false} currency={$.currency} />
    <Picture
      ref={$.currentRewardNode}
      name="CurrentReward"
      frame="Common|Texture/pill"
      sliced
      size={[260, 52]}
      x={-220}
      y={600}
      active={false}
    >
      <Picture frame="Common|Texture/coin" size={[56, 56]} x={-106} />
      <Text bold color={0xffffff} size={[184, 40]} x={22} label={$.currentRewardLabel} />
    </Picture>
    <ShareButton ref={$.btnShare} name="Share" x={298} y={530} click={$.onShare} tips={$.shareTips} />
    <node name="ways" size={[620, 100]} y={-470}>
      <Layout gapX={36} fitContent />
      <PictureButton ref={$.leaveBtn} name="Leave" frame="Common|Texture/button_blue" sliced {...wayOut}>
        <node name="caption" size={[0, 50]} y={3}>
          <Layout fitContent />
          <Text text="离开" title fontSize={40} />
          <Text name="CountDown" title fontSize={26} label={$.countDownLabel} />
        </node>
      </PictureButton>
      <TextButton name="Restart" text="再来一局" button={$.restartBtn} label={$.restartLabel} {...wayOut} />
      <TextButton ref={$.returnRoomBtn} name="ReturnRoom" text="返回房间" {...wayOut} />
      <TextButton ref={$.backNode} name="Back" text="返回" {...wayOut} />
    </node>
    <PictureButton
      ref={$.joinTeamBanner}
      name="join_team_banner"
      frame="Common|Texture/panel_blue"
      sliced
      size={[690, 108]}
      active={false}
      click={$.onOpenRecommendTeam}
    >
      <Widget bottom={20} />
      <Picture frame="Game|Texture/Ending/clan" size={[84, 84]} x={-280} y={4} />
      <Text text="加入战队，和伙伴一起赢金币" title fontSize={34} x={10} y={4} />
      <Picture frame="Common|Texture/next" x={296} y={4} />
    </PictureButton>
  </node>,
);
