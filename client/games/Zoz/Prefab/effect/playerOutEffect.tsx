/*
 * Builds the effect for a player knocked out by the cat: a strike on their portrait and a panel
 * with their name. `PlayerOutEffect` fills and times both.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Figure, TableShade } from "../../Blocks/common";
import { Portrait } from "../../Blocks/seats";
import { PlayerOutEffect } from "../../Scripts/Effect/PlayerOutEffect";

const $ = wire(PlayerOutEffect);

/**
 * The panel starts hidden at scale 0.3, ready to grow in. The strike's skeleton is inactive inside
 * an inactive node, so both must be activated before it shows; activating the outer node alone
 * reveals just the portrait.
 */
export default prefab(
  PlayerOutEffect,
  {},
  <node name="PlayerOut">
    <TableShade opacity={60} />
    <Picture
      frame="Common|Texture/panel"
      sliced
      size={[700, 220]}
      y={-440}
      scale={0.3}
      ref={$.contentNode}
      active={false}
    >
      <Portrait image={$.imgAvatar} width={164} x={-230} y={4} />
      <Picture size={[44, 44]} x={-170} y={-52} sprite={$.imgGender} />
      <Text bold fontSize={48} size={[420, 64]} x={100} y={46} label={$.lblName} />
      <Text text="惹怒猫猫，出局！" bold fontSize={52} color={0xe23b26} x={108} y={-34} />
    </Picture>
    <node name="strike" ref={$.outAttackNode} y={44} active={false}>
      <Portrait image={$.headSprite} width={130} ref={$.headRoot} />
      <Figure data="Zoz|Spine/strike" skeleton={$.outAttackSpine} active={false} />
    </node>
  </node>,
);
