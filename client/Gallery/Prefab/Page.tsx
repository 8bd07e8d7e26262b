/*
 * Builds a sample friends page out of the shared page blocks, with fixed names in place of data
 * from a server. The plain UIView is enough as its script: the back button calls its back, and
 * both the help button and the footer button call onTop.
 */
import { Layout, prefab, Widget, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { UIView } from "client/Scripts/UI2/UIView2";

const friends = ["小橘", "汪汪", "滚滚", "阿狸", "团子", "豆包", "年糕"];

/**
 * The column starts with height 0 and hangs from its top edge, so fitContent lets it grow
 * downwards. Seven rows of 104 with six gaps of 12 come to 800.
 */
export default prefab(
  UIView,
  {},
  <Page
    name="Page"
    title="好友"
    back={wire(UIView).back}
    aside={<PictureButton frame="Common|Texture/help" click={wire(UIView).onTop} />}
    footer={<TextButton text="添加好友" color="green" size={[420, 96]} y={10} click={wire(UIView).onTop} />}
  >
    <Picture frame="Common|Texture/panel" sliced size={[700, 100]}>
      <Widget top={10} bottom={0} centerX={0} />
      <node size={[660, 0]} anchor={[0.5, 1]}>
        <Widget top={24} centerX={0} />
        <Layout kind="column" gapY={12} fitContent />
        {friends.map((name) => (
          <Picture name={name} frame="Common|Texture/row" sliced size={[650, 104]}>
            <Picture frame="Common|Texture/avatar_default" size={[80, 80]} x={-262} />
            <Text text={name} fontSize={32} anchor={[0, 0.5]} x={-200} />
          </Picture>
        ))}
      </node>
    </Picture>
  </Page>,
);
