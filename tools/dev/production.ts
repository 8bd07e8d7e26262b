import { build, type InlineConfig } from "vite";
import { root } from "./install.mjs";

/** Loading the tools leaves `NODE_ENV` at "development", and a build would then take the libraries' slow checks along. */
export async function buildForProduction(config: InlineConfig = {}): Promise<void> {
  const { NODE_ENV = "development" } = process.env;
  process.env.NODE_ENV = "production";
  try {
    await build({ root, ...config });
  } finally {
    process.env.NODE_ENV = NODE_ENV;
  }
}
