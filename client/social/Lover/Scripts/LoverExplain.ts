import { component, type Label } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";

const SINGLE =
  "使用单身戒开启小窝后,将获得个人的单身空间。\n单身小窝将记录自己的单身天数,会陈列自己使用的单身戒,还可以获得朋友们的祝福。";
const COUPLE =
  "使用婚戒开启小窝后,将获得双方的情侣空间。\n情侣小窝将记录你们在一起的天数,会陈列你们使用的婚戒,还可以获得朋友们的祝福。";

/** Explains the benefits of a single nest and of a couple's nest. */
@component("LoverExplain")
export class LoverExplain extends UIView<{ isSingle: boolean }> {
  title!: Label;
  description!: Label;

  override init({ isSingle }: { isSingle: boolean }): void {
    this.title.text = isSingle ? "单身小窝" : "情侣小窝";
    this.description.text = isSingle ? SINGLE : COUPLE;
  }
}
