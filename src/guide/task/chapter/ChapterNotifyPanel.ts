/*
 * Fills a card from one chapter's configuration and opens it as a pop-up window. The pictures that
 * are the same for all chapters are loaded in `configUI`; what differs comes with `showPanel`,
 * which replaces the content of the last call before it opens the window. `updatePos` then fits
 * the painting to the height of the stage.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Group } from '#engine/layout/Group';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ChapterNotifyItem } from './ChapterNotifyItem';
import type { ChapterNotifyCfgVo } from './ChapterNotifyManager';

const HEIGHT = 1136;
const PAINTING_HEIGHT = 1386;

/** The card at the start of a chapter. A tap anywhere closes it. */
export class ChapterNotifyPanel extends PopPanel {
  gImgBg: Image;
  gImgRound: Image;
  gImgChapterBg: Image;
  gImgDescBg: Image;
  gImgName: Image;
  gTxtName: Label;
  gTxtDesc1: Label;
  gTxtDesc2: Label;
  gTxtDesc3: Label;
  gTxtDesc4: Label;
  gTxtDesc5: Label;
  gTxtDesc6: Label;
  gGroupUnlock: Group;

  constructor() {
    super('skins.chapterNotifyPanel', { ...Frame.BARE, bgIsAtTheTop: true, showOpenAnimation: true });
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getChapterNotifyImage('bg', '.jpg'));
    this.gImgRound.loadByURL(UrlManager.getChapterNotifyImage('roundBg'));
    this.gImgChapterBg.loadByURL(UrlManager.getChapterNotifyImage('chapter_bg'));
    this.gImgDescBg.loadByURL(UrlManager.getChapterNotifyImage('desc_bg'));
    this.onTap(this, this.close);
  }

  /**
   * `unlockIcon` and `unlockDesc` belong together by index, so both lists need the same order and
   * length. The card has room for six entries of `needDesc`; further ones aren't shown.
   */
  showPanel({ name, nameDesc, needDesc, unlockIcon, unlockDesc }: ChapterNotifyCfgVo): void {
    this.gImgName.loadByURL(UrlManager.getChapterNotifyImage(`name/${name}`));
    this.gTxtName.textId = nameDesc;
    const lines = [this.gTxtDesc1, this.gTxtDesc2, this.gTxtDesc3, this.gTxtDesc4, this.gTxtDesc5, this.gTxtDesc6];
    lines.forEach((line, i) => {
      line.visible = i < needDesc.length;
      if (line.visible) line.htmlText = LanguageUtil.getLanguage(needDesc[i]);
    });
    // Without this, a second call would add its items to those of the chapter before.
    this.gGroupUnlock.removeChildren();
    unlockIcon.forEach((icon, i) => {
      const address = UrlManager.getChapterNotifyImage(`icon/${icon}`, '.jpg');
      this.gGroupUnlock.addChild(new ChapterNotifyItem()).setData(address, LanguageUtil.getLanguage(unlockDesc[i]));
    });
    this.open();
  }

  /** The painting also has to fill higher screens. */
  protected override updatePos(): void {
    super.updatePos();
    // On a stage 1136 high the painting keeps its 1386 and starts at y = -125. On one 1500 high it
    // grows to 1500 and starts at -182, so it sticks out equally above and below the 1136 of the
    // layout.
    this.gImgBg.height = Math.max(PAINTING_HEIGHT, GameUtil.stageHeight);
    this.gImgBg.y = Math.floor((HEIGHT - this.gImgBg.height) / 2);
  }
}
