import { ProgressBar, wire, type Content, type NodeProps, type Ref } from "engine";
import { Picture } from "./picture";

/** Width of the groove's edge around the fill. */
const RIM = 5;

interface BarProps extends Omit<NodeProps, "size"> {
  bar: Ref<ProgressBar>;
  width: number;
  height?: number;
  fill?: "orange" | "green";
  /** Drawn over the bar, such as a count. */
  children?: Content;
}

/** A groove with its fill, empty at first: `this.bar.progress = 0.4`. */
export function Bar({ bar, width, height = 34, fill = "orange", children, ...node }: BarProps): Content {
  const length = width - 2 * RIM;
  return (
    <Picture name="bar" frame="Common|Texture/bar" sliced size={[width, height]} {...node}>
      <ProgressBar ref={bar} length={length} />
      <Picture
        name="fill"
        sprite={wire(ProgressBar).bar}
        frame={`Common|Texture/bar_${fill}`}
        sliced
        size={[length, height - 2 * RIM]}
        anchor={[0, 0.5]}
        x={-length / 2}
      />
      {children}
    </Picture>
  );
}
