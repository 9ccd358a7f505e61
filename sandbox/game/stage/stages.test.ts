/*
 * Guards the stage tables: the power recommended for a stage must not be below what the battle
 * code computes for its enemies.
 */
import { expect, test } from 'vitest';
import { rowsOf } from '#content/tables';
import { TestGame } from '#test/game/TestGame';
import { type EnemyRow, sideOfRows } from '../battle/sides';

interface Stage {
  readonly enemies: EnemyRow[];
  readonly power?: number;
  readonly recomend_fighting?: number;
}

test('no stage recommends less power than its enemies have', () => {
  const { server } = new TestGame();
  const stages = ['dailyDup', 'godHeroRoad'].flatMap((table) => Object.entries(rowsOf<Stage>(table)));
  const tooLow = stages.filter(([, stage]) => {
    const { enemies, power, recomend_fighting = power } = stage!;
    // Written as a negated `>=`, so that a stage with no recommendation fails too: comparing
    // undefined gives false.
    return !(recomend_fighting! >= sideOfRows(server, enemies).fight);
  });
  // The first value keeps the test from passing on empty tables.
  expect([stages.length > 0, tooLow]).toEqual([true, []]);
});
