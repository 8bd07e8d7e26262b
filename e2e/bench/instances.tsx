/*
 * Times how long it takes to create a page of fifty rows, with labels and sprites but without
 * showing it. Each row is an instance of a nested prefab, so the cost of nesting and of wiring
 * references is included.
 */
import { Component, Label, Node, prefab, Sprite, wire } from "engine";
import { timeOf, type Figure } from "./measure";

class Row extends Component {
  title!: Node;
}

class Page extends Component {
  rows: Node[] = [];
}

const $row = wire(Row);
const RowPrefab = prefab(
  Row,
  {},
  <node size={[700, 100]}>
    <node ref={$row.title} x={-100}>
      <Label text="第一行" />
    </node>
    <node x={200} size={[80, 80]}>
      <Sprite kind="sliced" />
    </node>
    <node x={300} size={[80, 80]}>
      <Sprite />
    </node>
  </node>,
);
/**
 * All fifty rows name the same array field as their ref. With four nodes a row and the page's own,
 * that makes 201.
 */
const PagePrefab = prefab(
  Page,
  {},
  <node size={[750, 1334]}>
    {Array.from({ length: 50 }, (_, index) => (
      <RowPrefab ref={wire(Page).rows} y={index * 100} />
    ))}
  </node>,
);

/** A prefab of 201 nodes with 200 components. */
export function instances(): Figure {
  // Of the 400 runs only the middle 200 by duration count towards the mean.
  const time = timeOf(() => PagePrefab.create(), 400);
  return {
    name: "Instance of a 200-node prefab",
    value: `${time.toFixed(2)} ms`,
    goal: "2 ms",
    holds: time < 2,
  };
}
