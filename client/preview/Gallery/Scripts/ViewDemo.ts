import { component, Component } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { UI, type UIName } from "client/Scripts/UI2/UIOptions";

const said = (what: unknown) => services.uiUtil.toast(JSON.stringify(what));

/** Opens views as the game does; another one right away with `{"view":"Report","params":{…}}`. */
@component("ViewDemo")
export class ViewDemo extends Component {
  override onLoad(): void {
    services.uiManager.init();
  }

  async init({ view, params }: { view?: UIName; params?: object }): Promise<void> {
    if (view) await services.uiManager.open(view, params);
  }

  async onChoose(): Promise<void> {
    const [choice, close] = await services.uiUtil.showActionSheet(["从相册选择", "拍照", "保存图片"]);
    close();
    said(choice);
  }

  onPlace(): void {
    services.uiManager.open(UI.CityPicker, { province: "广东", city: "深圳", onConfirm: said });
  }

  async onAsk(): Promise<void> {
    said(await services.uiUtil.showConfirm({ title: "提示", desc: "再来一局吗？", modal: true }));
  }
}
