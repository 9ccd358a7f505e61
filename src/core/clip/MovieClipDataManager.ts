import { single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { Urgency } from '#engine/res/Downloads';
import { ASK_AGAIN_AFTER } from '#engine/res/ResourceManager';
import type { Texture } from '#engine/res/Texture';
import { Clock } from '#engine/time/Clock';
import { LumEvent } from '../bus/LumEvent';
import { type LoadedFile, RESProxy } from '../res/RESProxy';
import { Timer } from '../time/Timer';
import { type ClipFile, MovieClipData } from './MovieClipData';

const SWEEP_TICKS = 99;

/** Loads animations by their address without the extension, and releases those that haven't been shown for a while. */
export class MovieClipDataManager extends EventDispatcher {
  /** Sent when an animation is complete. The data is its address. */
  static readonly MOVIECLIP_DATA_READY = 'MOVIECLIP_DATA_READY';
  /**
   * Sent when a file of an animation can't be loaded. The data is the animation's address. It is tried again after
   * longer and longer pauses, and at the next request.
   */
  static readonly MOVIECLIP_DATA_ERROR = 'MOVIECLIP_DATA_ERROR';
  /** Milliseconds for which an unused animation is kept. */
  static readonly FAILURE_TIME = 120_000;

  readonly gMoiveClipDataDic = new Map<string, MovieClipData>();
  /** The addresses that are to be requested again. */
  private readonly missing = new Set<string>();
  private readonly proxy = RESProxy.getInstance();

  static getInstance(): MovieClipDataManager {
    return single(MovieClipDataManager);
  }

  constructor() {
    super();
    this.proxy.addEventListener(RESProxy.GET_RES_BY_URL_COMPLETE, this.fileLoaded, this);
    this.proxy.addEventListener(RESProxy.GET_RES_BY_URL_ERROR, this.fileFailed, this);
    Timer.getInstance().add(SWEEP_TICKS, 0, this, this.checkGC);
  }

  /** Whether the animation can be shown at once. */
  hasMovieClipData(url: string): boolean {
    return this.gMoiveClipDataDic.get(url)?.hasInit ?? false;
  }

  /** The animation, complete or not. */
  getMovieClipData(url: string): MovieClipData | null {
    return this.gMoiveClipDataDic.get(url) ?? null;
  }

  /**
   * Loads an animation. `MOVIECLIP_DATA_READY` is sent when it is complete. If it is already, that happens before this
   * call returns.
   */
  loadMovieClipData(url: string): void {
    let data = this.gMoiveClipDataDic.get(url);
    if (data?.hasInit) {
      data.touch();
      this.announce(MovieClipDataManager.MOVIECLIP_DATA_READY, url);
      return;
    }
    if (!data) {
      data = new MovieClipData(url);
      this.gMoiveClipDataDic.set(url, data);
    }
    // Files that are being loaded aren't requested twice. Those that have failed are tried again.
    if (!data.gConfig) this.proxy.getResByUrl(`${url}.json`, Urgency.LIVELY);
    if (!data.gSource) this.proxy.getResByUrl(`${url}.png`, Urgency.LIVELY);
  }

  /** Releases animations that haven't been shown for a while. */
  checkGC(): void {
    const { now } = Clock.getInstance();
    for (const [url, data] of this.gMoiveClipDataDic) {
      if (!data.hasInit || data.useTime > 0 || now - data.lastUseTime <= MovieClipDataManager.FAILURE_TIME) continue;
      this.gMoiveClipDataDic.delete(url);
      data.dispose();
    }
  }

  private fileLoaded({ data: file }: LumEvent<LoadedFile>): void {
    const [url, ending] = split(file.url);
    const data = this.gMoiveClipDataDic.get(url);
    if (!data) return;
    const complete =
      ending === 'json'
        ? data.setConfig(file.data as ClipFile)
        : ending === 'png' && data.setTexture(file.data as Texture);
    if (complete) this.announce(MovieClipDataManager.MOVIECLIP_DATA_READY, url);
  }

  private fileFailed({ data: file }: LumEvent<string>): void {
    const [url] = split(file);
    const data = this.gMoiveClipDataDic.get(url);
    if (!data) return;
    this.announce(MovieClipDataManager.MOVIECLIP_DATA_ERROR, url);
    if (this.missing.has(url)) return;
    this.missing.add(url);
    Clock.getInstance().setTimeout(this.tryAgain, this, ASK_AGAIN_AFTER * 2 ** data.failures++, url);
  }

  private tryAgain(url: string): void {
    this.missing.delete(url);
    if (!this.hasMovieClipData(url)) this.loadMovieClipData(url);
  }

  private announce(type: string, url: string): void {
    this.dispatchEvent(new LumEvent(type, url));
  }
}

function split(file: string): [url: string, ending: string] {
  const dot = file.indexOf('.');
  return dot < 0 ? [file, ''] : [file.slice(0, dot), file.slice(dot + 1)];
}
