// A feature that must act from the start has a boot.ts, which fills in its hooks and loads the rest late.
import.meta.glob("../*/*/**/boot.ts", { eager: true });
