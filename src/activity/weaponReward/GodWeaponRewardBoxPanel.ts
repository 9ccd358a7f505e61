/*
 * Shows the awards of a box on the weapon reward board. The kind and the id pick the box, and
 * whether it was found as a stage then decides both the hint and the event that claims it.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RewardBoxView } from '../shared/RewardBoxView';
import { BoxKind } from './board';
import { GodWeaponRewardManager } from './GodWeaponRewardManager';

const TEXT_LINE = 7731511;
const TEXT_STAGE = 7731512;
const TEXT_LOCKED = 996153;

const text = LanguageUtil.getLanguage;
const board = () => GodWeaponRewardManager.getInstance();

/** The window with the awards of a box, either for one line or for a number of lines. */
export class GodWeaponRewardBoxPanel extends RewardBoxView {
  setData(type: number, id: number): void {
    const stage = type === BoxKind.STAGE ? board().getStageCfgVo(id) : undefined;
    const box = stage ?? board().getLineCfgVo(id);
    if (!box) return;
    // Stages and lines are claimed by different requests, so the event must match the list from
    // which the box came.
    const request = stage
      ? EventName.REQUEST_GET_GOD_WEAPON_REWARD_STAGE_AWARD
      : EventName.REQUEST_GET_GOD_WEAPON_REWARD_LINE_AWARD;
    this.open({
      ...box,
      hint: stage ? text(TEXT_STAGE, stage.need) : text(TEXT_LINE),
      lockedHint: text(TEXT_LOCKED),
      claim: () => this.appDispatcher(request, { id }),
    });
  }
}
