import { deflateSync } from 'node:zlib';
import { counted } from '#content/tables';
import { configurationFile, type Settings } from '../../tools/settings';
import type { Handler } from '../serve';

/** The configuration file and the list of file versions, which the boot page reads before anything else. */
export function answerConfiguration(settings: Settings, recipes: string): Handler {
  const version = Number.parseInt(recipes.slice(0, 7), 16);
  const configuration = configurationFile(settings);
  // A file that the list doesn't name has the main program's version, so one entry does for all.
  const versions = deflateSync(Buffer.concat([counted(`1.0.${version}`), entry('main.js', version, 0)]));
  return (request, response) => {
    const path = (request.url ?? '').replace(/\?.*/, '');
    const file = /^\/config\w*\.sg$/.test(path) ? configuration : path === '/resource/fileTime.xx' ? versions : null;
    if (!file) return false;
    response.writeHead(200, { 'Content-Type': 'application/octet-stream', 'Cache-Control': 'no-store' }).end(file);
    return true;
  };
}

function entry(path: string, version: number, size: number): Buffer {
  const numbers = Buffer.alloc(8);
  numbers.writeUInt32LE(version, 0);
  numbers.writeUInt32LE(size, 4);
  return Buffer.concat([counted(path), numbers]);
}
