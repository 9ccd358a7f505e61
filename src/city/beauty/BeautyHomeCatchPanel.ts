/*
 * Shows the player's renown, the captives he holds against his limit, and the bonus they give.
 * BeautyHomeManager owns the list; the page reads it again on opening and whenever the manager
 * announces a change. Renown has its own event and is redrawn apart from the list.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { PopTabView } from '#ui/base/PopTabView';
import { LumScroller } from '#ui/list/LumScroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { BeautyHomeCatchItem } from './BeautyHomeCatchItem';
import { BeautyHomeManager } from './BeautyHomeManager';
import { BeautyParam } from './rows';

const TEXT_EMPTY = 30313;
const TEXT_RENOWN = 30314;
const TEXT_HELD = 30315;
const TEXT_BONUS = 30316;
const [GREEN, RED] = [ColorUtil.GREEN_STR, ColorUtil.RED_STR];

const text = LanguageUtil.getLanguage;

/** The page with the beauties of other players whom this player holds. */
export class BeautyHomeCatchPanel extends PopTabView {
  gTxtRenown: Label;
  gTxtHeld: Label;
  gTxtBonus: Label;
  private gList: LumScroller;

  constructor() {
    super('skins.beautyHomeCatchPanel');
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(BeautyHomeCatchItem, 640, 794, 0, 10, 18, 10));
    this.gList.anchors = { top: 148, bottom: 143 };
  }

  override active(): void {
    super.active();
    // Only the opening of the page asks for the list from its start. An update, such as the one
    // after a question, passes false so that the player is not sent back to the top.
    this.listen(EventName.UPDATE_BEAUTY_HOME_MADE_VIEW, () => this.refresh(false));
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.UPDATE_RENOWN, this.showRenown);
    this.showRenown();
    this.refresh(true);
  }

  private showRenown(): void {
    this.gTxtRenown.htmlText = text(TEXT_RENOWN, RoleManager.selfPlayerVo.renown);
  }

  private refresh(fromStart: boolean): void {
    const manager = BeautyHomeManager.getInstance();
    const held = manager.getArrestBeautyInfoVoList();
    const [count, limit] = [held.length, manager.arrestLimit];
    // The parameter is in hundredths of a percent for each captive: with a value of 150, three
    // captives give 450 / 100, shown as +4.5%.
    const bonus = (count * param(BeautyParam.HELD_BONUS)) / 100;
    this.gList.updateData(held, fromStart || !count);
    BeautyTipsManager.showIfNone(this, count, TEXT_EMPTY);
    // Green means there is room for another captive. At the limit, for example 5/5, the count is
    // already red.
    this.gTxtHeld.htmlText = text(TEXT_HELD, HtmlUtil.color(`${count}/${limit}`, count < limit ? GREEN : RED));
    this.gTxtBonus.htmlText = text(TEXT_BONUS, HtmlUtil.color(`+${bonus}%`, GREEN));
  }
}
