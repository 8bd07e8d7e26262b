/*
 * Lays out a question with a mask behind it, a ribbon, a heading, a description and two answers.
 * The Question component on the outer node receives these nodes and labels through `$`, and both
 * buttons call its handlers. The caller reaches that component through `question` and chooses the
 * bundle the pictures come from.
 */
import { BlockInput, wire, type Content, type Wire } from "engine";
import { Question } from "client/FirstScene/scripts/UI/Question";
import { TextButton } from "./buttons";
import { Picture } from "./picture";
import { Text } from "./text";

/**
 * Made from the class and not from an instance, so one set of references serves each panel built
 * here.
 */
const $ = wire(Question);

interface QuestionPanelProps {
  /** The bundle of the panel's pictures. The first scene cannot use those of Common. */
  bundle: string;
  question: Wire<Question>;
}

/** The panel of a question, its answers side by side. */
export function QuestionPanel({ bundle, question }: QuestionPanelProps): Content {
  // "Common" and "mask" give "Common|Texture/mask". A bundle needs mask, popup, ribbon,
  // button_grey and button_orange in its Texture folder.
  const picture = (name: string) => `${bundle}|Texture/${name}`;
  // Mask and panel each block input, so a touch on the panel beside the buttons goes no further
  // either.
  return (
    <node name="question" size={[610, 500]}>
      <Question ref={question} />
      <Picture ref={$.mask} name="mask" frame={picture("mask")} sliced size={[750, 1334]} opacity={178}>
        <BlockInput />
      </Picture>
      <Picture ref={$.panel} name="panel" frame={picture("popup")} sliced size={[610, 500]}>
        <BlockInput />
        <Picture ref={$.ribbon} name="ribbon" frame={picture("ribbon")} sliced size={[320, 84]}>
          <Text name="title" title fontSize={42} y={8} label={$.titleLabel} />
        </Picture>
        <Text name="heading" bold fontSize={38} size={[500, 56]} label={$.headingLabel} />
        <Text
          name="desc"
          bold
          size={[500, 46]}
          fontSize={32}
          lineHeight={48}
          overflow="grow"
          label={$.descLabel}
        />
        <TextButton
          ref={$.cancelNode}
          name="cancel"
          frame={picture("button_grey")}
          x={-130}
          size={[208, 92]}
          text="取消"
          label={$.cancelLabel}
          click={$.onClickCancel}
        >
          <Text title fontSize={20} y={-21} label={$.cancelSubLabel} />
        </TextButton>
        <TextButton
          ref={$.confirmNode}
          name="confirm"
          frame={picture("button_orange")}
          x={130}
          size={[208, 92]}
          text="确定"
          label={$.confirmLabel}
          click={$.onClickConfirm}
        />
      </Picture>
    </node>
  );
}
