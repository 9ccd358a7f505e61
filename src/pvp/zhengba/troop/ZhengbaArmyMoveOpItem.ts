/*
 * Makes the portrait a button for one city. `setCityId` stores the city and chooses the text by
 * its camp; a tap hands the army and the city to `sendArmy`. Both are read at the time of the tap,
 * so number and city can be set again later.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaSeasonManager } from '../season/ZhengbaSeasonManager';
import { sendArmy } from './sendArmy';
import { ZhengbaArmyHeadItem } from './ZhengbaArmyHeadItem';

const TEXT_GO = 1020052;
const TEXT_ATTACK = 1020053;

/** An army's portrait above a city. A tap sends the army there. */
export class ZhengbaArmyMoveOpItem extends ZhengbaArmyHeadItem {
  private cityId: number;

  protected override configUI(): void {
    super.configUI();
    this.gImgState.visible = false;
    this.onTap(this, () => sendArmy(this.armyInfo, this.cityId));
  }

  setCityId(cityId: number): void {
    const isOurs = ZhengbaManager.getInstance().getCityCamp(cityId) === ZhengbaSeasonManager.getInstance().camp;
    this.cityId = cityId;
    this.setDesc(LanguageUtil.getLanguage(isOurs ? TEXT_GO : TEXT_ATTACK));
  }
}
