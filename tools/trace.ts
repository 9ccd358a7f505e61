// npm run trace -- 'REPORT': prints where in the sources a reported error has happened.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { relative, resolve } from 'node:path';
import { MAPS } from './maps';

/** A place in a script as browsers write it: file, line and column. */
const PLACE = /([\w-]+\.js)(?:\?[^:\s]*)?:(\d+):(\d+)/g;

const report = process.argv.slice(2).join(' ');
const builds = existsSync(MAPS) ? readdirSync(MAPS).sort().reverse() : [];
const maps = new Map<string, SourceMap | null>();

function mapOf(script: string): SourceMap | null {
  const build = builds.find((name) => existsSync(`${MAPS}/${name}/${script}.map`));
  return build ? new SourceMap(JSON.parse(readFileSync(`${MAPS}/${build}/${script}.map`, 'utf8'))) : null;
}

const places = [...report.matchAll(PLACE)];
if (!places.length) console.error("name a place of a built script: npm run trace -- 'main-BCHVYvZx.js:1:2345'");
for (const [place, script, line, column] of places) {
  if (!maps.has(script)) maps.set(script, mapOf(script));
  const map = maps.get(script);
  const found = map?.findEntry(Number(line) - 1, Number(column) - 1);
  if (found && 'originalSource' in found) {
    // A source map names the sources relative to the folder where the script was built.
    const source = relative('.', resolve('dist/assets', found.originalSource));
    console.log(`${source}:${found.originalLine + 1}:${found.originalColumn + 1}`);
  } else console.log(`${place}  ${map ? 'nothing of ours' : `no map: ${MAPS}/ has none of that build`}`);
}
