/*
 * Builds the parts that the letter pages share: a sheet of paper and a bar with a countdown and
 * two answers. The sheet carries its own LetterPaper component, to which its avatar, texts and
 * ring are wired, and the page gets hold of that component through `paper`. The bar has no
 * component, so its label and clicks belong to the page that places it.
 */
import { wire, type Content, type Label, type Wire } from "engine";
import { TextButton, type Click } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { ROSE, Text } from "client/Common/Blocks/text";
import { LetterPaper } from "../Scripts/LetterPaper";

/**
 * The body grows with its text inside a scroll box 280 high, so a long letter scrolls and does not
 * push the signature. The box is centred at 106 and ends at -34; the signature, 46 high around
 * -72, begins at -49.
 */
export function Paper({ paper }: { paper: Wire<LetterPaper> }): Content {
  const $ = wire(LetterPaper);
  return (
    <Picture name="paper" frame="Common|Texture/panel" sliced size={[660, 820]} y={-30}>
      <LetterPaper ref={paper} />
      <Picture frame="Lover|Texture/love_pink" x={-122} y={414} angle={18} />
      <Picture frame="Lover|Texture/love_purple" size={[48, 46]} x={114} y={420} angle={-18} />
      <Avatar size={150} y={410} avatar={$.avatar} />
      <Text
        name="addressee"
        label={$.addressee}
        bold
        fontSize={34}
        color={ROSE}
        align="left"
        size={[560, 46]}
        y={286}
      />
      <ScrollBox name="body" size={[560, 280]} y={106}>
        <Text label={$.body} fontSize={30} lineHeight={50} align="left" overflow="grow" size={[560, 50]} />
      </ScrollBox>
      <Text
        name="signature"
        label={$.signature}
        bold
        fontSize={32}
        color={ROSE}
        align="right"
        size={[560, 46]}
        y={-72}
      />
      <Picture name="cushion" frame="Lover|Texture/card" sliced size={[590, 262]} y={-244} opacity={90} />
      <Picture frame="Common|Texture/glow" size={[300, 260]} y={-244} />
      <node ref={$.ring} name="ring" size={[230, 230]} y={-244} />
    </Picture>
  );
}

/**
 * Pages pass this as their footer's height. The countdown at 80 and the buttons, which reach from
 * 36 down to -64, stay within the 110 on either side of the middle.
 */
export const ANSWERS_HEIGHT = 220;

interface AnswersProps {
  countdown: Wire<Label>;
  /**
   * The left, grey button: its text, then its handler.
   */
  no: [text: string, click: Click];
  yes: [text: string, click: Click];
}

/**
 * Two buttons 290 wide at -165 and 165 leave a gap of 40 between them, so a wider button needs new
 * positions too.
 */
export function Answers({ countdown, no, yes }: AnswersProps): Content {
  return (
    <node name="answers">
      <Text name="countdown" label={countdown} bold fontSize={28} y={80} />
      <TextButton name="no" text={no[0]} color="grey" size={[290, 100]} x={-165} y={-14} click={no[1]} />
      <TextButton
        name="yes"
        text={yes[0]}
        frame="Lover|Texture/button"
        size={[290, 100]}
        x={165}
        y={-14}
        click={yes[1]}
      />
    </node>
  );
}
