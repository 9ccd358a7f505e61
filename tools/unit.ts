// npm run unit [-- FOLDER...]: runs the unit tests below the folders, all of them without one.
import { existingPaths, sources } from './files';
import { runTests } from './vitest';

const files = sources(existingPaths(process.argv.slice(2))).filter((file) => file.endsWith('.test.ts'));
if (!files.length) console.log('no tests there');
process.exit(files.length ? await runTests(files, { isolate: false }) : 0);
