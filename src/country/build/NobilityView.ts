/*
 * Compares the player's present rank with the next one and requests the promotion. On opening and
 * on each change of his title level or experience, refresh reads the rank from RoleManager and the
 * configurations from CampSystemManager and redraws everything. The top rank has no next one, so
 * each part that looks ahead has a second form for that case. A tap on the promotion button goes
 * through rise, whose success shows up as the same level event that redraws the window.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { iconUrlOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { CampSystemManager } from '../nation/CampSystemManager';
import { C_NOBILITY_UPGRADE } from '../nation/messages';

const TITLE = 7604003;
const TEXT_YIELD = 7604041;
const TEXT_SHORT = 7604042;
const TEXT_RISEN = 7604043;
const TEXT_NEXT = 7604045;
const TEXT_TOP_LEVEL = 994189;
/**
 * The parts are numbered from 0 to 3, and refresh builds their names from the index. Further
 * bonuses of a rank are cut off, as there is no part to show them.
 */
const BONUS_ROWS = 4;

/** The window with the player's rank of nobility, its bonuses, and the promotion to the next rank. */
export class NobilityView extends PopPanel {
  /**
   * These signatures let refresh reach a part by a name with a number, such as gTxtNow2.
   */
  [part: `gImgBonus${number}`]: Image;
  [part: `gTxt${'Bonus' | 'Now' | 'Then'}${number}`]: Label;
  gImgCrest: Image;
  gTxtName: Label;
  gTxtNext: Label;
  gTxtExp: Label;
  gBarExp: ProgressBar;
  gBtnDonate: SimpleButton;
  gBtnRise: SimpleButton;

  constructor() {
    super('skins.nobilityView', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnRise, this.rise);
    this.onTap(this.gBtnDonate, () => {
      this.close();
      this.appDispatcher(EventName.OPEN_COUNTRY_BUILD_VIEW);
    });
  }

  override active(): void {
    super.active();
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.TITLE_LV_UPDATE, this.refresh);
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.TITLE_EXP_UPDATE, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { titledLvl, titledExp } = RoleManager.selfPlayerVo;
    const nobility = CampSystemManager.getInstance();
    // There may be no configuration for the player's level. The name is then empty and each
    // present bonus is shown as +0%.
    const now = nobility.getNobilityCFG().get(titledLvl);
    const next = nobility.nextNobility;
    this.gImgCrest.loadByURL(UrlManager.getNobilityCrestUrl(titledLvl));
    this.gTxtName.text = now?.name ?? '';
    this.gTxtNext.text = next ? LanguageUtil.getLanguage(TEXT_NEXT, next.name) : '';
    this.gTxtExp.text = next ? `${titledExp}/${next.exp}` : LanguageUtil.getLanguage(TEXT_TOP_LEVEL);
    // The bar takes a percentage: 300 of 1200 needed points give 25. At the top rank it is simply
    // full, since there is nothing to divide by.
    this.gBarExp.value = next ? (100 * titledExp) / next.exp : 100;
    this.gBtnRise.enabled = this.gBtnRise.marked = nobility.canRise;
    // The rows follow the next rank, so a bonus that is new there is listed too. The present value
    // is found by type and not by position. If a type has 6 now and 10 next, the row reads +6% and
    // → +10%; at the top rank the rows come from the present one and the second text is empty.
    for (const [i, { type, val }] of ((next ?? now)?.addAtt ?? []).slice(0, BONUS_ROWS).entries()) {
      this[`gImgBonus${i}`].loadByURL(iconUrlOf(type));
      this[`gTxtBonus${i}`].text = LanguageUtil.getLanguage(TEXT_YIELD, MoneyUtil.getMoneyNameById(type));
      this[`gTxtNow${i}`].text = `+${now?.addAtt.find((bonus) => bonus.type === type)?.val ?? 0}%`;
      this[`gTxtThen${i}`].text = next ? `→ +${val}%` : '';
    }
  }

  private rise(): void {
    // The next rank is read before the request. After the promotion the manager's nextNobility
    // would already be the one above, and the message would name the wrong rank.
    const { canRise, nextNobility } = CampSystemManager.getInstance();
    if (!canRise) {
      Message.say(TEXT_SHORT);
      return;
    }
    attempt(C_NOBILITY_UPGRADE)
      .until(RoleManager.selfPlayerVo, SelfPlayerVo.TITLE_LV_UPDATE)
      .done(() => Message.say(TEXT_RISEN, nextNobility?.name));
  }
}
