import { TEXT_NO_FIGHTERS } from '#core/text/words';
import type { FightType } from '#fight/data/enums';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import { StageAwardState } from '#pve/stage/awardRows';
import { addItems } from '../bag/items';
import { liveFight, type Outcome } from '../battle/makeBattle';
import { type EnemyRow, fightOut, sideOfRows, sideOfTeam } from '../battle/sides';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';

/** A stage's enemies as its preview shows them. */
export function unitsOf(game: Game, enemies: readonly EnemyRow[]) {
  return enemies.map((enemy, index) => {
    const { fight = 0, fighters } = sideOfRows(game, [enemy]);
    const { heroId, level, star, quality } = fighters[0];
    return { pos: enemy.place ?? index + 1, heroId, heroLv: level, fight, star, quality };
  });
}

/**
 * Fights a stage with a saved team. `onWin` pays the awards and reports them, since the client must know them before
 * the fight.
 */
export function fightStage(
  game: Game,
  { team, type }: { readonly team: number; readonly type: FightType },
  enemies: readonly EnemyRow[],
  onWin: (outcome: Outcome, fight: number) => void,
): void {
  const side = sideOfTeam(game, team);
  need(side.fighters.length, TEXT_NO_FIGHTERS);
  const outcome = fightOut(game, side, sideOfRows(game, enemies));
  if (outcome.isWin) onWin(outcome, side.fight ?? 0);
  game.send(M_CITY_ATTACK, liveFight(outcome, type));
}

/** Gives a table's awards without showing them, and returns them for the message that does. */
export function pay(game: Game, rows: readonly AmountCell[]) {
  const awards = amountsOf(rows);
  addItems(game, awards);
  return awards;
}

/** Awards for progress. `taken` holds the ids of those that were claimed. */
export class StageAwards {
  private readonly taken = new Set<number>();

  constructor(private readonly rows: Readonly<Record<number, { pass_num: number; award: AmountCell[] } | undefined>>) {}

  statesAt(progress: number): { id: number; state: number }[] {
    return Object.keys(this.rows)
      .map(Number)
      .map((id) => ({ id, state: this.stateOf(id, progress) }));
  }

  /** For a new role: everything that has been reached was claimed long ago. */
  takeAll(progress: number): void {
    for (const { id, state } of this.statesAt(progress)) if (state) this.taken.add(id);
  }

  claim(game: Game, id: number, progress: number): void {
    const { award } = need(this.rows[id], Refused.GONE);
    need(!this.taken.has(id), Refused.CLAIMED);
    need(this.stateOf(id, progress), Refused.NOT_MET);
    this.taken.add(id);
    pay(game, award);
  }

  private stateOf(id: number, progress: number): number {
    if (this.taken.has(id)) return StageAwardState.TAKEN;
    return progress >= (this.rows[id]?.pass_num ?? 0) ? StageAwardState.READY : StageAwardState.LOCKED;
  }
}
