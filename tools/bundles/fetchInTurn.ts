/**
 * Runs in the page, which asks by itself only for the scripts that draw the first picture. While the last of them is on
 * its way, it asks for `pictures`, which the first scene shows; then for the `rest` at once, since it is too busy to ask
 * again soon. The browser fetches them in that order, and the game's own requests before the rest.
 */
export function fetchInTurn(pictures: string[], rest: string[]): void {
  const { head } = document;
  const ask = (files: string[], priority: "high" | "low") => {
    for (const href of files) {
      const link = document.createElement("link");
      link.rel = href.endsWith(".js") ? "modulepreload" : "preload";
      if (link.rel === "preload") link.as = "fetch";
      link.crossOrigin = "";
      link.fetchPriority = priority;
      link.href = href;
      head.append(link);
    }
  };
  const scripts = head.querySelectorAll<HTMLLinkElement>("[rel=modulepreload]");
  let missing = scripts.length;
  for (const script of scripts) {
    script.onload = script.onerror = () => {
      if (--missing === 1) ask(pictures, "high");
      if (missing === 0) ask(rest, "low");
      // The graphics card takes its time to wake up. The game asks for the same context.
      document.querySelector("canvas")?.getContext("webgl2", { antialias: true, stencil: true });
    };
  }
}
