/*
 * Shows the campaign's milestones in a window: the hero of the next one in large, how many cities
 * are still to be taken for it, a cell for each milestone and a bar of the progress. Everything is
 * read from `MapManager` when the window becomes active. The button below closes the window and
 * leads to the map.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MapManager } from '../data/MapManager';
import { BattlePreHeroIcon } from './BattlePreHeroIcon';

const TEXT_TO_GO = 1000838;
/** The text for each value of a milestone's `icon`. */
const KIND_TEXTS: Readonly<Record<number, number>> = { 1: 30202, 2: 1000836, 3: 1000837 };

/** The generals who wait at the campaign's next milestones. */
export class BattlePrePanel extends PopPanel {
  gImgBg: Image;
  gImgHero: Image;
  gTxtName: Label;
  gTxtDesc: Label;
  gCells: Group;
  gImgBar: Image;
  gImgBarBg: Image;
  declare protected gBtnClose: SimpleButton;
  gBtnGo: SimpleButton;
  private bar: UIProgressBar;

  constructor() {
    super('skins.battlePrePanelSkin', Frame.BARE);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getBattlePreBg());
    // Made once here, because `updateBar` needs it as soon as the window becomes active.
    this.bar = UIManager.createProgressBar(this.gImgBar, this.gImgBarBg);
    this.onTap(this.gBtnClose, this.close);
    this.onTap(this.gBtnGo, this.go);
  }

  override active(): void {
    super.active();
    this.updateView();
  }

  updateView(): void {
    const manager = MapManager.getInstance();
    const { nextMilestone: next, battelPreVoList: all } = manager;
    const hero = next && HeroManager.getInstance().getHeroConfigData(next.heroId);
    // Without a next milestone, or without its hero's configuration, picture and name keep what
    // they showed before.
    if (hero) {
      this.gImgHero.loadByURL(UrlManager.getHeroTransParentImageUrl(hero.headpic));
      this.gTxtName.htmlText = hero.colorName;
    }
    // If the next milestone lies at 20 cities and 13 are taken, 7 are to go. After the last
    // milestone this is 0 and `kind` is empty.
    const toGo = next ? next.region - manager.getAllPassCityCount() : 0;
    const kind = next ? LanguageUtil.getLanguage(KIND_TEXTS[next.icon]) : '';
    this.gTxtDesc.htmlText = LanguageUtil.getLanguage(TEXT_TO_GO, toGo, kind);

    const { gCells } = this;
    // It doesn't matter which cells go, since all that remain are filled anew below.
    while (gCells.numChildren > all.length) gCells.removeChildAt(0);
    all.forEach((milestone, at) => {
      // Cells are matched to milestones by place, and one is made only where none is left from
      // before.
      const cell = (gCells.children[at] as BattlePreHeroIcon | undefined) ?? gCells.addChild(new BattlePreHeroIcon());
      cell.setData(milestone);
    });
    this.updateBar();
  }

  updateBar(): void {
    const { barCount, allCount } = MapManager.getInstance();
    this.bar.setValue(barCount, allCount);
  }

  private go(): void {
    this.close();
    // Cleared before the event, so that the map doesn't return to a city chosen earlier.
    MapManager.getInstance().pastCityVO = null;
    this.appDispatcher(EventName.SHOW_CITY_MAP);
  }
}
