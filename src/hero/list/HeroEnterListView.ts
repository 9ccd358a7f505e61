/*
 * Shows a list of heads with a count, a hint and a notice for an empty list. One class serves two
 * tabs, and the tab's index picks both the heroes and the texts. Activating the page sorts the
 * list again, while a refresh keeps the order it has.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { PopTabView } from '#ui/base/PopTabView';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { HeroManager } from '../own/HeroManager';
import { HeroEnterTab } from './enterPages';
import { HeroEnterShowOwnListGroup } from './HeroEnterShowOwnListGroup';

const OWNED_TEXTS = { count: 7102020, hint: 7102021, empty: 7102022 };
const MISSING_TEXTS = { count: 7102023, hint: 7102024, empty: 7102025 };

/** The page of the player's heroes, or that of the heroes whom he lacks. */
export class HeroEnterListView extends PopTabView {
  gTxtCount: Label;
  gTxtHint: Label;
  readonly gHeads = this.addChild(new HeroEnterShowOwnListGroup());

  constructor() {
    super('skins.HeroEnterListView');
    this.gHeads.anchors = { top: 188, bottom: 20 };
  }

  /**
   * Gives undefined for a hero who is not in the list on this page.
   */
  getItemIndex(heroId: number): number | undefined {
    return this.gHeads.getItemIndex(heroId);
  }

  refresh(): void {
    this.gHeads.refresh();
    this.showCount();
  }

  override active(): void {
    super.active();
    const { TYPE_ACTIVE, TYPE_NOT_ACTIVE } = HeroEnterShowOwnListGroup;
    // Has to come before `showCount`, which counts the ids that the list holds by then.
    this.gHeads.update(this.showsOwned ? TYPE_ACTIVE : TYPE_NOT_ACTIVE);
    this.showCount();
  }

  /** Removes the page from the stage. If it were only hidden, the effects of its heads would keep running. */
  override hide(): void {
    this.removeFromParent();
  }

  private get showsOwned(): boolean {
    return this.tabIndex === HeroEnterTab.OWNED;
  }

  private showCount(): void {
    const { count, hint, empty } = this.showsOwned ? OWNED_TEXTS : MISSING_TEXTS;
    const { length } = this.gHeads.heroIds;
    // With 12 of 60 heroes owned, the owned page reads 12/60 and the other one 48/60.
    this.gTxtCount.htmlText = LanguageUtil.getLanguage(
      count,
      length,
      HeroManager.getInstance().heroWholeConfigList.length,
    );
    this.gTxtHint.textId = hint;
    // An empty list hides the hint, and its own text is handed to the notice below.
    this.gTxtHint.visible = length > 0;
    BeautyTipsManager.showIfNone(this, length, empty);
  }
}
