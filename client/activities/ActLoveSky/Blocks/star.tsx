/*
 * Draws the background and the star shared by the activity's main view and its wide sky, and gives
 * the other layouts their theme and texture paths. A star stacks a button, two circles, an
 * empty-place picture, a skeleton, a name, a couple and a tooltip. The `$` references hand these
 * parts to ActLoveSkyStar, whose `setData` decides which of them show.
 */
import { Button, Skeleton, Sprite, Widget, wire, type Content, type NodeProps, type Ref } from "engine";
import { PlayerFace } from "client/activities/TeamUp/Scripts/PlayerFace";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { SpriteCircle } from "client/Scripts/DefaultTexture/SpriteCircle";
import { ActLoveSkyStar } from "../Scripts/ActLoveSkyStar";

export const theme = "ActLoveSky";
/**
 * `texture("night")` gives "ActLoveSky|Texture/night".
 */
export const texture = (name: string) => `${theme}|Texture/${name}`;

const $ = wire(ActLoveSkyStar);
const partner = wire(PlayerFace);

/**
 * The size goes to both the nebula and the tiled stardust over it, so the two cover the same area.
 * Further node props go to the outer picture, which lets a caller pass a `ref` and move the whole
 * sky.
 */
export function Night({ size, ...node }: NodeProps & { size: readonly [number, number] }): Content {
  return (
    <Picture name="night" frame={texture("nebula")} size={size} {...node}>
      <node name="stardust" size={size}>
        <Sprite frame={texture("stardust")} kind="tiled" sizeMode="fixed" />
      </node>
    </Picture>
  );
}

/** Without `star` it is the root of a prefab, which brings the component. */
export function Star({ star, ...node }: NodeProps & { star?: Ref<ActLoveSkyStar> }): Content {
  // The caller's props are spread last, so a `name` or position given there replaces the default.
  // The circle radii 82 and 52 are those of level 1 in SIZE_CONFIG; `pulse` sets them anew for
  // other levels.
  return (
    <node name="star" size={[164, 164]} {...node}>
      {star && <ActLoveSkyStar ref={star} />}
      <Button click={$.onGerReward} transition="none" />
      <node name="circle2" opacity={34}>
        <SpriteCircle ref={$.circle2} radius={82} circleColor={0xfff2b0} />
      </node>
      <node name="circle1" opacity={60}>
        <SpriteCircle ref={$.circle1} radius={52} circleColor={0xfff2b0} />
      </node>
      <Picture ref={$.emptyPlaceHolder} name="empty" frame={texture("no_star")}>
        <Text text="我的星星" title fontSize={26} y={-92} />
      </Picture>
      <node name="spine">
        <Skeleton ref={$.starSpine} data="ActLoveSky|Spine/star" skin="蓝色" />
      </node>
      <Text name="starName" label={$.starName} bold color={0xfff2b0} edge={2} edgeColor={0x14144d}>
        <Widget top={-4} />
      </Text>
      <node ref={$.avatarPanel} name="couple" size={[110, 46]}>
        <Widget bottom={-10} />
        {[-40, 40].map((x) => (
          <node name="partner" x={x}>
            <PlayerFace ref={$.partners} longestName={3} />
            <Avatar avatar={partner.avatar} size={46} click={wire(AvatarComp).onOpenLoverHome} />
            <Text label={partner.nickname} bold fontSize={20} color={0xffffff} size={[78, 26]} y={-37} />
          </node>
        ))}
      </node>
      <Picture
        ref={$.tooltip}
        name="tooltip"
        frame="Common|Texture/bubble"
        sliced
        size={[226, 88]}
        x={180}
        y={30}
        active={false}
      >
        <Text text={"点击该星光\n可获得钻石奖励。"} fontSize={20} lineHeight={27} align="left" x={8} y={2} />
      </Picture>
    </node>
  );
}
