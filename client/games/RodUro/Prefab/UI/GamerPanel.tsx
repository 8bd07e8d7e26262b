/*
 * Lays out one player's seat at the table and ties its nodes to two components, RodUroGamerPanel
 * for the seat and RodUroSkinController for the skeleton. The plate with portrait, name and counts
 * hangs under a node that follows the bone GD_01, so it moves along with the animation. The
 * cushion, out mark, emoji and card location are placed on the panel itself and stay put.
 * Spotlight, out mark and absence badge start inactive, and RodUroGamerPanel switches them by game
 * state.
 */
import { BoneFollower, prefab, Skeleton, wire } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Countdown } from "client/games/RoomGame/Blocks/table";
import { Wave } from "client/social/Party/Blocks/seat";
import { PartyEmojiShower } from "client/social/Party/Scripts/Seat/PartyEmojiShower";
import { WHITE } from "../../Blocks/parts";
import { RodUroGamerPanel } from "../../Scripts/Component/RodUroGamerPanel";
import { RodUroSkinController } from "../../Scripts/Component/RodUroSkinController";

/**
 * Names read from $ are fields of RodUroGamerPanel or its base RodUroPlayer, while those from
 * $skin belong to the skin controller nested in the same tree. Renaming a field in either class
 * means renaming it here.
 */
const [$, $skin] = [wire(RodUroGamerPanel), wire(RodUroSkinController)];
/**
 * Shared by the card and heart counts. The y of -19 equals that of the hand and heart pictures,
 * which keeps both pairs on one line.
 */
const figure = { bold: true, fontSize: 29, color: WHITE, y: -19 };

export default prefab(
  RodUroGamerPanel,
  {},
  <node name="GamerPanel">
    <Picture
      ref={$.spotlight}
      name="spotlight"
      frame="RodUro|Texture/spotlight"
      size={[330, 330]}
      y={80}
      active={false}
    />
    <Picture name="cushion" frame="RodUro|Texture/cushion" y={6} />
    <node name="skin_spine">
      <Skeleton ref={$skin.spine} mix={0.1} />
      <RodUroSkinController ref={$.skinController} />
      <node name="GD_01">
        <BoneFollower bone="GD_01" />
        <node ref={$skin.infoPanel} name="infoPanel">
          {/* This offset centres the plate under the cat, mirrored or not. */}
          <Picture name="plate" frame="RodUro|Texture/plate" sliced size={[224, 88]} x={-49} y={-8}>
            <node name="portrait" size={[76, 76]} x={-74}>
              <Wave size={72} wave={$.soundWave} />
              <Avatar size={66} avatar={$.avatarComp} />
              <Countdown size={120} scale={0.7} countdown={$.countdown} />
            </node>
            <Text
              name="labName"
              bold
              fontSize={29}
              color={0xffe9a8}
              size={[122, 38]}
              x={36}
              y={19}
              label={$.labName}
            />
            <Picture name="hand" frame="RodUro|Texture/hand" size={[20, 28]} x={-14} y={-19} />
            <Text name="labCard" x={8} label={$.labCard} {...figure} />
            <Picture name="heart" frame="RodUro|Texture/heart" size={[28, 28]} x={39} y={-19} />
            <Text name="labHeart" x={78} label={$.labHeart} {...figure} />
            <Picture
              ref={$.offlineOrTimeout}
              name="offlineOrTimeout"
              frame="RodUro|Texture/absent"
              x={-74}
              y={52}
              active={false}
            >
              <Text bold fontSize={29} color={WHITE} label={$.labOfflineOrTimeout} />
            </Picture>
          </Picture>
        </node>
      </node>
    </node>
    <Picture
      ref={$.iconDisuse}
      name="iconDisuse"
      frame="RodUro|Texture/out"
      size={[136, 80]}
      y={36}
      active={false}
    />
    <node name="face" size={[120, 120]} y={110}>
      <PartyEmojiShower ref={$.emojiShower} />
    </node>
    <node ref={$.cardAnimLocation} name="cardAnimLocation" y={40} />
  </node>,
);
