import { component, Component } from "engine";

/** The root of a prefab that only moves and shows, and whose opener plays and removes it. */
@component("Effect")
export class Effect extends Component {}
