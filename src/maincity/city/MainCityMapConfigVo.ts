import type { SystemOpenConfigVo } from '#guide/functionOpen/SystemOpenConfigVo';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';

/** A row of the table of buildings. */
export interface BuildingRow {
  openId: number;
  name: string;
  positionx: number;
  positiony: number;
  pic: number;
  namePosx: number;
  namePosy: number;
  namePic: number;
  nameLockPosx: number;
  nameLockPosy: number;
  isCanUpLv: number;
  isShowDetail: number;
  desc: string;
  isSplit: number;
  type: number;
  sound_id: number;
  building_type: number;
  auto_up_seq: number;
  tipPosx: number;
  tipPosy: number;
  lockPosx: number;
  lockPosy: number;
  progressPosx: number;
  progressPosy: number;
  w: number;
  h: number;
}

/**
 * Two values of `isCanUpLv`. With `FUNCTION`, a tap opens the building's function, and with `MENU` its menu. With any
 * other value, the function opens and gets the building's id.
 */
export const BuildingTap = { FUNCTION: 0, MENU: 2 } as const;

const USUAL_SIZE = 256;

/** A building's place and look. An empty plot has such a record without a name. */
export class MainCityMapConfigVo {
  id = 0;
  /** The function that must be open for the building, one of `SystemIconID`. */
  systemId = 0;
  name = '';
  desc = '';
  /** The building's upper left corner in the scene. All other places are relative to it. */
  posX = 0;
  posY = 0;
  pic = 0;
  picW = USUAL_SIZE;
  picH = USUAL_SIZE;
  /** The number of the building's picture in windows. */
  upLvPic = 0;
  namePosX = 0;
  namePosY = 0;
  nameLockPosX = 0;
  nameLockPosY = 0;
  tipPosx = 0;
  tipPosy = 0;
  lockPosx = 0;
  lockPosy = 0;
  progressPosx = 0;
  progressPosy = 0;
  /** What a tap opens: see `BuildingTap`. */
  isCanUpLv = 0;
  isShowDetail = 0;
  /** 1 if the building stands on a plot. */
  isSplit = 0;
  /** What the building produces, one of `PRODUCE_TYPE`. For the wall, this is its id. */
  type = 0;
  soundId = 0;
  /** The group of automatically upgraded buildings to which this one belongs, and the place in their order. */
  buildingType = 0;
  autoUpSeq = 0;
  /** The plot on which the map shows the building. */
  resBuildPosId = 0;

  parseData(id: number, row: Partial<BuildingRow>): this {
    this.id = id;
    this.systemId = row.openId ?? 0;
    this.name = row.name ?? '';
    this.desc = row.desc ?? '';
    this.posX = row.positionx ?? 0;
    this.posY = row.positiony ?? 0;
    this.pic = row.pic ?? 0;
    this.picW = row.w || USUAL_SIZE;
    this.picH = row.h || USUAL_SIZE;
    this.upLvPic = row.namePic ?? 0;
    this.namePosX = row.namePosx ?? 0;
    this.namePosY = row.namePosy ?? 0;
    this.nameLockPosX = row.nameLockPosx || this.namePosX;
    this.nameLockPosY = row.nameLockPosy || this.namePosY;
    this.tipPosx = row.tipPosx ?? 0;
    this.tipPosy = row.tipPosy ?? 0;
    this.lockPosx = row.lockPosx ?? 0;
    this.lockPosy = row.lockPosy ?? 0;
    this.progressPosx = row.progressPosx ?? 0;
    this.progressPosy = row.progressPosy ?? 0;
    this.isCanUpLv = row.isCanUpLv ?? 0;
    this.isShowDetail = row.isShowDetail ?? 0;
    this.isSplit = row.isSplit ?? 0;
    this.type = row.type ?? 0;
    this.soundId = row.sound_id ?? 0;
    this.buildingType = row.building_type ?? 0;
    this.autoUpSeq = row.auto_up_seq ?? 0;
    return this;
  }

  get openConfigVo(): SystemOpenConfigVo | null {
    return SystemOpenManager.getInstance().getSystempOpenConfigVo(this.systemId);
  }

  /** Whether the building is open. One without a function is open from the start. */
  get isOpened(): boolean {
    return this.openConfigVo?.isOpened ?? true;
  }
}
