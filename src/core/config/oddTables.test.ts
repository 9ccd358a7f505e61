import '#test/environment';
import '#boot/start/features';
import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { forgetSingles } from '#engine/base/single';
import { parserOf } from './tables';

type Rewrite = (list: readonly unknown[]) => unknown;

/** Rewrites all lists of a row, also nested ones, in another form that tables may have. */
function rewrite(cell: unknown, write: Rewrite): unknown {
  if (typeof cell !== 'object' || cell === null) return cell;
  const parts = Object.entries(cell).map(([key, part]) => [key, rewrite(part, write)] as const);
  return Array.isArray(cell) ? write(parts.map(([, part]) => part)) : Object.fromEntries(parts);
}

const counted: Rewrite = (list) => {
  const holdsRecords = list.some((entry) => typeof entry === 'object' && !Array.isArray(entry));
  return holdsRecords ? Object.fromEntries(list.map((entry, at) => [at + 1, entry])) : list;
};

/** These tables may be refused if a list is missing, since a summon without a price can't be offered. */
const NEEDED = ['heroSummon'];

test.each<[string, Rewrite]>([
  ['records of their entries', counted],
  ['0 where they are empty', (list) => (list.some((entry) => typeof entry === 'object') ? 0 : list)],
])('features read tables whose lists are %s', (_, write) => {
  forgetSingles();
  const refused = [...tables()].flatMap(([name, table]) => {
    try {
      parserOf(name)?.(rewrite(table, write) as typeof table);
      return [];
    } catch (error) {
      return `${name}: ${error}`;
    }
  });
  expect(refused.filter((line) => !NEEDED.some((name) => line.startsWith(name)))).toEqual([]);
});
