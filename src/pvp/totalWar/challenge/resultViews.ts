/*
 * Fills the shared result views from the records that the controller stored before the fight: one
 * for a challenge or its replay, one for a round of the knockout.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { FightResult } from '#fight/data/enums';
import { FightManager } from '#fight/data/FightManager';
import { type Combatant, isOwnId } from '../../shared/Combatant';
import { PlaybackResultView } from '../../shared/PlaybackResultView';
import { SeriesResultView } from '../../shared/SeriesResultView';
import type { TotalWarPlayerInfoVo } from '../data/records';
import { totalWar } from '../data/TotalWarManager';
import { GradeBadge } from '../GradeBadge';

const TEXT_GRADE = 14464;

function combatantOf(side: TotalWarPlayerInfoVo | null): Combatant | undefined {
  // Later spreads win, so fields of the face replace those of the same name in `side`. shownScore
  // counts from the start of the grade: 1250 points in a step that begins at 1200 give 50.
  return side ? { ...side, ...side.playerInfo.face, shownScore: totalWar().getShowScore(side.score) } : undefined;
}

export class FightTotalWarChallengeResultView extends SeriesResultView {
  private readonly gGrade = new GradeBadge();

  constructor() {
    super();
    this.gGrade.scale.set(0.36);
    this.gGroupBg.addChild(this.gGrade).position.set(118, 20);
  }

  showPanel(): this {
    const { attacker, defender, itemList } = totalWar().fightTotalWarResultVo;
    return this.showChallenge({
      attacker: combatantOf(attacker),
      defender: combatantOf(defender),
      isAttacker: !isOwnId(defender?.playerInfo.playerId ?? ''),
      fights: FightManager.getInstance().fightVoArray,
      awards: itemList,
    });
  }

  protected override showRank({ score, oldScore }: Combatant): void {
    this.gLblRank.htmlText = LanguageUtil.getLanguage(TEXT_GRADE) + totalWar().getFullGradeName(score);
    this.gGrade.score = score;
    // The arrow follows the grade and not the score, so points won within the same sub-grade give
    // 0.
    this.showArrow(totalWar().gradeRise(oldScore, score));
  }
}

export class FightTotalWarTopPlaybackResultView extends PlaybackResultView {
  showPanel(): this {
    // Without a stored round all three values are undefined, and the attacker doesn't count as the
    // winner.
    const { attacker, defender, result } = totalWar().fightTotalWarTopPlaybackResultVo ?? {};
    return this.showDuel({
      attacker: attacker?.face,
      defender: defender?.face,
      hasAttackerWon: result === FightResult.WON,
    });
  }
}
