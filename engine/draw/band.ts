/** A slanting band of light over a picture or a text. Moving it costs no new drawing. */
export interface Band {
  /** Its middle, 0 to 1 from the left of the node; beside the node it is not seen, and -1 turns it off. */
  bandAt: number;
  /** Of the node's width. */
  bandWidth: number;
  bandColor: number;
}

export const noBand: Band = { bandAt: -1, bandWidth: 0.3, bandColor: 0xffffff };
