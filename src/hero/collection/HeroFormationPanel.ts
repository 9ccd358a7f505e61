/*
 * Lists the formations of one group under the group's banner, together with the player's formation
 * points and the fight that the collection gives. The order of the rows is settled in show(),
 * which copies and sorts the manager's formations before it fills and opens the panel. While the
 * panel is in use, UPDATE_FORMATION_RED leads to update(), which refreshes both numbers and the
 * rows but doesn't sort again.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { iconUrlOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroFormationItem } from './HeroFormationItem';
import { HeroFormationManager } from './HeroFormationManager';
import type { HeroFormationItemVo } from './records';
import { TEXT_FIGHT } from './texts';

const TITLE = 258;

/**
 * Ranks a row for sorting: 2 if it can be activated now, 1 if it has a level, 0 if heroes are
 * still missing.
 */
const urgencyOf = ({ isActive, lv }: HeroFormationItemVo) => (isActive ? 2 : Number(lv > 0));

/** The formations of one group. */
export class HeroFormationPanel extends PopPanel {
  gImgBanner: Image;
  gPoints: Group;
  gImgPoints: Image;
  gTxtPoints: Label;
  gTxtFight: Label;
  private gList: LumScroller;

  constructor() {
    super('skins.heroFormationPanel', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(HeroFormationItem, 600, 0, 0, 10));
    this.gList.anchors = { left: 22, top: 222, bottom: 41 };
    this.gImgPoints.loadByURL(iconUrlOf(MoneyId.HERO_FORMATION));
    this.onTap(this.gPoints, () => this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, MoneyId.HERO_FORMATION));
  }

  show(groupId: number): void {
    // The list is sorted only when it opens, so that no row moves while the player taps.
    const formations = [...HeroFormationManager.getInstance().getFormationsOf(groupId)];
    // The higher rank comes first, and equal ranks go by id. If formation 7 can be activated, 2
    // has level 3 and 1 is still locked, the order is 7, 2, 1. Sorting works in place, hence the
    // copy above, which leaves the manager's array as it is.
    formations.sort((a, b) => urgencyOf(b) - urgencyOf(a) || a.id - b.id);
    this.gImgBanner.source = `heroFormation_json.formation_banner_${groupId}_png`;
    this.gList.updateData(formations, true);
    this.update();
    this.open();
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(EventName.UPDATE_FORMATION_RED, this.update);
  }

  private update(): void {
    const fight = HeroFormationManager.getInstance().getFormationFight();
    this.gTxtFight.htmlText = LanguageUtil.getLanguage(TEXT_FIGHT, fight);
    this.gTxtPoints.text = MoneyUtil.formatMoney(RoleManager.selfPlayerVo.formation);
    // No list is passed here, so the order made in show() stays.
    this.gList.updateData();
  }
}
