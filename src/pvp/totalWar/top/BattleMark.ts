/*
 * Switches a match's mark between a countdown, a fighting text and a replay button. `show` can be
 * called again with another match, so it sets every part anew and keeps the match for the button.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import type { TotalWarGroupVo } from '../data/records';

const TEXT_FIGHTING = 14449;

/** Shows the time until a match, or a button that opens its rounds. The origin is its middle. */
export class BattleMark extends BaseContainer {
  gBtnReplay: SimpleButton;
  gImgBattle: Image;
  gTxtCountdown: Label;
  private match?: TotalWarGroupVo;

  constructor() {
    super('skins.totalWarBattleMark');
    this.onTap(this.gBtnReplay, () => this.appDispatcher(EventName.OPEN_TOTAL_WAR_BATTLE_DETAIL_PANEL, this.match));
  }

  /** `onDue` runs if the match begins while this mark is shown. */
  show(match: TotalWarGroupVo | undefined, onDue?: () => void): void {
    const { gTxtCountdown: label } = this;
    const fighting = LanguageUtil.getLanguage(TEXT_FIGHTING);
    this.match = match;
    this.gBtnReplay.visible = !!match?.winner;
    this.gImgBattle.visible = !match?.winner;
    // An old countdown would go on writing to the label, so it is stopped before any new text is
    // set.
    stopCountDown(label);
    if (!match || match.winner) label.htmlText = '';
    else if (GameManager.getInstance().clientTime >= match.battleTime) label.htmlText = fighting;
    else {
      // `onDue` belongs to this branch alone: a match that has already begun when `show` is called
      // gets the text without the call.
      countDown(label, match.battleTime, undefined, () => {
        label.htmlText = fighting;
        onDue?.();
      });
    }
  }
}
