import type { LumEvent } from '#core/bus/LumEvent';
import type { SoundChannelProxy } from '#core/sound/SoundChannelProxy';
import { SoundDataManager } from '#core/sound/SoundDataManager';
import { SoundManager } from '#core/sound/SoundManager';
import { UrlManager } from '#core/url/UrlManager';

/** Plays sounds by their file names. Sounds can't be played by number yet, since the tables aren't loaded. */
export class MiniGameSounds {
  private readonly sounds = SoundDataManager.getInstance();
  private readonly permitted = SoundManager.getInstance();
  private musicUrl = '';
  private channel: SoundChannelProxy | null = null;

  /** Loads effects before they are needed. */
  load(names: readonly string[]): void {
    for (const name of names) this.sounds.loadSound(UrlManager.getSoundUrl(name));
  }

  /** Plays an effect. If it isn't loaded yet, it is loaded, but not played this time. */
  playEffectSound(name: string): void {
    if (!this.permitted.sound) return;
    const url = UrlManager.getSoundUrl(name);
    if (!this.sounds.play(url)) this.sounds.loadSound(url);
  }

  /** Plays the music until `stop`. */
  playMusicSound(name: string): void {
    const url = UrlManager.getSoundUrl(name);
    if (this.channel?.sound.url === url) return;
    this.stop();
    if (!this.permitted.music) return;
    this.musicUrl = url;
    this.sounds.addEventListener(SoundDataManager.SOUND_DATA_READY, this.onReady, this);
    this.tryToPlayMusicSound();
  }

  stop(): void {
    this.sounds.removeEventListener(SoundDataManager.SOUND_DATA_READY, this.onReady, this);
    this.channel?.stop();
    this.channel = null;
  }

  private tryToPlayMusicSound(): void {
    this.channel = this.sounds.play(this.musicUrl, 0, 0);
    if (!this.channel) this.sounds.loadSound(this.musicUrl);
  }

  private onReady({ data: url }: LumEvent<string>): void {
    if (url === this.musicUrl && !this.channel) this.tryToPlayMusicSound();
  }
}
