/*
 * Builds the final ranking with its buttons and the invitation to join a team. `GameSettle`
 * receives two row prefabs, one of them for teams, and the wired `ranking` node to put rows in.
 * The invitation stands outside `contentNode`, so moving or scaling the ranking leaves it in
 * place.
 */
import { Layout, prefab, wire, type Content, type NodeProps } from "engine";
import { ButtonPlate, PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { PlatformVisible } from "client/Scripts/PlatformShare/PlatformVisible";
import { Figure } from "../../Blocks/common";
import { GameSettle } from "../../Scripts/settle/GameSettle";
import settleItem from "./settleItem";
import settleItemTeam from "./settleItemTeam";

const $ = wire(GameSettle);

/** Keeps a button's place in the row while the button pops up. */
function Holder({ width, children, ...node }: NodeProps & { width: number; children?: Content }): Content {
  // The caller's props come after the defaults, so they can override the size or y. The layout
  // measures this node, not the button inside, which may therefore change scale without shifting
  // its neighbours.
  return (
    <node size={[width, 88]} y={-70} {...node}>
      {children}
    </node>
  );
}

/**
 * The popup is anchored at its top edge, so a new height extends it downwards. The normal and the
 * grey again button are alternatives of equal width: with one of them the row takes 220 + 280 + 88
 * + 2 * 24 = 636 and fits the 680 popup, with both it would take 940. Both texts are wired to
 * `againLabels`, so they can be kept the same.
 */
export default prefab(
  GameSettle,
  { pfbSettleItem: settleItem, pfbSettleItemTeam: settleItemTeam },
  <node name="GameSettle">
    <Shade />
    <node name="content" ref={$.contentNode}>
      <Picture frame="Common|Texture/glow" size={[620, 620]} y={90} />
      <Popup size={[680, 600]} anchor={[0.5, 1]} ref={$.bgNode} />
      <Figure data="Zoz|Spine/titles" skeleton={$.effectSpine} y={76} />
      <node name="ranking" ref={$.listRank} />
      <node name="buttons" ref={$.buttons} size={[0, 88]}>
        <Layout gapX={24} fitContent />
        <Holder width={220}>
          <TextButton text="退出" color="blue" size={[220, 88]} click={$.onClickExit} />
        </Holder>
        <Holder name="againHolder" width={280} ref={$.againNode}>
          <TextButton name="again" text="" size={[280, 88]} label={$.againLabels} click={$.onClickAgain} />
        </Holder>
        <Holder width={280} ref={$.againNodeGray}>
          <ButtonPlate name="againGrey" text="" color="grey" size={[280, 88]} label={$.againLabels} />
        </Holder>
        <Holder width={88}>
          <PlatformVisible oppo={false} />
          <PictureButton name="share" frame="Zoz|ui/settle_popup/share" click={$.onClickShare} />
        </Holder>
      </node>
    </node>
    <PictureButton
      name="joinClan"
      frame="Common|Texture/panel_blue"
      sliced
      size={[640, 96]}
      y={-572}
      ref={$.joinTeamBanner}
      click={$.onOpenRecommendTeam}
    >
      <Picture frame="Common|Texture/TeamPowerLevel/level_1" size={[56, 66]} x={-264} y={4} />
      <Text text="加入战队，和伙伴一起赢金币" title fontSize={34} y={3} />
      <Picture frame="Common|Texture/next" size={[52, 52]} x={270} y={3} />
    </PictureButton>
  </node>,
);
