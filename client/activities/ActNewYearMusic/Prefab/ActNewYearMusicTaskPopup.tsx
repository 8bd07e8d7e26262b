import { prefab, wire, type Content } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { Column } from "client/activities/TeamUp/Blocks/section";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActNewYearMusicTaskPopup } from "../Scripts/ActNewYearMusicTaskPopup";

const $ = wire(ActNewYearMusicTaskPopup);

function Group({ caption, first }: { caption: string; first: number }): Content {
  return (
    <>
      <Text text={caption} bold fontSize={23} color={0x7a4fd0} size={[570, 44]} />
      {[0, 1, 2, 3].map((at) => (
        <Picture name={`task${first + at + 1}`} frame="Common|Texture/row" sliced size={[570, 84]}>
          <Text
            name="lab_desc"
            label={$.descs}
            bold
            fontSize={26}
            align="left"
            size={[370, 40]}
            x={-78}
            y={2}
          />
          <PictureButton
            name="btn_task"
            sprite={$.buttons}
            size={[148, 64]}
            x={198}
            y={2}
            click={$.onTouchTask}
            data={String(first + at)}
          />
        </Picture>
      ))}
    </>
  );
}

export default prefab(
  ActNewYearMusicTaskPopup,
  {
    stateFrames: [
      "Activity|Texture/State/todo",
      "Activity|Texture/State/claim",
      "Activity|Texture/State/claimed",
    ],
    sprFrameToFinish: "Activity|Texture/State/go",
  },
  <PosterPopup theme="ActNewYearMusic" title="新年任务" height={920}>
    <Column gap={6} y={-12}>
      <Group caption="完成以下任务可获得1张抽奖券（每日0点自动刷新）" first={0} />
      <Group caption="完成以下任务可获得3张抽奖券（完成后任务不刷新）" first={4} />
    </Column>
  </PosterPopup>,
);
