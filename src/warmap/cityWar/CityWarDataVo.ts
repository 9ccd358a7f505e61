import type { CityWarDataMsgVo } from './messages';

/** An attack on a player's city, which both camps may strengthen until its `battleTime`. */
export class CityWarDataVo {
  readonly battleTime: number;
  readonly atkHp: number;
  readonly atkId: string;
  readonly atkName: string;
  readonly atkCamp: number;
  readonly atkPosX: number;
  readonly atkPosY: number;
  readonly atkHelpTimes: number;
  readonly defHp: number;
  readonly defId: string;
  readonly defName: string;
  readonly defCamp: number;
  readonly defPosX: number;
  readonly defPosY: number;
  readonly defHelpTimes: number;
  readonly defCityLv: number;
  readonly citySkinId: number;
  readonly cityPlateId: number;

  constructor(war: CityWarDataMsgVo) {
    this.battleTime = war.battleTime;
    this.atkHp = war.atkHp;
    this.atkId = war.atkId.toString();
    this.atkName = war.atkName;
    this.atkCamp = war.atkCamp.value;
    this.atkPosX = war.atkPosX.value;
    this.atkPosY = war.atkPosY.value;
    this.atkHelpTimes = war.atkHelpTimes.value;
    this.defHp = war.defHp;
    this.defId = war.defId.toString();
    this.defName = war.defName;
    this.defCamp = war.defCamp.value;
    this.defPosX = war.defPosX.value;
    this.defPosY = war.defPosY.value;
    this.defHelpTimes = war.defHelpTimes.value;
    this.defCityLv = war.defCityLv.value;
    this.citySkinId = war.citySkinId.value;
    this.cityPlateId = war.cityPlateId.value;
  }

  /** The calls for help that the side of this camp has made. */
  helpTimesOf(camp: number): number {
    return camp === this.atkCamp ? this.atkHelpTimes : this.defHelpTimes;
  }
}
