/*
 * Builds the beginner's guide overlay: a dimming mask, a container for highlights, a fox with the
 * lesson text, two pointing hands and a full-size tap area. NewbieGuideAlert receives them by
 * reference and decides what each step shows. The root starts both inactive and fully transparent,
 * so it has to be activated and also given opacity before anything is seen.
 */
import { Button, prefab, wire, type Content, type NodeProps } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { TouchBlocker } from "client/Scripts/Component/TouchBlocker";
import { Loop, through } from "../../Blocks/motion";
import { NewbieGuideAlert } from "../../Scripts/Guide/NewbieGuideAlert";

const $ = wire(NewbieGuideAlert);

/** Over the table and its views, under the loading overlay. */
const BELOW_LOADING = 899;
/** Larger than any screen. */
const EVERYWHERE = [3000, 3000] as const;

/** The node's position is the fingertip. */
function Hand({ children, ...node }: NodeProps & { children?: Content }): Content {
  // The node's props are spread after the default position, so a caller's x or y replaces it.
  // Children go inside the finger picture, not the outer node: a Loop passed in scales the finger
  // about its anchor, which keeps the fingertip in place and leaves the ripple to its own loop.
  return (
    <node x={375} y={-1000} {...node}>
      <Picture name="ripple" frame="Game|Texture/Guide/ripple">
        <Loop seconds={1} tracks={{ scale: through(0, 1, 0.3, 1.2), opacity: through(0, 1, 255, 220, 0) }} />
      </Picture>
      <Picture name="finger" frame="Game|Texture/Guide/hand" anchor={[0.42, 0.96]} angle={28}>
        {children}
      </Picture>
    </node>
  );
}

/**
 * The tap area is the last child, so once active it lies over the hands and the tips and takes the
 * tap for them.
 */
export default prefab(
  NewbieGuideAlert,
  {},
  <node name="NewbieGuide" size={EVERYWHERE} zIndex={BELOW_LOADING} opacity={0} active={false}>
    <TouchBlocker ref={$.touchBlocker} />
    <Picture ref={$.maskNode} name="dim" frame="Common|Texture/mask" sliced size={[750, 1334]} opacity={165}>
      <CoverScreen />
    </Picture>
    <node ref={$.nodeContainer} name="highlights" />
    <node ref={$.tipsBox} name="tips">
      <Picture name="plate" frame="Common|Texture/popup" sliced size={[640, 120]} x={24} />
      <Picture name="fox" frame="Game|Texture/Guide/teacher" scale={0.8} x={-298}>
        <Loop seconds={2} tracks={{ angle: through(0, 2, 6, -2, 6) }} />
      </Picture>
      <Text
        name="lesson"
        bold
        fontSize={30}
        lineHeight={37}
        size={[530, 80]}
        x={46}
        y={4}
        label={$.mainLabel}
      />
      <Text name="prompt" title fontSize={34} color={0xffe95c} y={-92} x={220} label={$.tipsLabel}>
        <Loop seconds={1.2} tracks={{ scale: through(0, 1.2, 1, 1.08, 1) }} />
      </Text>
    </node>
    <Hand ref={$.handNode} name="hand">
      <Loop seconds={1} tracks={{ scale: through(0, 1, 0.9, 1.05, 0.9) }} />
    </Hand>
    <Hand ref={$.moveableHandNode} name="stroke" active={false} />
    <node ref={$.clickArea} name="next" size={EVERYWHERE} active={false}>
      <Button click={$.onClick} transition="none" />
    </node>
  </node>,
);
