/** What the connector and the Duver Izu game share. */
export const ZozStaticData = {
  /** Room of the present Duver Izu game. */
  rid: 0,
  uid: 0,
  secret: "",
  isWatcher: false,
  watchId: 0,
  playerUids: [] as number[],
  mode: 0,
};
