export { bundles } from "./plugin";
export { splitting } from "./splitting";
export { compileAhead } from "./compileAhead";
export { fetchAhead } from "./fetchAhead";
