import { RoleManager } from '#player/role/RoleManager';
import { LumEvent } from '../bus/LumEvent';
import { param } from '../config/param';
import { isNormalResPoint } from '../const/MapType';
import { GameManager } from '../state/GameManager';
import { Manager } from '../state/Manager';
import { type NewcomerBuffRow, NewcomerBuffVo } from './NewcomerBuffVo';

/** The scenes, of which one is shown at a time. */
export enum Scene_Type {
  MAINCITY_MAP = 1,
  /** The campaign's cities. */
  COPYCITY_MAP,
  FIGHT_MAP,
  WARWORLD_MAP,
  /** The season contest. */
  ZHENGBA,
}

/** The parts of a battle's result that decide whether its window opens by itself. */
interface MapResult {
  /** The `MapType` of the tile that was attacked. */
  readonly type: number;
  readonly result: number;
  readonly targetName: string;
}

/** The system parameter with the seconds for which new players have their advantages. */
const PARAM_BUFF_TIME = 1176;

/** Knows which scene is shown, and the advantages of new players. */
export class SceneManager extends Manager {
  static readonly SCENE_CHANGE = 'SCENE_CHANGE';

  private gSceneId = 0;
  private buffs: readonly NewcomerBuffVo[] = this.kept([]);

  /** The scene that is shown. Each scene sets this when it opens; 0 before the first. */
  get sceneId(): Scene_Type | 0 {
    return this.gSceneId;
  }

  set sceneId(value: Scene_Type | 0) {
    if (value === this.gSceneId) return;
    this.gSceneId = value;
    this.dispatchEvent(new LumEvent(SceneManager.SCENE_CHANGE));
  }

  inMainCityMap(): boolean {
    return this.gSceneId === Scene_Type.MAINCITY_MAP;
  }

  inCopyCityMap(): boolean {
    return this.gSceneId === Scene_Type.COPYCITY_MAP;
  }

  inFightMap(): boolean {
    return this.gSceneId === Scene_Type.FIGHT_MAP;
  }

  inWarWorldMap(): boolean {
    return this.gSceneId === Scene_Type.WARWORLD_MAP;
  }

  inZhengbaMap(): boolean {
    return this.gSceneId === Scene_Type.ZHENGBA;
  }

  /**
   * Whether the window with the result of an attack may open by itself now. It never opens for a resource point that
   * had no defenders.
   */
  canShowMapResultView({ type, result, targetName }: MapResult): boolean {
    if (!this.inMainCityMap() && !this.inWarWorldMap()) return false;
    return !(isNormalResPoint(type) && result === 0 && targetName === '');
  }

  parseData(table: Readonly<Record<string, NewcomerBuffRow>>): void {
    const types = Object.keys(table).map(Number);
    this.buffs = types
      .sort((a, b) => a - b)
      .map((type) => Object.assign(new NewcomerBuffVo(), table[String(type)], { type }));
  }

  getNewcomerBuffList(): readonly NewcomerBuffVo[] {
    return this.buffs;
  }

  getNewcomerBuffVo(type: number): NewcomerBuffVo | null {
    return this.buffs.find((buff) => buff.type === type) ?? null;
  }

  /** The seconds for which the player still has the advantages of new players. At 0 or below, they have ended. */
  get leftBuffTime(): number {
    const time = param(PARAM_BUFF_TIME);
    return RoleManager.selfPlayerVo.createRoleTime + time - GameManager.getInstance().clientTime;
  }
}
