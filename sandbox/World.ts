import type { M_PLAYER_DATA } from '#player/role/M_PLAYER_DATA';
import { Account, type Beginning } from './Account';
import { makePlayer } from './game/player';
import { makeRivals } from './game/rivals';

export interface Report {
  kind: 'step' | 'loading' | 'error';
  /** As the client wrote it: `key=value` pairs joined by "&". */
  data: string;
}

/** Takes orders and payments. The game sets it, and the web services call it. */
interface Till {
  /** The id of a new order; null for what this player can't buy. */
  order(playerId: string, productId: string): string | null;
  /** False for an order that is unknown or has been paid. */
  pay(orderId: string): boolean;
}

const FIRST_ACCOUNT_ID = 10001;

/**
 * The accounts, and how the services behave. Tests change these values while the client runs. What a feature stores for
 * a player doesn't belong here: see `Game.state`.
 */
export class World {
  readonly serverId = 1;
  readonly accounts: Account[] = [];
  /** True: an account without a start begins with the tutorial, as on a real server. False: it begins on `middle`. */
  leadsNewcomers = false;
  /** The account that is being answered; between answers, the one that logged in last. */
  current = this.accountOf('player');
  /** The other players, the strongest first. */
  readonly rivals = makeRivals(this.serverId);
  /** Gives a new role what it begins with. */
  seed = () => {};
  till: Till | null = null;
  /** Called when the current account has shared the mini game. */
  hearShare = () => {};
  /** False: the list of servers shows this one as closed. */
  serverOpen = true;
  /** The answer to the next attempts to create a role; 0 accepts them. */
  roleRefusal = 0;
  /** True: every connection to a service breaks, as if nobody were there. */
  gone = false;
  /** The reports whose signature was right. */
  readonly reports: Report[] = [];

  /** The name of the current account. Setting another name switches to that account. */
  get account(): string {
    return this.current.name;
  }

  set account(name: string) {
    this.current = this.accountOf(name);
  }

  get accountId(): string {
    return this.current.id;
  }

  get token(): string {
    return this.current.token;
  }

  set token(token: string) {
    this.current.token = token;
  }

  get player(): M_PLAYER_DATA | null {
    return this.current.player;
  }

  set player(player: M_PLAYER_DATA | null) {
    this.current.player = player;
  }

  /** Gives the current account a new role, which begins at the account's `start`. */
  createRole(name: string, sex: number): M_PLAYER_DATA {
    const { current, serverId } = this;
    const player = makePlayer(current, { serverId, name, sex });
    current.states.clear();
    current.player = player;
    this.seed();
    return player;
  }

  /**
   * Chooses the current account's start. The role begins anew only if it had another start, so a reload loses nothing.
   */
  choose({ start = this.current.start, gm = false, guided = false }: Beginning): void {
    const { current, player } = this;
    const isGuided = guided && start === 'new';
    const isOther = start !== current.start || isGuided !== current.isGuided;
    current.isGuided = isGuided;
    current.start = start;
    current.isGm = gm;
    if (player && isOther) this.createRole(player.name, player.sex.value);
    else if (player) player.isGM.value = Number(gm);
  }

  /** Does something as another account. */
  as(account: Account, act: () => void): void {
    const before = this.current;
    this.current = account;
    try {
      act();
    } finally {
      this.current = before;
    }
  }

  private accountOf(name: string): Account {
    const known = this.accounts.find((account) => account.name === name);
    if (known) return known;
    const account = new Account(name, String(FIRST_ACCOUNT_ID + this.accounts.length));
    if (this.leadsNewcomers) Object.assign(account, { start: 'new', isGuided: true });
    this.accounts.push(account);
    return account;
  }
}
