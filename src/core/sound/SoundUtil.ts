import { single } from '#engine/base/single';
import { ASK_AGAIN_AFTER } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import type { LumEvent } from '../bus/LumEvent';
import type { SoundChannelProxy } from './SoundChannelProxy';
import { SoundDataManager } from './SoundDataManager';
import { SoundManager } from './SoundManager';

/** An effect that has to be loaded first isn't played if it is more than this many milliseconds late. */
const LATE = 500;
/**
 * The shortest time in milliseconds between two starts of the same effect. Without it, several at once would sound like
 * a single one, only louder.
 */
const LEAST_GAP = 40;

/** The state of music and effects. */
class Player {
  silenced = false;
  private musicUrl = '';
  /** How many times the file of the present music couldn't be loaded, and the timer for the next attempt. */
  private failures = 0;
  private nextAttempt = 0;
  private channel: SoundChannelProxy | null = null;
  /** The effects that are being loaded, by address. */
  private readonly awaited = new Map<string, { id: number; until: number }>();
  /** When each effect was last started, by address. */
  private readonly begun = new Map<string, number>();
  private readonly sounds = SoundDataManager.getInstance();
  private readonly clock = Clock.getInstance();

  constructor() {
    this.sounds.addEventListener(SoundDataManager.SOUND_DATA_READY, this.loaded, this);
    this.sounds.addEventListener(SoundDataManager.SOUND_DATA_ERROR, this.failed, this);
  }

  /** Sets the music; without an address there is none. */
  playMusic(url: string): void {
    this.musicUrl = url;
    this.failures = 0;
    this.update();
  }

  playEffect(id: number): void {
    const config = SoundManager.getInstance().getSoundConfigData(id);
    if (!config || this.silenced || !SoundManager.getInstance().sound) return;
    const { resUrl: url, addAbled, playTimes } = config;
    const { sounds } = this;
    if (!sounds.isSoundReady(url)) {
      this.awaited.set(url, { id, until: this.clock.now + LATE });
      sounds.loadSound(url);
      return;
    }
    const isVolley = this.clock.ran - (this.begun.get(url) ?? Number.NEGATIVE_INFINITY) < LEAST_GAP;
    if (isVolley || (!addAbled && sounds.isMusicPlaying(url))) return;
    this.begun.set(url, this.clock.ran);
    sounds.play(url, 0, playTimes || 1);
  }

  /** Starts or stops the music, depending on the present settings. */
  update(): void {
    const { sounds, channel } = this;
    const url = !this.silenced && SoundManager.getInstance().music ? this.musicUrl : '';
    if (channel && channel.sound.url === url) return;
    this.channel = null;
    channel?.stop();
    if (!url) return;
    if (sounds.isSoundReady(url)) this.channel = sounds.play(url, 0, 0);
    else sounds.loadSound(url);
  }

  /** Music is requested again, since it would still be missing minutes later. An effect would come too late. */
  private failed({ data: url }: LumEvent<string>): void {
    if (url !== this.musicUrl) return;
    this.clock.clearTimeout(this.nextAttempt);
    this.nextAttempt = this.clock.setTimeout(this.update, this, ASK_AGAIN_AFTER * 2 ** this.failures++);
  }

  private loaded({ data: url }: LumEvent<string>): void {
    if (url === this.musicUrl) this.update();
    const effect = this.awaited.get(url);
    this.awaited.delete(url);
    if (effect && this.clock.now <= effect.until) this.playEffect(effect.id);
  }
}

/** Plays sounds by their numbers, if the player's settings allow it. */
export class SoundUtil {
  /** Whether the player wants sound effects. `SoundManager.saveLocalSetting` stores this. */
  static get canPlayEffectSound(): boolean {
    return SoundManager.getInstance().sound;
  }

  static set canPlayEffectSound(value: boolean) {
    SoundManager.getInstance().sound = value;
  }

  /** Whether the player wants music. A change has an effect at once. */
  static get canPlayMusicSound(): boolean {
    return SoundManager.getInstance().music;
  }

  static set canPlayMusicSound(value: boolean) {
    SoundManager.getInstance().music = value;
    single(Player).update();
  }

  static playEffectSound(id: number): void {
    single(Player).playEffect(id);
  }

  /** Sets the music; 0 for none. If it is playing already, it goes on. */
  static playMusicSound(id: number): void {
    single(Player).playMusic(SoundManager.getInstance().getSoundConfigData(id)?.resUrl ?? '');
  }

  /** Stops all sounds until `startSound`. */
  static stopSound(): void {
    const player = single(Player);
    player.silenced = true;
    player.update();
  }

  /** Allows sounds again, and starts the music that was set last. */
  static startSound(): void {
    const player = single(Player);
    player.silenced = false;
    player.update();
  }
}
