/*
 * Draws one skill of a beauty in a list and asks for its upgrade. `drawRow` and `upgrade` both
 * look up the table row for the current level, as that row holds the conditions and the price of
 * the next one. The beauty's own values come from the manager at the time of use, so a tap is
 * judged by her present state and not by the one last drawn.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay, shortFor } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { BeautyHomeManager } from './BeautyHomeManager';
import type { BeautySkillInfoVo } from './records';

const TEXT_LEVEL = 7304118;
const TEXT_LOCKED = 7304119;
const TEXT_AT_TOP = 7304120;
const TEXT_NEEDS = 7304121;
const TEXT_TOO_DISTANT = 7304122;
const TEXT_TOO_GREEN = 7304123;

const text = LanguageUtil.getLanguage;
const manager = () => BeautyHomeManager.getInstance();
const judged = (value: number, isMet: boolean) =>
  HtmlUtil.color(value, isMet ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);

export class BeautyHomeSkillItem extends BaseItemRenderer<BeautySkillInfoVo> {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtDes: Label;
  gTxtNeeds: Label;
  gBtnUpgrade: SimpleButton;

  constructor() {
    super('skins.beautyHomeSkillItem');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnUpgrade, this.upgrade);
  }

  protected override drawRow(skill: BeautySkillInfoVo): void {
    if (!skill) return;
    const { beautyId, id, lvl, isCanUpgrade } = skill;
    // A locked skill has level 0, which may have no row. Then the row of level 1 supplies the
    // name, the description and the needed intimacy.
    const row = this.rowAt(lvl) ?? this.rowAt(lvl + 1);
    const beauty = manager().getBeauty(beautyId);
    if (!row || !beauty) return;
    // With level 5 and no row for level 6 this is false: the button disappears and the text for
    // the top level replaces the price.
    const hasNext = !!this.rowAt(lvl + 1);
    this.gImgIcon.loadByURL(`${UrlManager.ROOT}image/prison/beautySkill/${id}.png`);
    this.gImgIcon.tint = lvl ? 0xffffff : 0x707070;
    this.gTxtName.htmlText = lvl ? text(TEXT_LEVEL, row.skillName, lvl) : row.skillName;
    this.gTxtDes.htmlText = row.skillDesc;
    this.gBtnUpgrade.visible = lvl > 0 && hasNext;
    if (isCanUpgrade) this.gBtnUpgrade.addBubble();
    else this.gBtnUpgrade.removeBubble();

    const intimacy = judged(row.needIntimacy, beauty.intimary >= row.needIntimacy);
    const exp = judged(row.expCost, beauty.beautyExp >= row.expCost);
    // Asking about one item at a time gives each count its own colour; a question about the whole
    // list would colour them all alike.
    const items = row.costItem.map(
      (it) => `${MoneyUtil.getMoneyNameById(it.tid)} ${judged(it.count, !shortFor([it]))}`,
    );
    if (!lvl) this.gTxtNeeds.htmlText = text(TEXT_LOCKED, intimacy);
    else this.gTxtNeeds.htmlText = hasNext ? text(TEXT_NEEDS, intimacy, exp, items.join('　')) : text(TEXT_AT_TOP);
  }

  private rowAt(level: number) {
    return manager().getSkillVoList(this.data.beautyId, this.data.id, level);
  }

  private upgrade(): void {
    const { beautyId, id: skillId, lvl } = this.data;
    const row = this.rowAt(lvl);
    const beauty = manager().getBeauty(beautyId);
    if (!row || !beauty) return;
    // The first unmet condition decides the message. With 90 of 100 intimacy and too little
    // experience, the player only reads about intimacy. The command goes out once intimacy,
    // experience and items all suffice.
    if (beauty.intimary < row.needIntimacy) Message.say(TEXT_TOO_DISTANT);
    else if (beauty.beautyExp < row.expCost) Message.say(TEXT_TOO_GREEN);
    else if (canPay(row.costItem)) this.appDispatcher(EventName.BEAUTY_HOME_SKILL_UPGRADE, { beautyId, skillId });
  }
}
