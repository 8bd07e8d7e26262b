/**
 * Parameters for a view that only a developer's tool knows by name: a picture's command line, the gallery, or a test that
 * opens again what was open. The compiler cannot check them, so the game itself never does this.
 */
export const unchecked = (params: unknown): never => params as never;
