import { services } from "client/FirstScene/scripts/services";
import { TeamStore } from "./Store/TeamStore";
import { zozSocket } from "./ZozAdaptor/ZozSocket";

// Where the page shows its engine to the browser's console and tests, it shows the game too: try
// `client.services.uiManager.open("Mode", { type: 1 })`.
const { client } = globalThis as { client?: object };
if (client) Object.assign(client, { services, socket: zozSocket, team: TeamStore });
