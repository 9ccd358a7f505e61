/*
 * Holds the parts that the hero heads share. Subclasses extend `configUI` to place and size the
 * parts, call `showLooks` to fill them, and call `clear` before a head goes back to its pool.
 */
import { Image } from '#core/picture/Image';
import { resetLooks } from '#core/pool/resetLooks';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '../base/BaseContainer';
import { Label } from '../text/Label';
import type { HeroLooks } from './heroQuestions';
import { paintName } from './paintName';

/** The picture of a hero in a frame, with the icon of his camp in the corner and his name below. */
export abstract class HeroHead extends BaseContainer {
  protected gHead: Image;
  protected gFrame: Image;
  protected gTxtName: Label;
  protected gCampIcon: Image;

  protected override configUI(): void {
    // The order of adding is the order of drawing: the frame covers the edge of the picture, and
    // the camp icon lies above both.
    this.gHead = this.addChild(new Image());
    this.gFrame = this.addChild(new Image());
    this.gTxtName = this.addChild(new Label());
    this.gTxtName.size = 20;
    this.gTxtName.textAlign = 'center';
    this.gCampIcon = this.addChild(new Image());
    this.gCampIcon.scale.set(0.8);
  }

  /**
   * Leaves the frame alone, since its picture depends on the subclass, which has to load it.
   */
  protected showLooks({ headpic, belongCamp, name, quality }: HeroLooks): void {
    this.gHead.loadByURL(UrlManager.getHeroHeadIconUrl(headpic));
    this.gCampIcon.load('hero_json', `hero_campIcon_${belongCamp}_png`);
    this.gTxtName.text = name;
    paintName(this.gTxtName, quality);
  }

  /**
   * The parts stay attached and are only emptied, so the next user of a pooled head just has to
   * fill them.
   */
  clear(): void {
    resetLooks(this);
    this.touchEnabled = true;
    for (const picture of [this.gHead, this.gFrame, this.gCampIcon]) picture.reset();
    this.gTxtName.text = '';
  }
}
