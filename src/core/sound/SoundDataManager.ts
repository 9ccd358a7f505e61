import { single } from '#engine/base/single';
import { EngineEvent } from '#engine/events/EngineEvent';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { Clock } from '#engine/time/Clock';
import { LumEvent } from '../bus/LumEvent';
import { Timer } from '../time/Timer';
import { Sound } from './Sound';
import { SoundChannelProxy } from './SoundChannelProxy';

const SWEEP_TICKS = 255;
/** Sounds of at least this many seconds count as long. */
const LONG = 10;

/** Loads and plays sounds by their address, and releases those that haven't been played for a while. */
export class SoundDataManager extends EventDispatcher {
  /** Sent when a sound can be played. The data is its address. */
  static readonly SOUND_DATA_READY = 'SOUND_DATA_READY';
  /** Sent when a sound can't be loaded. The data is its address. The next request tries again. */
  static readonly SOUND_DATA_ERROR = 'SOUND_DATA_ERROR';
  /** Milliseconds for which an unused long sound is kept. */
  static readonly SOUND_FAILURE_TIME = 120_000;
  /** Milliseconds for which an unused short sound is kept. */
  static readonly EFFECT_FAILURE_TIME = 300_000;

  readonly gSoundDic = new Map<string, Sound>();
  /** The running playbacks by the sound's address. */
  readonly gPlayingDic = new Map<string, readonly SoundChannelProxy[]>();

  static getInstance(): SoundDataManager {
    return single(SoundDataManager);
  }

  constructor() {
    super();
    Timer.getInstance().add(SWEEP_TICKS, 0, this, this.checkGC);
  }

  isSoundReady(url: string): boolean {
    return this.gSoundDic.get(url)?.hasRes ?? false;
  }

  isMusicPlaying(url: string): boolean {
    return this.gPlayingDic.has(url);
  }

  /**
   * Loads a sound. `SOUND_DATA_READY` or `SOUND_DATA_ERROR` is sent at the end. If it is loaded already, nothing
   * happens.
   */
  loadSound(url: string): void {
    let sound = this.gSoundDic.get(url);
    if (sound?.hasRes) return;
    if (!sound) {
      sound = new Sound(url);
      this.gSoundDic.set(url, sound);
      sound.addEventListener(Sound.HAS_RES, this.onSoundReady, this);
      sound.addEventListener(Sound.GET_RES_ERROR, this.onSoundError, this);
    }
    sound.load();
  }

  /**
   * Plays a sound `loops` times, or without end for 0. `startTime` is in seconds. Returns null if the sound isn't
   * loaded.
   */
  play(url: string, startTime = 0, loops = 1): SoundChannelProxy | null {
    const sound = this.gSoundDic.get(url);
    const channel = sound?.play(startTime, loops);
    if (!sound || !channel) return null;
    const proxy = new SoundChannelProxy(channel, sound);
    this.gPlayingDic.set(url, [...(this.gPlayingDic.get(url) ?? []), proxy]);
    proxy.once(EngineEvent.SOUND_COMPLETE, this.onSoundComplete, this);
    return proxy;
  }

  checkGC(): void {
    const { now } = Clock.getInstance();
    for (const [url, sound] of this.gSoundDic) {
      if (!sound.hasRes || this.isMusicPlaying(url)) continue;
      const { SOUND_FAILURE_TIME, EFFECT_FAILURE_TIME } = SoundDataManager;
      if (now - sound.lastUseTime < (sound.length >= LONG ? SOUND_FAILURE_TIME : EFFECT_FAILURE_TIME)) continue;
      sound.unload();
      console.log('GC sound -->', url);
    }
  }

  private onSoundReady({ target }: EngineEvent): void {
    this.announce(SoundDataManager.SOUND_DATA_READY, target as Sound);
  }

  private onSoundError({ target }: EngineEvent): void {
    this.announce(SoundDataManager.SOUND_DATA_ERROR, target as Sound);
  }

  private announce(type: string, sound: Sound): void {
    sound.lastUseTime = Clock.getInstance().now;
    this.dispatchEvent(new LumEvent(type, sound.url));
  }

  private onSoundComplete({ target }: EngineEvent): void {
    const proxy = target as SoundChannelProxy;
    const { sound } = proxy;
    sound.lastUseTime = Clock.getInstance().now;
    const rest = (this.gPlayingDic.get(sound.url) ?? []).filter((other) => other !== proxy);
    if (rest.length) this.gPlayingDic.set(sound.url, rest);
    else this.gPlayingDic.delete(sound.url);
  }
}
