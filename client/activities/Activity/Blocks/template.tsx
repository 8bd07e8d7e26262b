import { wire, type Content } from "engine";
import { Text } from "client/Common/Blocks/text";
import { ActivityTaskList } from "../Scripts/Templates/ActivityTaskList";
import { Poster, type Theme } from "./poster";

const $ = wire(ActivityTaskList);

/** The poster of an `ActivityTaskList`: its time under the slogan, its rules under the children. */
export function Template({ theme = "Activity", children }: { theme?: Theme; children?: Content }): Content {
  return (
    <Poster theme={theme} time={$.actTimeLabel} hasRules={false} gap={24}>
      {children}
      <Text
        name="rules"
        label={$.actRuleLabel}
        color={0xffffff}
        fontSize={26}
        lineHeight={38}
        align="left"
        overflow="grow"
        size={[660, 38]}
      />
    </Poster>
  );
}
