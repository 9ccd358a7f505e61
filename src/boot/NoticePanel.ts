/*
 * Shows a notice with two buttons for trying out the sound. Both buttons go through the same
 * helper, which loads a file, decodes it and starts it. Only the music is remembered, so that a
 * second tap can stop it.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ResourceManager } from '#engine/res/ResourceManager';
import { decodeSound } from '#engine/sound/Sound';
import type { SoundChannel } from '#engine/sound/SoundChannel';
import type { TextField } from '#engine/text/TextField';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { Button } from '#engine/ui/Button';
import { Component } from '#engine/ui/Component';

const TEXT_NOTICE = 75;
const TEXT_EFFECTS = 1000743;
const TEXT_MUSIC = 1000744;
const SOUNDS = 'resource/assets/sound';

/** The age notice, and a way to hear whether music and effects come through. */
export class NoticePanel extends Component {
  gTxtNotice: TextField;
  gBtnMusic: Button;
  gBtnDrum: Button;
  /**
   * Null while the music is off. It is set from the tap on, even before the file has loaded.
   */
  private music: Promise<SoundChannel> | null;

  constructor() {
    super('boot.NoticePanel');
    this.music = null;
    this.gTxtNotice.text = LanguageUtil.getStaticLanguage(TEXT_NOTICE);
    this.gBtnMusic.label = LanguageUtil.getLanguage(TEXT_MUSIC);
    this.gBtnDrum.label = LanguageUtil.getLanguage(TEXT_EFFECTS);
    this.gBtnMusic.addEventListener(EngineTouchEvent.TOUCH_TAP, this.toggleMusic, this);
    this.gBtnDrum.addEventListener(EngineTouchEvent.TOUCH_TAP, this.beatDrum, this);
  }

  /**
   * Keeping the promise instead of the channel makes a second tap count during loading: the field
   * is cleared at once, and the channel is stopped as soon as it exists.
   */
  private toggleMusic(): void {
    const { music } = this;
    this.music = music ? null : play('city', 0);
    music?.then((channel) => channel.stop());
  }

  private beatDrum(): void {
    play('drum', 1);
  }
}

async function play(name: string, loops: number): Promise<SoundChannel> {
  const bytes = await ResourceManager.getInstance().load<Uint8Array>(`${SOUNDS}/${name}.mp3`);
  return (await decodeSound(bytes)).play(0, loops);
}
