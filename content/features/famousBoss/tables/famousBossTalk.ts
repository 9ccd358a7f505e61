/*
 * Builds the bosses' talk table from their list: two rows per boss, one with its taunts, one with
 * its story.
 */
import { TalkType } from '#warmap/famousBoss/FamousBossConst';
import { BOSSES } from '../bosses';

/**
 * With type 3, boss 12 gets key 123; a type of 10 or more would run into the next boss's keys.
 */
const row = (boss_id: number, type: number, lines: readonly string[]) =>
  [10 * boss_id + type, { boss_id, type, talk: lines.map((content) => ({ content })) }] as const;

export default Object.fromEntries(
  BOSSES.flat().flatMap(([id, story, ...taunts]) => [
    row(id, TalkType.ON_MAP, taunts),
    row(id, TalkType.DESCRIPTION, [story]),
  ]),
);
