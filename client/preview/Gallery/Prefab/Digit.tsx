import { Label, prefab } from "engine";

/** One digit of a rolling number. */
export default prefab(
  Label,
  { fontSize: 56, family: "title", outline: { color: 0x4a2a1c, width: 5 } },
  <node name="digit" />,
);
