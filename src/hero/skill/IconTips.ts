import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { InlineTips } from './InlineTips';

const LEAST_HEIGHT = 112;
const MARGIN = 22;

/** Tips with an icon, a name and a description. Their height follows the text. */
export abstract class IconTips extends InlineTips {
  gIcon: Image;

  protected fill({ name, skillDes, iconId }: { name: string; skillDes: string; iconId: number }): void {
    this.gNameTxt.htmlText = name;
    this.gDescTxt.htmlText = skillDes;
    this.gIcon.loadByURL(UrlManager.getHeroSkillIcon(iconId));
    this.height = Math.max(LEAST_HEIGHT, this.gDescTxt.y + this.gDescTxt.height + MARGIN);
  }

  protected override clear(): void {
    super.clear();
    this.gIcon.reset();
  }
}
