import { single } from '#engine/base/single';
import { DEVICE_KEY, getLocalData, saveLocalData } from '../util/localData';
import { SoundConfigVo, type SoundRow } from './SoundConfigVo';

interface Switches {
  sound: boolean;
  music: boolean;
}

/** The table of sounds, and the player's settings for them. */
export class SoundManager {
  static readonly SAVE_LOCAL_KEY = 'soundlocalKey';

  /** Whether the player wants sound effects. */
  sound = true;
  /** Whether the player wants music. */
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

  /** Stores both settings on the device. */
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
