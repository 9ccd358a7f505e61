import { reportBugLog, reportStep } from '../report/reports';
import { readConfiguration, readVersions, servicesIn } from './files';
import { request } from './http';
import { LEVELS } from './levels';
import { page } from './page';
import { getQueryStringList } from './query';
import { showFailure } from './showFailure';
import { onLoadGameMainComplete } from './startEngine';

const STEP_CONFIGURATION = 1;
const FAILED = '网络开小差了，请检查网络';

/** Downloads the file that names the web services. Nothing works without it, so the player can try again. */
export async function webLoadConfig(): Promise<void> {
  try {
    onWebLoadConfigCompHandler(readConfiguration(await download(LEVELS[page.isWebDebug].config)));
  } catch (error) {
    console.error('configuration', error);
    showFailure(FAILED, webLoadConfig);
  }
}

/** Takes the configuration's text. */
function onWebLoadConfigCompHandler(text: string): void {
  Object.assign(page.parameters!, servicesIn(text));
  reportStep(STEP_CONFIGURATION);
  getQueryStringList();
  webLoadFileTime();
}

/** Downloads the list of file versions. Without it the client works too, and fetches every file anew. */
async function webLoadFileTime(): Promise<void> {
  try {
    const packed = await download('resource/fileTime.xx');
    if (packed.length) {
      const { main, files } = readVersions(packed);
      page.parameters!.main_ver = main;
      page.verData = files;
    }
  } catch (error) {
    reportBugLog(`file versions: ${error}`);
  }
  onLoadGameMainComplete();
}

/** The time in the address keeps caches from answering. */
function download(file: string): Promise<Uint8Array> {
  return request(`${file}?v=${Date.now()}`, async (response) => {
    if (!response.ok) throw new Error(`HTTP ${response.status}`);
    return new Uint8Array(await response.arrayBuffer());
  });
}
