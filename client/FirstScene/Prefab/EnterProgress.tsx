/*
 * Builds the progress display: a label, a filled bar with a spark, and a line of notice text, with
 * refs through which the component reaches the moving parts.
 */
import { prefab, Sprite, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { EnterProgress } from "../scripts/UI/EnterProgress";

const $ = wire(EnterProgress);

/**
 * The starting values agree: 0% in the label, `fillRange` 0, and the spark at -308, half the
 * fill's width of 616.
 */
export default prefab(
  EnterProgress,
  {},
  <node name="EnterProgress" size={[640, 130]}>
    <Text name="text" y={44} title fontSize={28} text="正在进入游戏...0%" label={$.label} />
    <Picture name="bar" frame="FirstScene|Texture/bar" sliced size={[632, 44]}>
      <node size={[616, 30]}>
        <Sprite
          ref={$.inner}
          frame="FirstScene|Texture/bar_fill"
          kind="filled"
          fill="horizontal"
          fillRange={0}
        />
      </node>
      <Picture ref={$.spark} name="spark" frame="FirstScene|Texture/spark" x={-308} />
    </Picture>
    <node ref={$.issuing} name="issuing" y={-52}>
      <Text fontSize={22} text="抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。" />
    </node>
  </node>,
);
