import type { M_PLAYER_DATA } from '#player/role/M_PLAYER_DATA';

/** Where a player begins: at level 1, some days into the game, or with every function open. */
export const STARTS = ['new', 'middle', 'late'] as const;
export type Start = (typeof STARTS)[number];

export interface Beginning {
  readonly start?: Start;
  /** The player is a game master. */
  readonly gm?: boolean;
  /**
   * True if the player begins with the tutorial and without a nation. This is only for the start `new`. Otherwise the
   * tutorial is over.
   */
  readonly guided?: boolean;
}

/** The class of what a feature stores for each player. An object is made when the feature first asks for it. */
export type StateClass<State> = new (start: Start) => State;

export class Account {
  /** The token of the last login, which the client shows to the game server. */
  token = '';
  /** Null until the player has created his role. */
  player: M_PLAYER_DATA | null = null;
  start: Start = 'middle';
  isGm = false;
  isGuided = false;
  readonly states = new Map<StateClass<unknown>, unknown>();

  constructor(
    readonly name: string,
    readonly id: string,
  ) {}
}
