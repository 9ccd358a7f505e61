/*
 * Draws one notice as a cell of the list, with the function's name and icon, the goal, and marks
 * for a reward that is ready or taken. The selection has no field of its own: the visibility of
 * `gImgSelected` holds it.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { MapManager } from '#pve/campaign/data/MapManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';
import { SystemOpenManager } from '../functionOpen/SystemOpenManager';
import type { FunctionNoticeVo } from './FunctionNoticeVo';
import { NoticeGoal, NoticeState } from './messages';

const TEXT_CITY = 64205;
/** The text for each `NoticeGoal`. The goals are numbered from 1. */
const KIND_TEXTS = [1000817, 51009, 1000818];

export class FunctionNoticeItem extends BaseItemRenderer<FunctionNoticeVo> {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtKind: Label;
  gTxtGoal: Label;
  gImgSelected: Image;
  gImgDot: Image;
  gImgTaken: Image;

  constructor() {
    super('skins.functionNoticeItem');
  }

  protected override drawRow(notice: FunctionNoticeVo): void {
    const { type, typeValue, state } = notice;
    const system = SystemOpenManager.getInstance().getSystempOpenConfigVo(notice.funcId);
    this.gTxtKind.textId = KIND_TEXTS[type - 1];
    // A city goal shows the city's `sort` instead of its id, or an empty value if the city isn't
    // found. The other goals show `typeValue` as a level.
    this.gTxtGoal.text =
      type === NoticeGoal.CITY
        ? LanguageUtil.getLanguage(TEXT_CITY, MapManager.getInstance().getCityData(typeValue)?.sort ?? '')
        : LanguageUtil.getLanguage(TEXT_LEVEL, typeValue);
    this.gTxtName.text = system?.name ?? '';
    // With `||`, a `picId` of 0 falls back to the function's id as well, which `??` would not do.
    this.gImgIcon.loadByURL(UrlManager.getSysOpenIcon(system?.picId || notice.funcId));
    // A function without a config stays grey, like one that isn't open. The empty list removes the
    // filter when the cell is drawn again for an open function.
    this.gImgIcon.filters = system?.isOpened ? [] : [ColorUtil.GRAY_FILTER];
    this.gImgDot.visible = state === NoticeState.CLAIMABLE;
    this.gImgTaken.visible = state === NoticeState.CLAIMED;
  }

  override get selected(): boolean {
    return this.gImgSelected.visible;
  }

  override set selected(value: boolean) {
    this.gImgSelected.visible = value;
  }
}
