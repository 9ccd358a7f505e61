import { reportBugLog, reportStep } from '../report/reports';
import { readConfiguration, readVersions, servicesIn } from './files';
import { request } from './http';
import { LEVELS } from './levels';
import { page } from './page';
import { getQueryStringList } from './query';
import { showOffline } from './showFailure';
import { onLoadGameMainComplete } from './startEngine';

const STEP_CONFIGURATION = 1;
/**
 * For this many milliseconds after a check for a new release, there is no other check. So most players enter the game
 * without a second one.
 */
const FRESH = 60_000;

/**
 * Downloads the file with the addresses of the web services. Nothing works without it, so the player can try again
 * after a failure.
 */
export async function webLoadConfig(): Promise<void> {
  try {
    onWebLoadConfigCompHandler(readConfiguration(await download(LEVELS[page.isWebDebug].config)));
  } catch (error) {
    console.error('configuration', error);
    showOffline(webLoadConfig);
  }
}

/** Takes the configuration's text. */
function onWebLoadConfigCompHandler(text: string): void {
  Object.assign(page.parameters!, servicesIn(text));
  reportStep(STEP_CONFIGURATION);
  getQueryStringList();
  webLoadFileTime();
}

/** Reads the list of file versions. The client also works without it, but then loads every file anew. */
async function webLoadFileTime(): Promise<void> {
  try {
    const versions = await downloadVersions();
    if (versions) {
      page.parameters!.main_ver = versions.main;
      page.verData = versions.files;
      page.release = versions.main;
      page.releaseTime = Date.now();
    }
  } catch (error) {
    reportBugLog(`file versions: ${error}`);
  }
  onLoadGameMainComplete();
}

/**
 * Whether there was a new release since the page was opened. Its program and tables are old then. This returns true
 * only once for each release, since some hosts can't reload the page.
 */
export async function hasNewRelease(): Promise<boolean> {
  if (!page.release || Date.now() - page.releaseTime < FRESH) return false;
  page.releaseTime = Date.now();
  try {
    const { main } = (await downloadVersions()) ?? {};
    if (!main || main === page.release) return false;
    page.release = main;
    return true;
  } catch {
    return false;
  }
}

async function downloadVersions(): Promise<ReturnType<typeof readVersions> | null> {
  const packed = await download('resource/fileTime.xx');
  return packed.length ? readVersions(packed) : null;
}

/** Downloads a file. The time in its address prevents an answer from a cache. */
function download(file: string): Promise<Uint8Array> {
  return request(`${file}?v=${Date.now()}`, async (response) => {
    if (!response.ok) throw new Error(`HTTP ${response.status}`);
    return new Uint8Array(await response.arrayBuffer());
  });
}
