import { UrlManager } from '../url/UrlManager';

/** A row of the sound configuration. */
export interface SoundRow {
  res: string;
  playtimes: number;
  addabled: number;
}

/** The file and settings for a sound's number. */
export class SoundConfigVo {
  readonly resUrl: string;
  /** How many times the sound is played; 0 for without end. */
  readonly playTimes: number;
  /** Whether the sound may start again while it is still playing. */
  readonly addAbled: boolean;

  constructor(
    readonly id: number,
    { res, playtimes, addabled }: SoundRow,
  ) {
    this.resUrl = UrlManager.getSoundUrl(res);
    this.playTimes = playtimes;
    this.addAbled = Boolean(addabled);
  }
}
