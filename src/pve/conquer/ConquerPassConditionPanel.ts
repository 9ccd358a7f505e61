/*
 * Lists how far the player has come on the floors, in two tabs: one for boss stars and one for
 * road stages. The chosen tab is kept in ConquerManager and not in the panel, so it outlives the
 * window. Opening the panel and changing the tab both end in refreshItemList, which reads that
 * stored index and hands the matching records to the scroller. The scroller's rows draw one record
 * each, and their button leads to the record's floor.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { ConquerManager } from './ConquerManager';
import { ConditionType, type ConquerConditionVo } from './records';

const TEXT_FLOOR = 14101;
const TEXT_STARS = 994651;
const TEXT_STAGES = 994652;
/**
 * The order matters: index 0 goes with the boss list and index 1 with the stage list in
 * refreshItemList.
 */
const TAB_TEXTS = [994644, 994645];

const { getLanguage } = LanguageUtil;
const manager = () => ConquerManager.getInstance();

class ConquerPassConditionItemView extends BaseItemRenderer<ConquerConditionVo> {
  gTxtFloor: Label;
  gImgStar: Image;
  gTxtTitle: Label;
  gBar: ProgressBar;
  gTxtCount: Label;
  gImgLock: Image;
  gBtnGo: SimpleButton;

  constructor() {
    super('skins.conquerConditionItemViewSkin');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGo, () => {
      // The floor is read at the tap and not in configUI, so the button follows whatever record
      // the row holds by then.
      const { floor } = this.data;
      this.appDispatcher(EventName.CLOSE_PASS_CONDITION_PANEL);
      this.appDispatcher(EventName.OPEN_BATTLE_ALL_DIMENSIONS_PANEL, floor);
    });
  }

  protected override drawRow(condition: ConquerConditionVo): void {
    const { type, floor, passStar, allStar } = condition;
    this.gTxtFloor.text = getLanguage(TEXT_FLOOR, floor);
    this.gImgStar.visible = type === ConditionType.BOSS;
    this.gTxtTitle.text = getLanguage(type === ConditionType.BOSS ? TEXT_STARS : TEXT_STAGES);
    this.gBar.maximum = allStar;
    this.gBar.value = passStar;
    this.gTxtCount.text = `${passStar}/${allStar}`;
    // A floor can be entered once the boss of the floor below is passed. Floor 3 asks for the boss
    // of floor 2, while floor 1 has none below it and is open from the start. The lock shows
    // exactly when the button doesn't.
    this.gBtnGo.visible = floor === 1 || manager().isPassCurrentBoss(floor - 1);
    this.gImgLock.visible = !this.gBtnGo.visible;
  }
}

export class ConquerPassConditionPanel extends PopPanel {
  private gTabs: TabBar;
  private gList: LumScroller;

  constructor() {
    super('skins.conquerPassConditionView', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(404);
  }

  protected override configUI(): void {
    this.gTabs = this.addChild(new TabBar(1, 'page'));
    this.gTabs.position.set(100, 66);
    this.gTabs.setTabs(TAB_TEXTS.map((id) => new TabData(193, getLanguage(id), 22)));
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, this.changeTab, this);
    this.gList = this.addChild(new LumScroller(ConquerPassConditionItemView, 558, 560, 0, 10));
    this.gList.position.set(15, 136);
  }

  override active(): void {
    super.active();
    // Brings the tab bar in line with the stored tab. The list is then filled by the direct call
    // below, whether or not the bar reports a change.
    this.gTabs.changeIndexOnly(manager().conditionTab);
    this.refreshItemList();
  }

  private changeTab(): void {
    // The index must be stored before the refresh, because refreshItemList looks at the manager
    // and not at the tab bar.
    manager().conditionTab = this.gTabs.index;
    this.refreshItemList();
  }

  private refreshItemList(): void {
    this.gList.updateData(manager().conditionTab ? manager().getPassVoList() : manager().getBossPassVoList(), true);
  }
}
