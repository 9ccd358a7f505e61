/*
 * Shows the help articles in a window with two faces: the titles of the chosen section, and the
 * text of a single article. `show` picks the face; after that a tab change or the back button
 * leads to `showTitles`, and a tapped title leads to `showArticle`. The selected tab links the
 * two: the list reads its section from it, and an opened article sets it, so the way back ends in
 * that article's section.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { reportFault } from '#engine/base/fault';
import type { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { type HelpCenterConfigVo, HelpCenterManager } from './HelpCenterManager';

const SECTION_TEXTS = [994055, 994056, 994057];
const TEXT_NO_ARTICLE = 7605500;
const TAB_WIDTH = 176;

class HelpCenterTitleItem extends BaseItemRenderer<HelpCenterConfigVo> {
  gImgSign: Image;
  gTxtTitle: Label;

  constructor() {
    super('skins.helpCenterTitleItem');
  }

  protected override drawRow(article: HelpCenterConfigVo): void {
    this.gTxtTitle.text = article?.title ?? '';
    if (article) this.gImgSign.loadByURL(UrlManager.getHelpIcon(article.id));
  }
}

/** The window of the help centre. It shows the titles of a section, or a single article. */
export class HelpCenterPanel extends PopPanel {
  gGroupArticle: Group;
  gTxtHeading: Label;
  gScroller: Scroller;
  gTxtBody: Label;
  gBtnBack: SimpleButton;
  private gTabs: TabBar;
  private gList: LumScroller;
  /**
   * The articles now in the list, in the same order, so that a selected index finds its article
   * here.
   */
  private gTitles: HelpCenterConfigVo[];

  constructor() {
    super('skins.helpCenterPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(197);
  }

  protected override configUI(): void {
    this.gTabs = this.addChild(new TabBar(1, 'page'));
    this.gTabs.setTabs(SECTION_TEXTS.map((id) => new TabData(TAB_WIDTH, LanguageUtil.getLanguage(id))));
    this.gTabs.position.set(29, 66);
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, this.showTitles, this);
    this.gList = this.addChild(new LumScroller(HelpCenterTitleItem, 530, 690, 0, 4));
    this.gList.position.set(29, 140);
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, ({ data }: EngineEvent) =>
      this.showArticle(this.gTitles[Number(data)].id),
    );
    this.onTap(this.gBtnBack, this.showTitles);
  }

  show(id?: number): void {
    // An id of 0 counts as no id and leads to the titles.
    if (id) this.showArticle(id);
    else {
      // The tab comes first, because `showTitles` reads the section from it.
      this.gTabs.changeIndexOnly(0);
      this.showTitles();
    }
    this.open();
  }

  private showTitles(): void {
    this.gGroupArticle.visible = false;
    this.gList.visible = true;
    // Tabs count from 0 and sections from 1, so tab 0 lists section 1.
    this.gTitles = HelpCenterManager.getInstance().getConfigListByType(this.gTabs.index + 1);
    this.gList.updateData(this.gTitles, true);
  }

  private showArticle(id: number): void {
    const article = HelpCenterManager.getInstance().getConfigById(id);
    // An unknown id is reported, but the window goes on with an empty heading, a substitute text
    // and the tab it had.
    if (!article) reportFault(new Error(`a window names the article ${id}, which isn't there`), 'HelpCenterPanel');
    this.gGroupArticle.visible = true;
    this.gList.visible = false;
    if (article) this.gTabs.changeIndexOnly(article.type - 1);
    this.gTxtHeading.text = article?.title ?? '';
    this.gTxtBody.htmlText = LanguageUtil.getLanguage(article?.languageId ?? TEXT_NO_ARTICLE);
    this.gScroller.stopAnimation();
    this.gScroller.scrollV = 0;
  }
}
