// npm run awaits [-- WORD...]: the questions and windows that stand in for a feature, by the feature they await.
import { readFileSync } from 'node:fs';
import { sources } from './files';

/** The mark ends a comment, and the name of what it marks follows. */
const MARK = /@awaits ([^*\n]+?)\s*\*\/\s*(?:(?:export|const|static|readonly|function) )*'?([\w.]+)/g;

const words = process.argv.slice(2);
const byFeature = new Map<string, string[]>();
for (const file of sources(['src'])) {
  const text = readFileSync(file, 'utf8');
  for (const { 0: whole, 1: feature, 2: name, index } of text.matchAll(MARK)) {
    if (words.length && !words.some((word) => feature.includes(word))) continue;
    const line = text.slice(0, index + whole.length).split('\n').length;
    byFeature.set(feature, [...(byFeature.get(feature) ?? []), `  ${name.padEnd(28)} ${file}(${line})`]);
  }
}
for (const [feature, lines] of [...byFeature].sort(([a], [b]) => a.localeCompare(b))) {
  console.log([feature, ...lines].join('\n'));
}
if (!byFeature.size) console.log('Nothing awaits such a feature.');
