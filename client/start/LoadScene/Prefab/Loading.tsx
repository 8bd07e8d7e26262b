/*
 * Builds the waiting sign that covers its whole parent: the widget pins all four edges.
 * LoadingSpinner gets the input shield, the plate's node and the picture through refs.
 */
import { BlockInput, prefab, Widget, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { LoadingSpinner } from "client/Scripts/Component/LoadingSpinner";

const $ = wire(LoadingSpinner);

export default prefab(
  LoadingSpinner,
  {},
  <node name="Loading" size={[750, 1334]}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <BlockInput ref={$.shield} />
    <node ref={$.sign} name="sign">
      <Picture name="plate" frame="LoadScene|Texture/toast" sliced size={[180, 180]} />
      <Picture ref={$.image} name="LoadingImage" frame="LoadScene|Texture/spinner" />
    </node>
  </node>,
);
