/*
 * Opens the backpack, the settings and the phone binding alert on staged data and pictures three
 * states of the backpack.
 */
import { goods, grant, Wardrobes } from "server/economy";
import { moments } from "testing/moments";

export default moments({
  async Backpack(game, picture) {
    const { world, uid } = game;
    // Granted before the backpack is opened, so the list has these goods to show from its first
    // picture.
    grant(
      world,
      uid,
      goods.avatarBox(3123, 3),
      goods.avatarBox(3124, 30),
      goods.avatarBox(3125),
      goods.title(10040, 7),
    );
    grant(world, uid, goods.propCard(1203, 5), goods.propCard(1204));
    // 10040 is the title granted above, so it has to be owned before it is put on.
    world.part(Wardrobes).of(uid).putOn(10040);
    await game.tap("背包");
    await picture("dress");
    await game.drag("Backpack/list", { by: { y: 800 }, ms: 1500 });
    await picture("more dress");
    await game.tap("道具");
    await picture("props");
  },
  Setting: {
    prepare(world, { uid }) {
      // `Object.assign` throws on an undefined target, so this player needs `privacy_info`
      // already.
      Object.assign(world.players.get(uid).privacy_info!, {
        bind_phone: "13800001234",
        verify_name: "李*明",
      });
    },
    run: (game) => game.open("Setting"),
  },
  BindPhoneAlert: (game) => game.open("BindPhoneAlert"),
});
