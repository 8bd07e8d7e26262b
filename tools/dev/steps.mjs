import { spawn } from "node:child_process";
import { root } from "./install.mjs";

/**
 * Runs `node` or a program of the project's packages; its output comes out in one piece unless `live`.
 *
 * @param {string} title
 * @param {string[]} command
 * @param {{ live?: boolean, env?: Record<string, string> }} [options]
 * @returns {Promise<boolean>} whether it went well
 */
export async function step(title, command, { live = false, env = {} } = {}) {
  const start = performance.now();
  const [program, ...args] = command;
  const path = program === "node" ? process.execPath : `${root}node_modules/.bin/${program}`;
  const child = spawn(path, args, {
    cwd: root,
    env: { ...process.env, FORCE_COLOR: process.stdout.isTTY ? "1" : "0", ...env },
    stdio: live ? "inherit" : ["ignore", "pipe", "pipe"],
  });
  let output = "";
  child.stdout?.on("data", (text) => (output += text));
  child.stderr?.on("data", (text) => (output += text));
  const code = await new Promise((resolve) => child.on("close", resolve));
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  if (code !== 0) process.stdout.write(output);
  console.log(`${code === 0 ? "✓" : "✗"} ${title} (${seconds} s)`);
  return code === 0;
}

/** Types, lint, format, and the modules that are written from the protocol, side by side. */
export async function check() {
  const results = await Promise.all([
    step("types", ["tsc"]),
    step("lint", ["oxlint", "--deny-warnings"]),
    step("format", ["oxfmt", "--check"]),
    step("protocol", ["node", "tools/protocol/generate.mjs", "--check"]),
  ]);
  return results.every(Boolean);
}

/**
 * @param {string} reason
 * @returns {never}
 */
export function stop(reason) {
  console.error(`\nStopped: ${reason}`);
  process.exit(1);
}
