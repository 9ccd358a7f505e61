import type { Ranked } from './ranking';

/** What `C_RANK_LIST` answers, by rank type. A feature adds its own through `game.rules`; any other type is empty. */
export class Charts {
  readonly byType = new Map<number, () => readonly Ranked[]>();
}
