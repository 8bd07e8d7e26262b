import { Button, Skeleton, wire, type Content, type NodeProps, type Ref } from "engine";
import { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { Badge } from "client/Scripts/Component/Badge";
import { Currency } from "client/Scripts/Component/Currency";
import { PageLayout } from "client/Scripts/Component/PageLayout";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { PictureButton, type Click } from "./buttons";
import { Picture } from "./picture";
import { Text } from "./text";

interface AvatarProps extends Omit<NodeProps, "size"> {
  /** The diameter with the ring, in design units; an avatar frame reaches a little further. */
  size?: number;
  /** The field that takes the widget. */
  avatar?: Ref<AvatarComp>;
  /** What a tap does, in place of opening the profile; null for nothing. */
  click?: Click | null;
  children?: Content;
}

/** A player's picture: `<Avatar size={96} avatar={$.avatar} />`, then `this.avatar.init(user)`. */
export function Avatar({
  size = 100,
  avatar,
  click = wire(AvatarComp).onUserInfoClick,
  children,
  ...node
}: AvatarProps): Content {
  const $ = wire(AvatarComp);
  const picture = Math.round(size * 0.9);
  return (
    <node name="Avatar" size={[size, size]} {...node}>
      <AvatarComp ref={avatar} />
      {click && <Button click={click} />}
      <Picture name="ring" frame="Common|Texture/avatar_ground" size={[size, size]} sprite={$.bgSprite} />
      <Picture name="picture" round size={[picture, picture]} sprite={$.imageSprite} />
      {children}
    </node>
  );
}

/** A player's VIP badge, 92 × 48. `mine` shows the signed-in player's by itself. */
export function VipBadge({
  mine = false,
  badge,
  ...node
}: Omit<NodeProps, "size"> & { mine?: boolean; badge?: Ref<Badge> }): Content {
  return (
    <node name="Badge" size={[92, 48]} {...node}>
      <Badge ref={badge} autoLoad={mine} />
      <Button click={wire(Badge).onOpenVip} />
      <Picture name="Sprite" size={[92, 48]} />
      <node name="Spine" active={false}>
        <Skeleton />
      </node>
    </node>
  );
}

const counters = {
  coin: { icon: "coin", label: "coinLabel", iconNode: "iconCoin", click: "onClickCoin" },
  diamond: { icon: "diamond", label: "diamondLabel", iconNode: "iconDiamond", click: "onClickDiamond" },
  teamCoin: { icon: "team_coin", label: "teamCoinLabel", iconNode: null, click: null },
} as const;

interface CurrencyBarProps extends Omit<NodeProps, "size"> {
  shows?: readonly (keyof typeof counters)[];
  /** The width of each counter. */
  width?: number;
  gap?: number;
  /** The field that takes the bar. */
  currency?: Ref<Currency>;
  /** What a tap on coins or diamonds does, in place of opening the store. */
  more?: Click;
}

/** What the signed-in player has, always up to date: `<CurrencyBar y={600} />`. A tap leads to more. */
export function CurrencyBar({
  shows = ["coin", "diamond"],
  width = 196,
  gap = 24,
  currency,
  more,
  ...node
}: CurrencyBarProps): Content {
  const $ = wire(Currency);
  const step = width + gap;
  return (
    <node name="CurrencyBar" size={[step * shows.length - gap, 60]} {...node}>
      <Currency ref={currency} />
      {shows.map((kind, index) => {
        const { icon, label, iconNode, click } = counters[kind];
        const Plate = click ? PictureButton : Picture;
        return (
          <Plate
            name={kind}
            frame="Common|Texture/pill"
            sliced
            size={[width, 48]}
            x={step * (index - (shows.length - 1) / 2)}
            {...(click ? { click: more ?? $[click] } : {})}
          >
            <Picture
              name="icon"
              frame={`Common|Texture/${icon}`}
              size={[56, 56]}
              x={26 - width / 2}
              ref={iconNode ? $[iconNode] : undefined}
            />
            <Text
              name="amount"
              text="0"
              bold
              color={0xffffff}
              fontSize={28}
              size={[width - 68, 40]}
              x={24}
              label={$[label]}
            />
            {/* The plus sits on the icon, which leaves the amount room for nine digits. */}
            {click && (
              <Picture name="plus" frame="Common|Texture/plus" size={[28, 28]} x={44 - width / 2} y={-17} />
            )}
          </Plate>
        );
      })}
    </node>
  );
}

/** The purse in the header of the home page. */
export function HomePurse({ currency }: Pick<CurrencyBarProps, "currency">): Content {
  return <CurrencyBar width={172} gap={8} x={-88} currency={currency} />;
}

/** For a popup that coins fly to: it covers the home page's own purse, which would else be seen beside this one. */
export function PurseOverHome({
  currency,
  ...node
}: Pick<CurrencyBarProps, "currency"> & NodeProps): Content {
  return (
    <node name="purse" size={[750, 1334]} {...node}>
      <WidgetCanvas left={0} right={0} top={0} bottom={0} />
      <PageLayout />
      <node ref={wire(PageLayout).header} name="head" size={[750, 0]}>
        <WidgetCanvas left={0} right={0} />
        <HomePurse currency={currency} />
      </node>
    </node>
  );
}
