// npm run unit [-- FOLDER...]: runs the unit tests and plays the visits below the folders. Without a folder it runs all
// of them.
import { existingPaths, sources } from './files';
import { visitTests } from './visits';
import { runTests } from './vitest';

const all = sources(existingPaths(process.argv.slice(2)));
const files = [...all.filter((file) => file.endsWith('.test.ts')), ...visitTests(all)];
if (!files.length) console.log('no tests there');
process.exit(files.length ? await runTests(files, { isolate: false }) : 0);
