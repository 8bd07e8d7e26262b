/*
 * Opens any view by name with sample callbacks, ActionSheet if none is named. Whatever the view
 * reports comes back as a toast.
 */
import { component, Component } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { UI, type UIName } from "client/Scripts/UI2/UIOptions";

/** Opens a view as the game does: `{"view":"ActionSheet","params":{…}}`. */
@component("ViewDemo")
export class ViewDemo extends Component {
  async init({ view = UI.ActionSheet, params }: { view?: UIName; params?: object }): Promise<void> {
    const said = (text: unknown) => services.uiUtil.toast(JSON.stringify(text));
    // The view hands over its own close function; selecting an option has to call it.
    const onSelect = (option: string, close: () => void) => {
      said(option);
      close();
    };
    services.uiManager.init();
    // The caller's params are spread last, so they replace the sample callbacks of the same name.
    await services.uiManager.open(view, { onSelect, onConfirm: said, ...params });
  }
}
