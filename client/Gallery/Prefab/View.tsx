/*
 * An empty node; ViewDemo opens the requested view from it.
 */
import { prefab } from "engine";
import { ViewDemo } from "../Scripts/ViewDemo";

export default prefab(ViewDemo, {}, <node name="View" />);
