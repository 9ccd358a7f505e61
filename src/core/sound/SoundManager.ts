import { single } from '#engine/base/single';
import { DEVICE_KEY, getLocalData, saveLocalData } from '../util/localData';
import { SoundConfigVo, type SoundRow } from './SoundConfigVo';

interface Switches {
  sound: boolean;
  music: boolean;
}

/** Knows the sounds by their numbers, and what the player wants to hear. */
export class SoundManager {
  static readonly SAVE_LOCAL_KEY = 'soundlocalKey';

  /** The player's switch for effects. */
  sound = true;
  /** The player's switch for music. */
  music = true;
  private readonly gConfigDic = new Map<number, SoundConfigVo>();

  static getInstance(): SoundManager {
    return single(SoundManager);
  }

  constructor() {
    this.getLocalSetting();
  }

  parseData(table: Readonly<Record<string, SoundRow>>): void {
    for (const key in table) this.gConfigDic.set(Number(key), new SoundConfigVo(Number(key), table[key]));
  }

  getSoundConfigData(id: number): SoundConfigVo | null {
    return this.gConfigDic.get(id) ?? null;
  }

  /** Keeps both switches on the device. */
  saveLocalSetting(): void {
    const { sound, music } = this;
    saveLocalData(key(), { sound, music });
  }

  private getLocalSetting(): void {
    const saved = getLocalData<Switches>(key());
    if (!saved) return;
    this.sound = saved.sound;
    this.music = saved.music;
  }
}

const key = () => DEVICE_KEY + SoundManager.SAVE_LOCAL_KEY;
