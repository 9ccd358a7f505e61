// Finds ids that are used twice, and ids of texts that don't exist.
import { readFileSync } from 'node:fs';
import { jsonSources, merge, TEXTS } from '#content/definitions';
import { sourceTexts } from './sourceTexts';
import { findUnwordedTexts } from './textIds';
import { findSharedIds } from './wireIds';

export function findIdFaults(): string[] {
  const files = sourceTexts(['src', 'theme', 'sandbox']);
  const sample = jsonSources();
  // A table can be spread over several sources, so its parts are merged before its faults or rows
  // are read.
  const mergedAs = (name: string) => merge(sample.filter(({ table }) => table === name));
  const tables = [...new Set(sample.map(({ table }) => table))];
  const builtIn = JSON.parse(readFileSync('src/core/text/staticTexts.json', 'utf8'));
  // The result is one flat list: shared ids, then faults from merging each table, then texts
  // without words. It is empty if nothing is wrong.
  return [
    ...findSharedIds(files),
    ...tables.flatMap((name) => mergedAs(name).faults),
    ...findUnwordedTexts(files, { configured: mergedAs(TEXTS).rows, builtIn }),
  ];
}
