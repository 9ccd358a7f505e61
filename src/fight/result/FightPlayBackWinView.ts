import { UrlManager } from '#core/url/UrlManager';
import type { FightVo } from '../data/FightVo';
import { ResultPanel } from './show/ResultPanel';
import { winTitleOf } from './show/titles';
import type { FightVersus } from './statistics/FightVersus';

/** The result view for a replay from the world map that the attacker has won. */
export class FightPlayBackWinView extends ResultPanel {
  gVersus: FightVersus;

  constructor() {
    super('skins.fightPlayBackWinView', UrlManager.getFightAreaResultBg2());
  }

  showPanel(fight: FightVo): void {
    this.gVersus.show(this.statisticsRequest(fight));
    this.present(fight, { isWin: true, source: winTitleOf(fight) });
  }

  protected showContent(): void {
    this.countdown.start();
    this.showButtons();
  }
}
