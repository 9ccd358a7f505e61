/*
 * Shows a lost fight with the statistics of both sides, and offers three ways to become stronger.
 * The constructor binds the buttons once, while `show` fills in what differs between fights and
 * then calls `present`. `showContent` starts the countdown and shows the buttons without waiting
 * for anything.
 */
import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { mayUse } from '#guide/functionOpen/mayUse';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { FightController } from '../control/FightController';
import type { FightVo } from '../data/FightVo';
import { ResultPanel } from './show/ResultPanel';
import { failTitleOf } from './show/titles';
import type { FightVersus } from './statistics/FightVersus';

const TEXT_DEFENDED = 7204013;
const TEXT_OVERRUN = 7204018;
const WAY_LABEL_Y = 108;

/** The defeat view of all modes, with hints for becoming stronger. */
export class FightResultFailView extends ResultPanel {
  gVersus: FightVersus;
  gGroupWays: Group;
  gGroupReplay: Group;
  gTxtOutcome: Label;
  gBtnHeroes: SimpleButton;
  gBtnTeam: SimpleButton;
  gBtnRecruit: SimpleButton;

  constructor() {
    super('skins.fightResultFailView', UrlManager.getFightResultBg3());
    this.offer(this.gBtnHeroes, SystemIconID.MAIN_HERO, () => this.appDispatcher(EventName.SHOW_HERO_ENTER_PANEL));
    // `showTeam` may be unset; a tap then closes the view and does nothing more. The button
    // depends on the same system as the one for heroes.
    this.offer(this.gBtnTeam, SystemIconID.MAIN_HERO, () => FightController.getInstance().showTeam?.());
    this.offer(this.gBtnRecruit, SystemIconID.HERO_PARTY, () => HandlerUtil.doHandler(HandlerType.OPEN_HERO_PARTY));
  }

  show(fight: FightVo): void {
    this.gVersus.show(this.statisticsRequest(fight));
    // In a replay the loser may be another player, who needs no hints.
    this.gGroupWays.visible = !fight.isFightReplay;
    // Exactly one of the two groups is visible: the hints after a fight of one's own, the other
    // group in a replay.
    this.gGroupReplay.visible = fight.isFightReplay;
    // This view also opens for a defender who has lost.
    this.gTxtOutcome.text = LanguageUtil.getLanguage(fight.isWin ? TEXT_OVERRUN : TEXT_DEFENDED);
    // `isWin` is fixed to false, since `fight.isWin` can be true here: it then means that the
    // attacker has won and the viewer has lost as defender.
    this.present(fight, { isWin: false, source: failTitleOf(fight) });
  }

  protected showContent(): void {
    this.countdown.start();
    this.showButtons();
  }

  /**
   * The permission is checked at each tap, not when the button is bound, so a system that opens
   * later works without a new view. If it is refused, the view stays open. Otherwise the view
   * closes before `go` opens the next window.
   */
  private offer(button: SimpleButton, systemId: number, go: () => void): void {
    button.setLabelY(WAY_LABEL_Y);
    this.onTap(button, () => {
      if (!mayUse(systemId)) return;
      this.close();
      go();
    });
  }
}
