import { UrlManager } from '../url/UrlManager';

/** A row of the sound configuration. */
export interface SoundRow {
  res: string;
  playtimes: number;
  addabled: number;
}

/** What a sound's number stands for. */
export class SoundConfigVo {
  readonly resUrl: string;
  /** How many times it is heard; 0 is endless. */
  readonly playTimes: number;
  /** Whether it may begin again while it is still heard. */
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
