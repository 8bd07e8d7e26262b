import { Faults } from "./faults";
import { features } from "./features";
import { Sockets } from "./socket";
import { World } from "./world";

/** The game's servers without a transport: `GameServer` serves them on a port, `LocalNetwork` by plain calls. */
export class Backend {
  readonly world = new World(features);
  readonly faults = new Faults();
  readonly sockets = new Sockets(this);
  /** What becomes of each answer and push on its way out. A test may have the server speak like another one. */
  wording = (message: object): object => message;

  constructor() {
    this.world.push = (uid, action, message) => this.sockets.push(uid, action, message);
    this.world.online = () => this.sockets.players;
    this.world.isCutOff = (uid) => this.sockets.isCutOff(uid);
  }

  close(): void {
    this.world.timers.close();
    this.sockets.cut();
  }
}
