/*
 * Opens the view that ends a fight, using the mode's own showWin or showDefeat where it has one
 * and a common panel otherwise.
 */
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { FightType } from '../data/enums';
import type { FightVo } from '../data/FightVo';
import { fightModeOf, type ResultView } from '../data/fightModes';

const WITHOUT_RESULT: readonly number[] = [FightType.FIGHT_TREASURE_BOX, FightType.GUIDE_BATTLE];

/** Opens the result view for one side of the fight. Null for a type of fight without one. */
export function openResultView(type: number, fight: FightVo, isDefence = false): ResultView | null {
  if (WITHOUT_RESULT.includes(type)) return null;
  const { showWin = showCommonWin, showDefeat = showCommonDefeat } = fightModeOf(type);
  // isWin is told from the attacking side, so a defender gets the opposite: a won fight with
  // isDefence gives true !== true, hence the defeat view.
  return fight.isWin !== isDefence ? showWin(fight) : showDefeat(fight);
}

function showCommonWin(fight: FightVo): ResultView | null {
  const view = PopPanelManager.creatPanel('ComFightSuccessView');
  view?.showPanel(fight, null, fight.isFightReplay);
  return view;
}

function showCommonDefeat(fight: FightVo): ResultView | null {
  const view = PopPanelManager.creatPanel('fight.FightResultFailView');
  view?.show(fight);
  return view;
}
