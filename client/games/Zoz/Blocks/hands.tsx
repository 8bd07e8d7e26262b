/*
 * Lays out the viewer's hand area and the banner shown while the service plays for them. `Hands`
 * puts `HandAreaCtrl` near the root, gives it the card prefab and wires to it the own slots, the
 * finger guide, the watching sign and the turn banner. The partner's row has a controller of its
 * own, `TeamHand`, which `HandAreaCtrl` reaches through a wire. Neither block decides what is
 * visible: the parts that start inactive are left to the controllers.
 */
import { wire, type Content, type Wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import handCard from "../Prefab/card/handCard";
import teamCard from "../Prefab/card/teamCard";
import { AutoCtrl } from "../Scripts/Card/AutoCtrl";
import { HandAreaCtrl } from "../Scripts/Card/HandAreaCtrl";
import { TeamHand } from "../Scripts/Card/TeamHand";
import { Figure } from "./common";

/**
 * Slot numbers for both rows of four. In the partner's row (slot - 1.5) * 78 centres them on zero:
 * -117, -39, 39 and 117.
 */
const SLOTS = [0, 1, 2, 3];

export function Hands({ hand }: { hand: Wire<HandAreaCtrl> }): Content {
  const $ = wire(HandAreaCtrl);
  const $team = wire(TeamHand);
  // A card at `CardCtrl`'s resting scale of 0.8 comes out at full size under the hand's 1.25, so
  // the two scales belong together. The own slots get no position here, unlike the partner's.
  return (
    <node name="HandArea">
      <HandAreaCtrl ref={hand} cardPfb={handCard} />
      <node name="Partner">
        <TeamHand ref={$.teamHand} cardTeamPfb={teamCard} />
        <node name="partnerHand" ref={$team.cardTeamRoot} active={false}>
          {SLOTS.map((slot) => (
            <node x={(slot - 1.5) * 78} y={-6} />
          ))}
        </node>
        <node ref={$team.teamEffectRoot} />
      </node>
      <node name="Own" ref={$.playerGameNode}>
        <node name="hand" ref={$.cardRoot} y={-612} scale={1.25}>
          {SLOTS.map((slot) => (
            <node name={`slot${slot}`} ref={$.cardRootArray} />
          ))}
          <node ref={$.effectRoot} />
        </node>
        <node name="fingerGuide" ref={$.fingerGuide} y={-780} active={false}>
          <Picture frame="Common|Texture/shade" sliced size={[400, 64]} y={-96}>
            <Text text="向上拖动卡牌出牌" title fontSize={40} />
          </Picture>
          <Figure data="Zoz|Spine/pointers" animation="Anim_Finger" x={100} y={60} />
        </node>
      </node>
      <Picture
        frame="Common|Texture/shade"
        sliced
        size={[340, 92]}
        y={-680}
        ref={$.watcherNode}
        active={false}
      >
        <Picture frame="Zoz|ui/game/eyes" x={-96} />
        <Text text="观战中" title fontSize={52} x={40} />
      </Picture>
      <Figure data="Zoz|Spine/banners" skeleton={$.turnSpine} y={-410} active={false} />
    </node>
  );
}

export function AutoBanner(): Content {
  const $ = wire(AutoCtrl);
  // `AutoCtrl` sits outside the panel it switches, so hiding the banner does not deactivate the
  // node of the component that must hear the next update.
  return (
    <node name="Auto" y={-735}>
      <AutoCtrl />
      <Picture frame="Common|Texture/panel" sliced size={[760, 156]} ref={$.contentNode} active={false}>
        <Picture frame="Zoz|ui/game/robot" x={-290} y={10} />
        <Text text="托管中…" bold fontSize={48} x={-100} y={3} />
        <TextButton
          text="取消托管"
          color="green"
          size={[220, 80]}
          scale={1.35}
          x={200}
          click={$.onClickListener}
        />
      </Picture>
    </node>
  );
}
