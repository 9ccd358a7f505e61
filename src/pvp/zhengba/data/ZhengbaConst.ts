/*
 * Holds the contest's fixed sizes, rates and image names, and derives the speed of effects from
 * the stage's width.
 */
import { MAP_HEIGHT, MAP_WIDTH } from './constants';

export class ZhengbaConst {
  static readonly MAP_WIDTH = MAP_WIDTH;
  static readonly MAP_HEIGHT = MAP_HEIGHT;
  static readonly RADAR_WIDTH = 168;
  static readonly RADAR_HEIGHT = 215;
  static readonly BATTLE_TIME_RATE = 1;
  static readonly BATTLE_MODEL_RATE = 15;
  static readonly FORMATION_RES_ARMY_1_1 = 'battle-img-jd-023_png';
  static readonly FORMATION_RES_ARMY_2_1 = 'battle-img-jd-024_png';

  /** The speed of effects that fly between units, in scene pixels per millisecond. */
  static getMoveSpeed(stageWidth: number): number {
    const rate = ZhengbaConst.BATTLE_TIME_RATE * (ZhengbaConst.BATTLE_MODEL_RATE / 8);
    // With a width of 1200, this is 800 / 1000 * 1.5 * 1.875 = 2.25.
    return (Math.floor(stageWidth / 1.5) / 1000) * 1.5 * rate;
  }
}
