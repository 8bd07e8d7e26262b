/*
 * Builds a complete popup prefab from a title and some content. It runs on the plain UIView, so
 * its one button needs nothing but that view's `close`.
 */
import { prefab, wire, type Content } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { TextButton } from "client/Common/Blocks/buttons";
import { UIView } from "client/Scripts/UI2/UIView2";
import { theme } from "./star";

/** A whole prefab, which only explains. */
export function tipPopup(title: string, content: Content) {
  return prefab(
    UIView,
    {},
    <PosterPopup theme={theme} title={title} height={640}>
      {content}
      <TextButton text="我知道了" size={[300, 92]} y={-226} click={wire(UIView).close} />
    </PosterPopup>,
  );
}
