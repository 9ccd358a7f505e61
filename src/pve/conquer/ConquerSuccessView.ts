import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { FightVo } from '#fight/data/FightVo';
import { ComFightSuccessView } from '#fight/result/ComFightSuccessView';
import type { ComFightSuccessVo } from '#fight/result/ComFightSuccessVo';
import { ConquerManager } from './ConquerManager';
import { TOP_OF_ROAD } from './records';

const TEXT_NO_AWARDS = 9010;

export class ConquerSuccessView extends ComFightSuccessView {
  private gFloor = 1;
  private gSort = 1;

  constructor() {
    super();
    this.gLblDesc.text = LanguageUtil.getLanguage(TEXT_NO_AWARDS);
  }

  override showPanel(
    fight: FightVo | null,
    success: ComFightSuccessVo | null,
    isReplay = false,
    floor = 0,
    sort = 0,
  ): void {
    this.gFloor = floor;
    this.gSort = sort;
    super.showPanel(fight, success, isReplay);
  }

  /**
   * Closing ends the fight and opens the floor again. The choice of a soul weapon opens after that, so that it lies on
   * top.
   */
  protected override confirm(): void {
    super.confirm();
    if (this.gSort === TOP_OF_ROAD && ConquerManager.getInstance().getIsCanSelectSoulWeapon(this.gFloor))
      this.appDispatcher(EventName.OPEN_SELECT_SOUL_WEAPON_PANEL);
  }
}
