import { shared } from '#engine/base/single';
import type { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import type { StartParameters } from './StartParameters';

/** The data of the page. It exists until the next reload. The client reads it through `WebInterfaceUtil`. */
class Page {
  /** 0: release, 1: test, 2: debug. */
  isWebDebug = 0;
  /** 1: a plain browser, 2: the app. The app defines `nativeShell` before the client's scripts run. */
  gameAppType = globalThis.nativeShell ? 2 : 1;
  /** The program's build; empty if it runs from its sources. */
  build = '';
  /** The start query. Its values come from the page itself and not from its address. */
  windowLocationStr = '';
  /** Null where there is no boot page, as in tests. */
  parameters: StartParameters | null = null;
  /** The version of each file by its path; undefined if there is no list. */
  verData: Record<string, number> | undefined = undefined;
  /** The newest known release, and the time of the last check, in milliseconds. */
  release = '';
  releaseTime = 0;
  /** When the login was passed on to the client, in milliseconds. */
  startTime = 0;
  versionCode = '';
  channelKey = '';
  device_model = '';
  device_imei = '';
  nativeLoginComplete = false;
  webLoadConfigComplete = false;
  isShowProtocolView = false;
  game_user_id = '0';
  game_user_name = '';
  game_user_lv = 0;
  readonly reportedErrors = new Set<string>();
  progressTipsData: readonly string[] | null = null;
  curLoadingProgress = 0;
  loadingProgress = 0;
  /** The client's functions for calls from the host; null until its program is loaded. */
  client: typeof WebInterfaceUtil | null = null;
}

export const page = shared(Page);
