/*
 * Draws one row of an attribute list. The type decides the name and the format of the value. If it
 * is an aptitude, the value also picks the bar's picture, the grade after the number and the bar's
 * length.
 */
import { param } from '#core/config/param';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';
import { AttConst } from '../att/AttConst';
import type { AttMsgVo } from '../att/messages';
import { HeroParam } from '../own/HeroParam';
import { HeroUtil } from '../own/HeroUtil';
import { isAptitude } from './attributeValues';

const BAR_WIDTH = 214;

/** A row with an attribute. An aptitude also has a bar and a grade. */
export class HeroPropertyItem extends BaseItemRenderer<AttMsgVo> {
  gTxtName: Label;
  gTxtValue: Label;
  gGroupBar: Group;
  gBar: Image;

  constructor() {
    super('skins.heroPropertyItem');
  }

  protected override drawRow(attribute: AttMsgVo): void {
    const {
      value,
      type: { value: type },
    } = attribute;
    const bar = isAptitude(type) ? HeroUtil.getProgressUrlByHeroAptitude(value) : null;
    this.gTxtName.text = AttConst.getAttName(type);
    this.gTxtValue.htmlText =
      AttConst.getAttValue(type, value, null, 24, '') + (bar ? HeroUtil.getHeroAptitudeGrade(value) : '');
    // This is set both ways, so a row that drew an aptitude before hides its bar for a plain
    // attribute. The old picture and width then stay behind unseen.
    this.gGroupBar.visible = bar !== null;
    if (!bar) return;
    const [[x, y, width, height], source] = bar;
    this.gBar.source = source;
    this.gBar.scale9Grid = { x, y, width, height };
    // The length is a share of the full aptitude, capped at the whole bar. If the parameter were
    // 200, a value of 50 would give 53.5 and one of 300 would stay at 214.
    this.gBar.width = BAR_WIDTH * Math.min(1, value / param(HeroParam.FULL_APTITUDE));
  }
}
