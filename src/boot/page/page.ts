import { shared } from '#engine/base/single';
import type { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import type { StartParameters } from './StartParameters';

/** What the page knows. It lives until the next reload; the client reads it through `WebInterfaceUtil`. */
class Page {
  /** 0 release, 1 test, 2 debug. */
  isWebDebug = 0;
  /** 1 a plain browser, 2 the app, whose shell announces itself before any script of ours runs. */
  gameAppType = globalThis.nativeShell ? 2 : 1;
  /** The program's build; empty where it runs from its sources. */
  build = '';
  /** Every value that others would read from the page's address. */
  windowLocationStr = '';
  /** Null where there is no boot page, as in tests. */
  parameters: StartParameters | null = null;
  /** The version of each file by its path; absent without a list. */
  verData: Record<string, number> | undefined = undefined;
  /** The newest release that the page knows of, and when it last asked, in milliseconds. */
  release = '';
  releaseTime = 0;
  /** When the client was handed the login, in milliseconds. */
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
  /** The client's ear for what the host says; null until its program is there. */
  client: typeof WebInterfaceUtil | null = null;
}

export const page = shared(Page);
