/*
 * Presents the opponents of a fight with head, name, result and losses. FightVersus takes the
 * heads from the request and the names from the fight, and hands each side its own statistics. The
 * defender gets the opposite of isWin, so exactly one side bears the mark of victory.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HeadGrid } from '#ui/head/HeadGrid';
import type { HeadGridVo } from '#ui/head/HeadGridVo';
import type { Label } from '#ui/text/Label';
import type { FightStatisticsRequest } from '../../data/events';
import type { FightStatisticsSideVo } from '../../data/statistics';
import { attackerFace, defenderFace } from '../../hud/faces';

const TEXT_LOSSES = 7204002;
const TEXT_ATTACKER = 7204003;
const TEXT_DEFENDER = 7204004;

/** One of the two sides of a fight. */
export class FightVersusSide extends BaseContainer {
  gImgMark: Image;
  gTxtName: Label;
  gTxtLosses: Label;
  private readonly gHead = this.addChildAt(new HeadGrid(), 0);

  constructor() {
    super('skins.fightVersusSide');
    // Centres the head: a side 200 wide with a head of 80 puts it at 60.
    this.gHead.x = (this.width - this.gHead.width) / 2;
  }

  show(name: string, head: HeadGridVo, hasWon: boolean, { heroStatistics }: FightStatisticsSideVo): void {
    // Only heroes count here; pets and god weapons have no part in the sum. Losses of 120 and 30
    // give 150, and an empty list gives 0.
    const losses = heroStatistics.reduce((sum, { dead }) => sum + dead, 0);
    this.gHead.setData(head.headId, head.vipLevel, 0, head.headFrame, head.level);
    this.gImgMark.source = hasWon ? 'fight_result_json.mark_win_png' : 'fight_result_json.mark_lose_png';
    this.gTxtName.text = name;
    this.gTxtLosses.htmlText = LanguageUtil.getLanguage(TEXT_LOSSES, losses);
  }
}

/** Attacker and defender side by side, with the result and their losses. */
export class FightVersus extends BaseContainer {
  gAttacker: FightVersusSide;
  gDefender: FightVersusSide;

  constructor() {
    super('skins.fightVersus');
  }

  show({ fightVo: fight, attHeadVo, defHeadVo }: FightStatisticsRequest): void {
    const { isWin, statisticsVo } = fight;
    // An empty name also falls back to the general word for the side, which is why this uses ||
    // and not ??.
    const defName = defenderFace(fight).name || LanguageUtil.getLanguage(TEXT_DEFENDER);
    const attName = attackerFace(fight).name || LanguageUtil.getLanguage(TEXT_ATTACKER);
    this.gAttacker.show(attName, attHeadVo, isWin, statisticsVo.attackSide);
    this.gDefender.show(defName, defHeadVo, !isWin, statisticsVo.defenceSide);
  }
}
