/*
 * Shows a victory with a line of text, the awards and, if the mode offers one, a button for the
 * next fight. `showPanel` stores its arguments before it calls `present`, because `showContent`
 * takes the mode's data from the fields. The buttons wait for the callback of the award row.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import type { FightVo } from '../data/FightVo';
import type { ComFightSuccessVo } from './ComFightSuccessVo';
import type { AwardRow } from './show/AwardRow';
import { ResultPanel } from './show/ResultPanel';
import { winTitleOf } from './show/titles';

const TEXT_REPLAY_OVER = 59082;
const TEXT_WON = 7204001;

/** The victory view for bosses, towers and dungeons, and for every mode without a view of its own. */
export class ComFightSuccessView extends ResultPanel {
  gGruopRank: Group;
  gChallengeTxt: Label;
  gLblDesc: Label;
  gAwards: AwardRow;
  declare gBtnNext: SimpleButton;

  protected gSuccessVo: ComFightSuccessVo | null = null;
  protected gIsReplay = false;

  constructor(skinName = 'skins.comFightSuccessView') {
    super(skinName, UrlManager.getFightAreaResultBg2());
    this.onTap(this.gBtnNext, this.goOn);
  }

  showPanel(fight: FightVo | null, success: ComFightSuccessVo | null, isReplay = false): void {
    this.gSuccessVo = success;
    this.gIsReplay = isReplay;
    this.present(fight, { isWin: true, source: winTitleOf(fight) });
  }

  protected override clear(): void {
    super.clear();
    this.gAwards.clear();
    // The group and the description are hidden here and made visible again in `showContent`, so
    // nothing of an earlier battle shows in between.
    this.gGruopRank.visible = false;
    this.gLblDesc.visible = false;
  }

  protected showContent(): void {
    // A replay drops the mode's data altogether: no awards, no label and no button for the next
    // fight, and the text is always the one for a finished replay.
    const success = this.gIsReplay ? null : this.gSuccessVo;
    const awards = success?.awardList ?? [];
    this.countdown.start();
    this.gGruopRank.visible = true;
    this.gChallengeTxt.htmlText =
      success?.tips || LanguageUtil.getLanguage(this.gIsReplay ? TEXT_REPLAY_OVER : TEXT_WON);
    this.gLblDesc.visible = !awards.length;
    this.gBtnNext.label = success?.nextBtnLabel ?? '';
    // The argument is true only if there is at least one award and the mode has given a function.
    this.gAwards.show(awards, () => this.showButtons(awards.length > 0 && !!success?.nextBtnFun));
  }

  private goOn(): void {
    // The data is held in a local variable, so the call at the end doesn't depend on what closing
    // does to the field. The mode's function runs last, after the view has closed and the map's
    // reset has been sent.
    const { gSuccessVo: success } = this;
    this.isEnterNext = true;
    this.close();
    this.appDispatcher(EventName.RESET_FIGHT_MAP);
    success?.nextBtnFun?.call(success.funThisObject, success.funParam);
  }
}
