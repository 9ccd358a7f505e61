import { GAME_APP_TYPE } from '../host/GAME_APP_TYPE';
import { reportBugLog } from '../report/reports';
import { hideLoading } from './loadingBar';
import { checkEnterGame } from './nativeLogin';
import { page } from './page';
import { onLocationReload } from './reload';
import { renewScripts } from './renewScripts';
import { callNativeEngineStart } from './shell';
import { OFFLINE, showFailure } from './showFailure';
import { watchGraphics } from './watchGraphics';

/** The parts of the client's program that the page uses. */
export type Program = Pick<typeof import('../../main'), 'start' | 'WebInterfaceUtil'>;

/** Milliseconds until the program is requested again after a failure. */
const PAUSE = 1000;

let program: Promise<Program>;

/** Begins to load the client's program. After a failure it tries again. */
export function loadProgram(load: () => Promise<Program>): void {
  program = insist(load);
}

/** Starts the engine and the client. Call this when everything is loaded that the page needs. */
export async function onLoadGameMainComplete(): Promise<void> {
  try {
    const { start, WebInterfaceUtil } = await program;
    page.client = WebInterfaceUtil;
    // In the app, the client shows the progress itself.
    if (page.gameAppType === GAME_APP_TYPE.APP) hideLoading();
    const canvas = document.querySelector('canvas');
    if (canvas) watchGraphics(canvas);
    await start(canvas as HTMLCanvasElement);
  } catch (error) {
    reportBugLog(`engine: ${error}`);
    console.error('engine', error);
    showFailure('游戏无法启动，请更新系统或换用其他浏览器', onLocationReload);
    return;
  }
  callNativeEngineStart();
  page.webLoadConfigComplete = true;
  checkEnterGame();
}

async function insist(load: () => Promise<Program>): Promise<Program> {
  for (let message: Element | undefined; ; ) {
    try {
      const loaded = await load();
      message?.remove();
      return loaded;
    } catch (error) {
      console.error('program', error);
      // Some browsers remember that a script has failed to load. Only after a reload of the page do they request it
      // again.
      message ??= showFailure(OFFLINE, () => renewScripts().then(onLocationReload));
      await new Promise((again) => setTimeout(again, PAUSE));
    }
  }
}
