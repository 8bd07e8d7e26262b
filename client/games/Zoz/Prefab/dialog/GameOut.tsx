/*
 * Builds the dialog that tells a player their result once they are out. Rank, reward and the note
 * that the partner is still fighting are separate groups, each wired to `GameOut`, which can show
 * the ones that fit the case.
 */
import { prefab, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { PowerBuff } from "client/Common/Blocks/clans";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { PlatformVisible } from "client/Scripts/PlatformShare/PlatformVisible";
import { Figure } from "../../Blocks/common";
import { GameOut } from "../../Scripts/settle/GameOut";

const $ = wire(GameOut);

/**
 * The rank and the partner's note occupy the same middle area and both start active, so one has to
 * give way to the other. The share button has a node around it for `PlatformVisible`, while
 * `shareNode` is the button itself; the platform's condition and the game's own choice thus act on
 * different nodes.
 */
export default prefab(
  GameOut,
  {},
  <node name="GameOut">
    <Shade />
    <Popup size={[560, 340]} ref={$.bgNode} />
    <Figure data="Zoz|Spine/titles" skeleton={$.titleSpine} y={240} />
    <node name="rank" ref={$.rankNode} y={44}>
      <Text text="第" bold fontSize={48} x={-84} />
      <Text title fontSize={110} color={0xffd93b} y={6} label={$.lblRank} />
      <Text text="名" bold fontSize={48} x={84} />
    </node>
    <node y={-72}>
      <Picture name="reward" frame="Common|Texture/well" sliced size={[280, 76]} ref={$.rewardNode}>
        <Picture frame="Common|Texture/coin" size={[52, 52]} x={-84} />
        <Text bold fontSize={42} size={[160, 56]} x={30} label={$.lblCoin} />
        <PowerBuff x={180} buff={$.teamPowerBuff} />
      </Picture>
    </node>
    <node ref={$.teamPlayerTip}>
      <Text text="队友还在战斗！" title fontSize={56} color={0xffd93b} x={14} y={26} />
      <Text text="结束后产生队伍名次" fontSize={32} y={-54} />
    </node>
    <TextButton text="确定" size={[280, 96]} y={-250} ref={$.sureNode} click={$.onClickConfirm} />
    <node>
      <PlatformVisible oppo={false} />
      <PictureButton
        name="share"
        frame="Zoz|ui/settle_popup/share"
        x={160}
        y={-250}
        ref={$.shareNode}
        click={$.onClickShare}
      />
    </node>
  </node>,
);
