/*
 * Shows one kind of building with its count, its icon and, if there is one, the reason why it
 * can't be built. The window passes in the data, from which the obstacle is worked out anew at
 * each reading. A tap is only reported on the bus; the window decides what follows and calls
 * setSelect.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { ResBuildSelectItemVo } from '../city/MainCityManager';

const TEXT_NO_MORE = 32105;
const TIPS_MARGIN = 7;

/** A kind of building that the player may put on a plot. */
export class ResBuildSelectViewItem extends BaseContainer {
  /** Sent on the bus with this entry as its data, even if the kind can't be built. */
  static readonly RESBUILD_ITEM_CLICK = EventName.RESBUILD_ITEM_CLICK;

  gImgBg: Image;
  gImgTitle: Image;
  gTxtCount: Label;
  gBgIcon: Image;
  gGroupTips: Group;
  gTxtTips: Label;
  gImgTipsBg: Image;
  gPosId: number;
  private gVo: ResBuildSelectItemVo;
  private gMaxCount: number;

  constructor() {
    super('skins.ResBuildSelectViewItemSkin');
  }

  protected override configUI(): void {
    this.gPosId = 0;
    this.gMaxCount = 0;
    this.setSelect(false);
    this.onTap(this, () => this.appDispatcher(ResBuildSelectViewItem.RESBUILD_ITEM_CLICK, this));
  }

  setData(kind: ResBuildSelectItemVo, posId: number, maxCount: number): void {
    this.gVo = kind;
    this.gPosId = posId;
    this.gMaxCount = maxCount;
    // The obstacle depends on the kind and the maximum, so both fields must be set before it is
    // read.
    const { obstacle } = this;
    // The colour follows the count alone. A kind at 0/6 whose opening condition isn't met has a
    // green count, but a grey icon.
    const colour = kind.curBuildNum < maxCount ? ColorUtil.GREEN_STR : ColorUtil.RED_STR;
    this.gImgTitle.source = `creatResBuild_json.creatResBuild_${kind.id}_png`;
    this.gTxtCount.htmlText = HtmlUtil.color(`${kind.curBuildNum}/${maxCount}`, colour);
    this.gBgIcon.load('splitBuild_json', `splitBuild_${kind.buildIcon}_png`);
    this.gBgIcon.filters = obstacle === null ? null : [ColorUtil.GRAY_FILTER];
    this.gGroupTips.visible = obstacle !== null;
    this.gTxtTips.text = obstacle ?? '';
    // The background is fitted to the text's height, so the text must be set first.
    this.gImgTipsBg.height = this.gTxtTips.textHeight + TIPS_MARGIN;
  }

  setSelect(selected: boolean): void {
    this.gImgBg.source = selected
      ? 'creatResBuild_json.creatResBuild_selBg_png'
      : 'creatResBuild_json.creatResBuild_bg_png';
  }

  getVo(): ResBuildSelectItemVo {
    return this.gVo;
  }

  getVoId(): number {
    return this.gVo.id;
  }

  /** The text that says why the kind can't be built; null if it can. */
  get obstacle(): string | null {
    const { id, curBuildNum } = this.gVo;
    // The opening condition comes before the count, so a kind that is both closed and used up
    // reports the condition. A kind without an opening entry counts as open.
    const opening = SystemOpenManager.getInstance().getSystempOpenConfigVo(id);
    if (opening && !opening.isOpened) return opening.conditionDes;
    // The maximum itself is already too many: at 5/6 one more can be built, at 6/6 none.
    return curBuildNum < this.gMaxCount ? null : LanguageUtil.getLanguage(TEXT_NO_MORE);
  }
}
