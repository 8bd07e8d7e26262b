/*
 * Builds the dialog a player sees on being blown up, and binds its nodes, labels and buttons to
 * the fields and handlers of Dead. Two bodies share the middle of the dialog: the rank block,
 * active from the start, and the message that a teammate still fights, which starts inactive. The
 * script has to swap them, because both stand over the same panel. Share, leave and continue sit
 * outside both bodies, so they stay whichever one is active.
 */
import { Layout, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { PowerBuff } from "client/Common/Blocks/clans";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { LevelBar } from "client/Common/Blocks/results";
import { FAINT, Text } from "client/Common/Blocks/text";
import { ShareButton } from "../../Blocks/share";
import { Dead } from "../../Scripts/Ending/Dead";

const $ = wire(Dead);
/**
 * Spread into the coin row and the level row, so both keep one backing and one width. With the
 * 124-high place row they make 124 + 12 + 84 + 12 + 84 = 316 in the column, close to the 320 given
 * to the rank node.
 */
const line = { frame: "Common|Texture/row", sliced: true, size: [500, 84] } as const;

/**
 * The power buff and the challenge tip also start inactive and need the script to turn them on.
 * The two lower buttons are 280 wide at x -158 and 158, which leaves a gap of 36 between them; a
 * wider button has to move outwards too.
 */
export default prefab(
  Dead,
  { mateAliveSpriteFrame: "Game|Texture/Ending/mate_alive" },
  <node name="Dead" size={[750, 1334]}>
    <Shade opacity={215} />
    <node ref={$.dialog} name="dialog">
      <Picture name="panel" frame="Common|Texture/popup_blue" sliced size={[600, 440]} />
      <Picture name="emblem" frame="Game|Texture/Ending/blown_up" y={370} sprite={$.backgroundSprite} />
      <Picture name="ribbon" frame="Common|Texture/ribbon_blue" sliced size={[460, 100]} y={220}>
        <Text text="你被炸飞了" title fontSize={48} y={10} />
      </Picture>
      <node ref={$.rankNode} name="Rank" size={[500, 320]} y={-14}>
        <Layout kind="column" gapY={12} fitContent />
        <node name="place" size={[500, 124]}>
          <Text text="第" bold fontSize={44} x={-86} y={-8} />
          <Text name="number" title fontSize={112} color={0xffc233} label={$.rankLabel} />
          <Text text="名" bold fontSize={44} x={86} y={-8} />
        </node>
        <Picture ref={$.coinNode} name="Coin" {...line}>
          <Text text="金币" bold fontSize={30} x={-190} label={$.coinDesLabel} />
          <Picture ref={$.iconCoin} frame="Common|Texture/coin" size={[48, 48]} x={-106} />
          <Text bold fontSize={36} align="left" size={[200, 48]} x={30} label={$.coinLabel} />
          <PowerBuff x={80} active={false} buff={$.teamPowerBuff} />
        </Picture>
        <Picture name="Level" {...line}>
          <Text text="经验" bold fontSize={30} x={-190} />
          <LevelBar size={[260, 34]} bar={$.levelProgressBar} />
          <Text bold fontSize={30} size={[90, 40]} x={188} label={$.levelLabel} />
        </Picture>
        <Text
          name="ChallengeTip"
          text="游戏失败，您已结束比赛"
          fontSize={30}
          color={0xc93a30}
          size={[500, 60]}
          active={false}
          label={$.challengeTipLabel}
        />
      </node>
      <node ref={$.mateAliveTip} name="mateAlive" active={false}>
        <Text text="队友还在战斗！" bold fontSize={52} y={40} />
        <Text
          text={"留下来为Ta加油吧\n队友获胜，就是你的胜利"}
          fontSize={32}
          lineHeight={48}
          color={FAINT}
          y={-74}
        />
      </node>
      <ShareButton name="BtnShare" x={298} y={530} click={$.onShare} tips={$.shareTips} />
      <TextButton
        name="BtnLeave"
        text="离开"
        color="blue"
        size={[280, 100]}
        x={-158}
        y={-310}
        click={$.leave}
      />
      <TextButton name="Continue" text="继续观战" size={[280, 100]} x={158} y={-310} click={$.onContinue} />
    </node>
  </node>,
);
