/*
 * Extends the ranked result for challenges of several fights by a row for each fight and a total
 * of wins. `showChallenge` builds these parts from its argument and then hands over to the base
 * class, which stores the challenge and presents the title. The total and the rows are told from
 * the attacker's side, while the title follows the player's side.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { FightVo } from '#fight/data/FightVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { verdictOf } from './PlaybackResultView';
import { type Challenge, RankedResultView } from './RankedResultView';

const TEXT_FIGHT = 32454;
const ROW_PITCH = 56;

class SeriesResultRow extends BaseContainer {
  gLblFightName: Label;
  gImgLResult: Image;
  gImgRResult: Image;
  gBtnStatistics: SimpleButton;

  constructor(fight: FightVo, index: number, showStatistics?: () => void) {
    super('skins.seriesResultRow');
    // Rows are placed by hand: the third one, index 2, lies at 112.
    this.y = index * ROW_PITCH;
    this.gLblFightName.text = LanguageUtil.getLanguage(TEXT_FIGHT, index + 1);
    this.gImgLResult.source = verdictOf(fight.isWin);
    this.gImgRResult.source = verdictOf(!fight.isWin);
    // The button needs both a view that offers statistics and a fight that has them.
    this.gBtnStatistics.visible = !!showStatistics && fight.hasStatistics;
    if (showStatistics) this.onTap(this.gBtnStatistics, showStatistics);
  }
}

/** The result view for a challenge with several fights. It shows the winner of each. */
export class SeriesResultView extends RankedResultView {
  gLblWins: Label;
  gGroupResult: Group;

  constructor(
    skinName = 'skins.seriesResultView',
    private readonly offersStatistics = true,
  ) {
    super(skinName);
  }

  override showChallenge(challenge: Challenge): this {
    const { fights } = challenge;
    const attackerWins = fights.filter(({ isWin }) => isWin).length;
    // The attacker's wins stand on the left: two wins in three fights give "2 : 1", even if the
    // player defended.
    this.gLblWins.text = `${attackerWins} : ${fights.length - attackerWins}`;
    // The view may be used again, so old rows are removed and the list is scrolled back to its
    // top.
    this.gGroupResult.removeChildren();
    this.gGroupResult.scrollV = 0;
    fights.forEach((fight, index) => {
      const showStatistics = this.offersStatistics ? () => this.showStatistics(fight) : undefined;
      this.gGroupResult.addChild(new SeriesResultRow(fight, index, showStatistics));
    });
    return super.showChallenge(challenge);
  }

  protected override get grade(): number {
    // A series in which one side won every fight takes the first title, 3 : 0 for example. A mixed
    // one such as 2 : 1 takes the second. An empty series has 0 wins and takes the first.
    return [0, this.challenge.fights.length].includes(this.winCount) ? 0 : 1;
  }
}
