import { component, Component, type Label, type RichText } from "engine";

/** Frames that follow their texts. */
@component("SizesDemo")
export class SizesDemo extends Component {
  lines: Label[] = [];
  rich!: RichText;

  override start(): void {
    const texts = ["一起玩吗？", "今晚八点开局，记得叫上团子和豆包，我们还差两个人！"];
    // What comes after the first frame makes the frames follow.
    this.after(0, () => {
      for (const [index, line] of this.lines.entries()) line.text = texts[index]!;
    });
  }
}
