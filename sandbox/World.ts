import type { M_PLAYER_DATA } from '#player/role/M_PLAYER_DATA';
import { Bag } from './game/Bag';
import { City } from './game/City';
import { makePlayer } from './game/player';

export interface Report {
  kind: 'step' | 'loading' | 'error';
  /** As the client wrote it: `key=value` pairs joined by "&". */
  data: string;
}

/** All that the stand-in remembers. Tests change it while the client runs. */
export class World {
  readonly serverId = 1;
  account = 'player';
  readonly accountId = '10001';
  /** What the last login was given, to be shown to the game server. */
  token = '';
  /** The one player; null until he has created his role. */
  player: M_PLAYER_DATA | null = null;
  readonly bag = new Bag();
  readonly city = new City();
  /** False: the list of servers shows this one as closed. */
  serverOpen = true;
  /** What the next role creations are answered; 0 accepts them. */
  roleRefusal = 0;
  /** True: every connection to a service breaks, as if nobody were there. */
  gone = false;
  /** The reports whose signature was right. */
  readonly reports: Report[] = [];

  createRole(name: string, sex: number): M_PLAYER_DATA {
    this.player = makePlayer({ accountId: this.accountId, serverId: this.serverId, name, sex });
    return this.player;
  }
}
