import { Button, wire, type Content, type NodeProps, type Ref } from "engine";
import { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import { TeamPowerBuff } from "client/Scripts/Component/TeamPowerBuff";
import { PictureButton } from "./buttons";
import { Picture } from "./picture";
import { Text } from "./text";

interface ClanEmblemProps extends Omit<NodeProps, "size"> {
  size?: number;
  /** Without the flag that tells the level. */
  plain?: boolean;
  /** Takes no taps, as part of a larger button. */
  still?: boolean;
  /** The field that takes the widget. */
  emblem?: Ref<TeamAvatarComp>;
}

/** A clan's emblem; a tap opens its page. */
export function ClanEmblem({
  size = 100,
  plain = false,
  still = false,
  emblem,
  ...node
}: ClanEmblemProps): Content {
  const $ = wire(TeamAvatarComp);
  return (
    <node name="ClanEmblem" size={[size, size]} {...node}>
      <TeamAvatarComp ref={emblem} />
      {!still && <Button click={$.onClickTeamInfo} />}
      <Picture name="ground" size={[size, size]} sprite={$.bgSprite} />
      <Picture name="icon" size={[size * 0.58, size * 0.58]} y={size * 0.02} sprite={$.iconSprite} />
      {!plain && (
        <Picture name="level" size={[size * 0.64, size * 0.28]} y={size * -0.44} sprite={$.levelSprite} />
      )}
    </node>
  );
}

/** The torch beside a player's result; a tap explains it. */
export function PowerBuff({
  buff,
  ...node
}: Omit<NodeProps, "size"> & { buff?: Ref<TeamPowerBuff> }): Content {
  const $ = wire(TeamPowerBuff);
  const desc = (name: string, text: string) => (
    <Picture
      ref={$.powerBuffDesc}
      name={name}
      frame="Common|Texture/bubble"
      sliced
      size={[260, 88]}
      anchor={[0, 0.5]}
      x={26}
      active={false}
    >
      <Text text={text} fontSize={24} size={[210, 64]} x={138} />
    </Picture>
  );
  return (
    <node name="PowerBuff" size={[48, 57]} {...node}>
      <TeamPowerBuff ref={buff} />
      <PictureButton name="torch" size={[48, 57]} sprite={$.powerBuffSprite} click={$.toggleBuffDesc} />
      {desc("buff_win_double", "战队火炬\n赢金币翻倍")}
      {desc("buff_lost_cost_free", "战队火炬\n输了不扣金币")}
    </node>
  );
}
