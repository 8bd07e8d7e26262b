/*
 * Takes one WebView from prefab to close on a host whose `openPage` hands out a recording object.
 * The order matters: an address is set before the view joins the stage and another after it, then
 * a frame runs, and only then are the opened page and its box checked.
 */
import { expect, test, vi } from "vitest";
import { installHost, Label, prefab, stage, WebFrame, wire } from "engine";
import { plainHost } from "engine/plainHost";
import { WebView } from "./WebView";

const $ = wire(WebView);
const page = prefab(
  WebView,
  {},
  <node>
    <node ref={$.bgNode} />
    <node>
      <Label ref={$.titleLabel} />
    </node>
    <node size={[10, 1000]}>
      <WebFrame ref={$.webview} />
    </node>
  </node>,
);

test("a web page lies over its node until the view closes, and a script is no page", () => {
  const shown = { place: vi.fn(), close: vi.fn() };
  const openPage = vi.fn(() => shown);
  installHost({ ...plainHost, openPage });
  const view = page.create().need(WebView);
  // The expected calls list the https address alone, so this one must never reach the host.
  view.init("javascript:alert(1)");
  stage.root.append(view.node);
  view.init("https://policies.example/doc.html");
  stage.frame(0.016);
  expect([openPage.mock.calls, view.titleLabel.text]).toEqual([
    [["https://policies.example/doc.html"]],
    "闪电狐",
  ]);
  expect(shown.place).toHaveBeenCalledWith(
    expect.objectContaining({ width: stage.size.width, height: 1000 }),
  );
  view.close();
  stage.frame(0.016);
  expect(shown.close).toHaveBeenCalledOnce();
});
