import { cityLevel } from '#maincity/level/cityLevel';
import { OpenConditionType } from './OpenConditionType';
import { progress } from './progress';

/** A row of the table of functions. */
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
  /** The main-city level that it needs. */
  level: number;
  /** One of `OpenConditionType`, and what that one asks for. */
  conditionType: number;
  conditionValue: number;
  /** Tells the player what opens it. */
  conditionDes: string;
  name: string;
  systemDes: string;
  /** The jump (`HandlerType`) that leads to its screen. */
  handlerType: number;
  isPreview: boolean;
  /** Its icon is there before it opens. */
  isShow: boolean;
  picId: number;
  buildingId: number;
  /** The group of icons that it is folded into; 0 for none. */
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

  /** Worked out anew each time, since nothing tells when a function opens. */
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
        // Tasks lead through the game in their own order, whatever the level.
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
