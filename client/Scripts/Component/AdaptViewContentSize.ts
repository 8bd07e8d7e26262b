import { component } from "engine";
import { ContentSize } from "./ContentSize";

/** As `ContentSize`, before other components load: they find the final size. */
@component("AdaptViewContentSize", { order: -1 })
export class AdaptViewContentSize extends ContentSize {}
