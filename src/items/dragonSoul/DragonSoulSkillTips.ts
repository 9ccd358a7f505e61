/*
 * Shows a popup with the icon, name and description of one hero skill. The constructor writes the
 * type line once, as it is the same for each skill, and `show` opens the panel, fills in the rest
 * and fits the height to the description.
 */
import { LayerManager } from '#core/app/LayerManager';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { HeroSkillConfigVo } from '#hero/config/configs';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const TEXT_TYPE = 994183;
const TEXT_SKILL = 14571;
const WIDTH = 464;

export class DragonSoulSkillTips extends PopPanel {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtType: Label;
  gTxtDesc: Label;

  constructor() {
    super('skins.dragonSoulSkillTips', Frame.BARE);
    const { getLanguage } = LanguageUtil;
    this.gTxtType.htmlText = getLanguage(TEXT_TYPE, HtmlUtil.color(getLanguage(TEXT_SKILL), ColorUtil.GREEN_STR));
  }

  show({ name, skillDes, iconId }: HeroSkillConfigVo): void {
    this.open();
    this.gTxtName.text = name;
    this.gTxtDesc.htmlText = skillDes;
    this.gImgIcon.loadByURL(UrlManager.getHeroSkillIcon(iconId));
    // Measured after the description is set, since `textHeight` depends on that text. The 28 is
    // the margin below it.
    this.setSize(WIDTH, this.gTxtDesc.y + this.gTxtDesc.textHeight + 28);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(LayerManager.stage, EngineTouchEvent.TOUCH_BEGIN, this.onStageTouch);
  }

  private onStageTouch({ target }: EngineTouchEvent): void {
    // A touch that lands on the panel itself closes it too. It stays open when the touch hits
    // something inside it.
    if (target === this || !this.contains(target)) this.close();
  }
}
