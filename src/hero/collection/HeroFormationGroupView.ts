/*
 * Shows how much of the collection is complete and the power it gives, and leads to the
 * formations, the attributes and the achievements. On opening it asks the server for fresh numbers
 * but draws the known ones at once; the answer reaches it as `UPDATE_FORMATION_TYPE_LIST` and
 * redraws the counts. Dots follow their own event, since they can change without new counts.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroFormationController } from './HeroFormationController';
import { HeroFormationManager } from './HeroFormationManager';
import { HeroFormationProertyTips } from './HeroFormationProertyTips';
import { HeroFormationTypeGroup } from './HeroFormationTypeGroup';
import { TEXT_FIGHT } from './texts';

const TITLE = 258;
const TEXT_COLLECTED = 1000422;

/** The first window of the collection: its four groups, and the sum of what its formations give. */
export class HeroFormationGroupView extends PopPanel {
  gTxtCount: Label;
  gTxtFight: Label;
  gBtnAttr: SimpleButton;
  gBtnAchieve: SimpleButton;
  private gTypeGroup: HeroFormationTypeGroup;

  constructor() {
    super('skins.heroFormationGroupView', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gTypeGroup = this.addChild(new HeroFormationTypeGroup());
    this.gTypeGroup.anchors = { top: 208, bottom: 71 };
    this.onTap(this.gBtnAttr, this.showAttributes);
    this.onTap(this.gBtnAchieve, () => this.appDispatcher(EventName.SHOW_FORMATION_ACHIEVE_PANEL));
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.UPDATE_FORMATION_TYPE_LIST, this.updateCounts);
    this.listen(EventName.UPDATE_FORMATION_RED, this.updateDots);
    // A tapped group arrives here as the event's data. It is passed on inside `vo`, the shape that
    // the controller's listener for `SHOW_FORMATION_PANEL` reads.
    this.listen(EventName.UPDATE_FORMATION_SELECT_TYPE, ({ data }) =>
      this.appDispatcher(EventName.SHOW_FORMATION_PANEL, { vo: data }),
    );
  }

  override active(): void {
    super.active();
    // The answer comes later, so the two calls below draw what the manager holds now. Without them
    // the texts would stay as they were until then.
    HeroFormationController.getInstance().sendGetFormationGroupInfoCMD();
    this.updateCounts();
    this.updateDots();
  }

  private updateCounts(): void {
    const collection = HeroFormationManager.getInstance();
    // Adds one count over the groups: 2, 0, 1 and 3 give 6. Before the first message the list is
    // empty, and the starting 0 makes the sum 0.
    const sum = (field: 'curNum' | 'totalNum') =>
      collection.getFormationGroupList().reduce((all, group) => all + group[field].value, 0);
    this.gTxtCount.htmlText = LanguageUtil.getLanguage(TEXT_COLLECTED, sum('curNum'), sum('totalNum'));
    this.gTxtFight.htmlText = LanguageUtil.getLanguage(TEXT_FIGHT, collection.getFormationFight());
  }

  /**
   * The button's bubble stands for achievement rewards alone. Formations that can be activated or
   * raised show as dots on their groups.
   */
  private updateDots(): void {
    if (HeroFormationManager.getInstance().hasFormationAchieveTipsIcon()) this.gBtnAchieve.addBubble();
    else this.gBtnAchieve.removeBubble();
    this.gTypeGroup.updateDots();
  }

  /**
   * Reads the attributes at the tap, so the tips show those of the latest message.
   */
  private showAttributes(): void {
    new HeroFormationProertyTips().show(HeroFormationManager.getInstance().getFormationAttr());
  }
}
