/*
 * Opens dialogs through uiManager and UIUtil and shows each answer as a toast of its JSON. The
 * view named in the page's parameters, if there is one, is opened by init.
 */
import { component, Component } from "engine";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI, type UIName } from "client/Scripts/UI2/UIOptions";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { unchecked } from "../../unchecked";

const said = (what: unknown) => UIUtil.getInstance().toast(JSON.stringify(what));

/** Opens views as the game does; another one right away with `{"view":"Report","params":{…}}`. */
@component("ViewDemo")
export class ViewDemo extends Component {
  override onLoad(): void {
    uiManager.init();
  }

  async init({ view, params }: { view?: UIName; params?: object }): Promise<void> {
    if (view) await uiManager.open(view, unchecked(params));
  }

  async onChoose(): Promise<void> {
    const [choice, close] = await UIUtil.getInstance().showActionSheet(["从相册选择", "拍照", "保存图片"]);
    // The sheet's promise brings its own close function along with the choice, so closing it is up
    // to the caller.
    close();
    said(choice);
  }

  onPlace(): void {
    // The picker's result goes to the toast through the callback, not through a promise.
    uiManager.open(UI.CityPicker, { province: "广东", city: "深圳", onConfirm: said });
  }

  async onAsk(): Promise<void> {
    said(await UIUtil.getInstance().showConfirm({ title: "提示", desc: "再来一局吗？", modal: true }));
  }
}
