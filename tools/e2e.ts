// npm run e2e [-- NAME...]: plays the built client, all of it or these files of test/e2e; run "npm run build" first.
import { sources } from './files';
import { runTests } from './vitest';

const NAME = /([\w-]+)\.e2e\.ts$/;

const chosen = process.argv.slice(2).map((word) => NAME.exec(word)?.[1] ?? word);
const all = sources(['test/e2e']).filter((file) => NAME.test(file));
const names = all.map((file) => NAME.exec(file)?.[1] ?? '');
const unknown = chosen.filter((name) => !names.includes(name));
if (unknown.length) {
  console.error(`there is no ${unknown.join(', ')} in test/e2e, only ${names.join(', ')}`);
  process.exit(1);
}
process.exit(
  await runTests(
    all.filter((_, i) => !chosen.length || chosen.includes(names[i])),
    { isolate: true },
  ),
);
