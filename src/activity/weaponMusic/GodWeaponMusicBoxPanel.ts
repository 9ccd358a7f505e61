/*
 * Shows the awards of one box of the weapon music event, and claims them by sending an event with
 * the box's id.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RewardBoxView } from '../shared/RewardBoxView';
import { GodWeaponMusicManager } from './GodWeaponMusicManager';

const TEXT_NEEDS = 7731500;
const TEXT_LOCKED = 996153;

/** The awards of a box on the progress bar. */
export class GodWeaponMusicBoxPanel extends RewardBoxView {
  setData(id: number): void {
    const stage = GodWeaponMusicManager.getInstance().getStageVoById(id);
    // An id that the current configuration lacks is ignored.
    if (!stage) return;
    this.open({
      ...stage,
      hint: LanguageUtil.getLanguage(TEXT_NEEDS, stage.need),
      lockedHint: LanguageUtil.getLanguage(TEXT_LOCKED),
      claim: () => this.appDispatcher(EventName.REQUEST_GET_GOD_WEAPON_MUSIC_STAGE_AWARD, { id }),
    });
  }
}
