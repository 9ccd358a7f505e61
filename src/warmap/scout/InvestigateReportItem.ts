/*
 * Shows one scouting as a row of the mail, whether the player scouted or was scouted.
 * `isOwnScouting` decides the icon, the sentence and which panel a tap opens, while `otherSideOf`
 * gives the name and the link of the other player. The red bubble follows the unread state that
 * `WarfareManager` keeps for the row's tab and log.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { LinkText } from '#ui/link/LinkText';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { WarfareController } from '../army/WarfareController';
import { WarfareManager } from '../army/WarfareManager';
import { FightLogItemBaseView } from '../report/row/FightLogItemBaseView';
import type { InvestigateMsgVo } from './messages';
import { isOwnScouting, otherSideOf, TEXT_SCOUTED_BY } from './otherSide';

const TEXT_SCOUTED = 1000501;
const TEXT_DETAILS = 59011;

/** A scout's report in the mail. */
export class InvestigateReportItem extends FightLogItemBaseView<InvestigateMsgVo> {
  gResultIcon: Image;
  gTxtTime: Label;
  gTxtDetails: Label;
  private gLine: LinkText;

  constructor() {
    super('skins.investigateReportItemSkin');
    this.gLine = this.addChild(new LinkText(570));
    this.gLine.size = 22;
    this.gLine.lineSpacing = 12;
    this.gLine.position.set(20, 68);
    this.gTxtDetails.htmlText = HtmlUtil.u(LanguageUtil.getLanguage(TEXT_DETAILS));
    // The link has no listener of its own. A tap on it reaches the row, which would open the details twice otherwise.
    this.onTap(this, this.openReport);
  }

  /**
   * Rows can be given another log, so the bubble has to be removed as well as added.
   */
  override refreshBubbleState(): void {
    if (this.isUnread) this.addBubble(this.width - 22, -4);
    else this.removeBubble();
  }

  protected override updateView(): void {
    const log = this.gVo;
    const isOwn = isOwnScouting(log);
    const { name, link } = otherSideOf(log);
    // The function is called without its class below, so `getLanguage` must not use `this`.
    const { getLanguage } = LanguageUtil;
    this.gResultIcon.source = `warMap_json.warMap_InvestigateResult_${isOwn ? 0 : 1}_png`;
    // The sentence for the player's own scouting has separate places for the name and the link.
    // The other has a single place, so both are joined.
    this.gLine.setText(isOwn ? getLanguage(TEXT_SCOUTED, name, link) : getLanguage(TEXT_SCOUTED_BY, name + link));
    this.gTxtTime.text = TimeUtil.getTimeStr(log.lookTime, '/');
    this.refreshBubbleState();
  }

  private get isUnread(): boolean {
    return WarfareManager.getInstance().getFightLogBubbleStateByFightId(this.gTabIndex, this.gVo.id) === 1;
  }

  private openReport(): void {
    const log = this.gVo;
    // The bubble goes at once, without waiting for an answer. A log that was read before sends no
    // event.
    if (this.isUnread) {
      this.removeBubble();
      this.appDispatcher(EventName.SEND_BATTLE_LOG_BUBBLE, [[this.gTabIndex, `${log.id}`]]);
    }
    if (isOwnScouting(log)) WarfareController.getInstance().showInvestigatePanelHandler(log.id);
    else WarfareController.getInstance().showInvestigateSelfPanelHandler(log.id);
  }
}
