import { Component } from "../core/component";
import { component } from "../core/registry";
import { drawn } from "./drawn";

/** Takes the colours out of its node and, unless told otherwise, of all below. */
@component("Grey")
export class Grey extends Component {
  static override readonly copied = ["subtree"];

  declare subtree: boolean;
}

drawn(Grey, {
  subtree: true,
});
