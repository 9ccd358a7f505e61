import { configurationFile, type Settings } from '../../tools/settings';
import { PROGRAM, packVersions } from '../../tools/versionList';
import type { Handler } from '../serve';

/** The configuration file and the list of file versions, which the boot page reads before anything else. */
export function answerConfiguration(settings: Settings, recipes: string): Handler {
  const version = Number.parseInt(recipes.slice(0, 7), 16);
  const configuration = configurationFile(settings);
  // A file that the list doesn't name has the main program's version, so one entry does for all.
  const versions = packVersions({ main: `1.0.${version}`, files: { [PROGRAM]: version } });
  return (request, response) => {
    const path = (request.url ?? '').replace(/\?.*/, '');
    const file = /^\/config\w*\.sg$/.test(path) ? configuration : path === '/resource/fileTime.xx' ? versions : null;
    if (!file) return false;
    response.writeHead(200, { 'Content-Type': 'application/octet-stream', 'Cache-Control': 'no-store' }).end(file);
    return true;
  };
}
