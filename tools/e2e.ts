// npm run e2e [-- FILE...]: plays the built client in Chromium; run "npm run build" first.
import { sources } from './files';
import { runTests } from './vitest';

const chosen = process.argv.slice(2);
process.exit(
  await runTests(
    sources(chosen.length ? chosen : ['test/e2e']).filter((f) => f.endsWith('.e2e.ts')),
    { isolate: true },
  ),
);
