import { Component } from "engine";

/** The root of something that floats over a room's page. The page says how high. */
export abstract class RoomWidget extends Component {
  /** From the lower edge of the screen, in design units. */
  abstract setPosY(y: number): void;
}
