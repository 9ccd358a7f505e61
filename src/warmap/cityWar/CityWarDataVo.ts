import { fillFrom } from '#core/wire/values';
import type { CityWarDataMsgVo } from './messages';

/** An attack on a player's city, which both camps may strengthen until its `battleTime`. */
export class CityWarDataVo {
  readonly battleTime: number = 0;
  readonly atkHp: number = 0;
  readonly atkId: string = '';
  readonly atkName: string = '';
  readonly atkCamp: number = 0;
  readonly atkPosX: number = 0;
  readonly atkPosY: number = 0;
  readonly atkHelpTimes: number = 0;
  readonly defHp: number = 0;
  readonly defId: string = '';
  readonly defName: string = '';
  readonly defCamp: number = 0;
  readonly defPosX: number = 0;
  readonly defPosY: number = 0;
  readonly defHelpTimes: number = 0;
  readonly defCityLv: number = 0;
  readonly citySkinId: number = 0;
  readonly cityPlateId: number = 0;

  constructor(war: CityWarDataMsgVo) {
    fillFrom(this, war);
  }

  /** How often this camp's side has called for help. */
  helpTimesOf(camp: number): number {
    return camp === this.atkCamp ? this.atkHelpTimes : this.defHelpTimes;
  }
}
