/** The one player's role. */
export interface Role {
  name: string;
  /** 1 male, 2 female. */
  sex: number;
  level: number;
}

export interface Report {
  kind: 'step' | 'loading' | 'error';
  /** As the client wrote it: `key=value` pairs joined by "&". */
  data: string;
}

/** All that the stand-in remembers. Tests change it while the client runs. */
export class World {
  account = 'player';
  readonly accountId = '10001';
  /** What the last login was given, to be shown to the game server. */
  token = '';
  /** Null until the player has created one. */
  role: Role | null = null;
  /** False: the list of servers shows this one as closed. */
  serverOpen = true;
  /** What the next role creations are answered; 0 accepts them. */
  roleRefusal = 0;
  /** True: every connection to a service breaks, as if nobody were there. */
  gone = false;
  /** The reports whose signature was right. */
  readonly reports: Report[] = [];
}
