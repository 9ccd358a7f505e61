import type { LumEvent } from '#core/bus/LumEvent';
import type { SoundChannelProxy } from '#core/sound/SoundChannelProxy';
import { SoundDataManager } from '#core/sound/SoundDataManager';
import { SoundUtil } from '#core/sound/SoundUtil';
import { UrlManager } from '#core/url/UrlManager';
import { isLineSlow } from '#engine/net/isLineSlow';
import { ResourceManager } from '#engine/res/ResourceManager';

/** The music of the login. It has a fixed file, since the tables with all other sounds aren't loaded yet. */
export class LoginMusic {
  private readonly gMusicSoundUrl = UrlManager.getSoundUrl('1010');
  private gMusicSoundChannel: SoundChannelProxy | null = null;
  private readonly sounds = SoundDataManager.getInstance();
  /** Whether the music starts as soon as it is loaded. */
  private isAwaited = false;

  async startMusicSound(): Promise<void> {
    if (!SoundUtil.canPlayMusicSound) return;
    if (this.sounds.isSoundReady(this.gMusicSoundUrl)) {
      this.gMusicSoundChannel = this.sounds.play(this.gMusicSoundUrl, 0, 0);
      return;
    }
    this.isAwaited = true;
    this.sounds.addEventListener(SoundDataManager.SOUND_DATA_READY, this.onReady, this);
    // On a slow line, the music would delay the pictures, so it is loaded after them.
    if (isLineSlow()) await ResourceManager.getInstance().settled();
    if (this.isAwaited) this.sounds.loadSound(this.gMusicSoundUrl);
  }

  stopPlayingMusicSound(): void {
    this.isAwaited = false;
    this.sounds.removeEventListener(SoundDataManager.SOUND_DATA_READY, this.onReady, this);
    this.gMusicSoundChannel?.stop();
    this.gMusicSoundChannel = null;
  }

  private onReady({ data: url }: LumEvent<string>): void {
    if (url !== this.gMusicSoundUrl) return;
    this.stopPlayingMusicSound();
    this.startMusicSound();
  }
}
