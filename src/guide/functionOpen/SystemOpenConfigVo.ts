import { cityLevel } from '#maincity/level/cityLevel';
import { OpenConditionType } from './OpenConditionType';
import { progress } from './progress';

/** A row of the table `functionOpen`. */
export interface SystemOpenRow {
  fun_id: number;
  level: number;
  type: number;
  type_value: number;
  type_des: string;
  name: string;
  des: string;
  jump_id: number;
  isPreview: number;
  isShow: number;
  pic: number;
  building_id: number;
  ascription: number;
  lvl_up_preview: number;
  seq: number;
}

/** A function of the game: when it opens, and how it is shown. */
export class SystemOpenConfigVo {
  tempId: number;
  /** One of `SystemIconID`. */
  systemId: number;
  /** The level of the main city that the function needs. */
  level: number;
  /** An `OpenConditionType`, and the city, level or task that it asks for. */
  conditionType: number;
  conditionValue: number;
  /** The text that tells the player how to open the function. */
  conditionDes: string;
  name: string;
  systemDes: string;
  /** The `HandlerType` of the function's screen. */
  handlerType: number;
  isPreview: boolean;
  /** True if the icon is shown before the function opens. */
  isShow: boolean;
  picId: number;
  buildingId: number;
  /** The group in which the icon is collected; 0 if it stands alone. */
  classifyId: number;
  lvlUpPreview: boolean;
  sortId: number;

  setData(key: number | string, row: Partial<SystemOpenRow>): void {
    this.tempId = Number(key);
    this.systemId = row.fun_id ?? 0;
    this.level = row.level ?? 0;
    this.conditionType = row.type ?? 0;
    this.conditionValue = row.type_value ?? 0;
    this.conditionDes = row.type_des ?? '';
    this.name = row.name ?? '';
    this.systemDes = row.des ?? '';
    this.handlerType = row.jump_id ?? 0;
    this.isPreview = row.isPreview === 1;
    this.isShow = row.isShow === 1;
    this.picId = row.pic ?? 0;
    this.buildingId = row.building_id ?? 0;
    this.classifyId = row.ascription ?? 0;
    this.lvlUpPreview = row.lvl_up_preview === 1;
    this.sortId = row.seq ?? 0;
  }

  get isNeedClassify(): boolean {
    return this.classifyId > 0;
  }

  /** Checked on each call, since there is no event when a function opens. */
  get isOpened(): boolean {
    const { conditionValue } = this;
    switch (this.conditionType) {
      case OpenConditionType.CITY_PASS:
        return progress.isCityPassed(conditionValue) && this.checkIsLevelEnough();
      case OpenConditionType.MAINCITY_LV: {
        const level = progress.mainBuildingLevel();
        return level > 0 && level >= conditionValue && this.checkIsLevelEnough();
      }
      case OpenConditionType.MAIN_TASK: {
        const task = progress.mainTask();
        // The order of the main tasks decides here, and not the level.
        if (task?.id) return task.id > conditionValue || (task.id === conditionValue && !!task.isFinish);
        return this.checkIsLevelEnough();
      }
      default:
        return this.checkIsLevelEnough();
    }
  }

  checkIsLevelEnough(): boolean {
    return cityLevel() >= this.level;
  }
}
