import { ColorType } from '#core/color/ColorType';
import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import { AgingPool } from './AgingPool';
import { HeroHead } from './HeroHead';
import { heroQuestions } from './heroQuestions';
import { paintName } from './paintName';

export interface HeroHeadData {
  readonly heroId: number;
  /** A text below the picture in place of the hero's name. It may have markup. */
  readonly name?: string;
  readonly isShowUp?: boolean;
}

class Idle {
  readonly pool = new AgingPool(() => new HeroHeadItem());
}

/** The head of a hero in lists, also in those from which the player chooses one. */
export class HeroHeadItem extends HeroHead {
  private gUpIcon: Image;
  private hero: number;
  private gData: HeroHeadData | null;

  /** Takes a head from the pool, or creates one. */
  static getItem(): HeroHeadItem {
    return single(Idle).pool.take();
  }

  protected override configUI(): void {
    super.configUI();
    this.width = 90;
    this.height = 115;
    this.gHead.position.set(2, 2);
    this.gHead.width = 86;
    this.gHead.height = 86;
    this.gFrame.width = 90;
    this.gFrame.height = 90;
    this.gTxtName.position.set(-13, 95);
    this.gTxtName.width = 120;
    this.gTxtName.height = 20;
    this.gCampIcon.position.set(3, 3);
    this.gUpIcon = this.addChild(new Image('skin_icon_json.skin_icon_up_png'));
    this.gUpIcon.position.set(-10, -10);
    this.gUpIcon.visible = false;
    this.hero = 0;
    this.gData = null;
  }

  get heroId(): number {
    return this.hero;
  }

  /** If there is no hero with this id, nothing changes. */
  set heroId(id: number) {
    const looks = heroQuestions.looksOf(id);
    if (!looks) return;
    this.hero = id;
    this.showLooks(looks);
    this.quality = looks.quality;
  }

  get data(): HeroHeadData | null {
    return this.gData;
  }

  set data(value: HeroHeadData | null) {
    this.gData = value;
    if (!value) return;
    this.heroId = value.heroId;
    if (value.name !== undefined) this.name = value.name;
    if (value.isShowUp) this.showUpIcon();
    else this.hideUpIcon();
  }

  /** Shows this text in place of the hero's name. It may have markup. */
  set name(markup: string) {
    // The name of a red hero has a light outline, which would make texts of other colours hard to read. This removes
    // it.
    paintName(this.gTxtName, ColorType.WHITE);
    this.gTxtName.htmlText = markup;
  }

  set quality(quality: number) {
    this.gFrame.loadByURL(UrlManager.getHeroHeadQualityBorderUrl(quality));
  }

  /** Shows an arrow, which means that the hero could be improved. */
  showUpIcon(): void {
    this.gUpIcon.visible = true;
  }

  hideUpIcon(): void {
    this.gUpIcon.visible = false;
  }

  override clear(): void {
    super.clear();
    this.hero = 0;
    this.gData = null;
    this.hideUpIcon();
  }

  /** Empties the head and returns it to the pool. The caller has to remove it from its parent. */
  reset(): void {
    this.clear();
    single(Idle).pool.giveBack(this);
  }

  override dispose(): void {
    this.reset();
  }
}
