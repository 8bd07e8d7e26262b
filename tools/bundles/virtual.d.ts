/**
 * Types the generated module that maps bundle names to their sources.
 */
declare module "virtual:bundles" {
  const bundles: Record<string, import("engine/assets/source").BundleSource>;
  export default bundles;
}
