export interface ActivityBinding {
  actId: number;
  bundleName: string;
  /** The prefab of the activity's body. Its root has an `ActView`. */
  prefabPath: string;
}

/** Where the activity page finds each activity's body. */
export const activityDecoratorMap = new Map<number, ActivityBinding>();

/** For an activity's boot.ts: its class only downloads with its prefab, too late to announce itself. */
export function bindActivity(binding: ActivityBinding): void {
  activityDecoratorMap.set(binding.actId, binding);
}
