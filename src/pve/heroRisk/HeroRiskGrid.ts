/*
 * Draws one field of the board and turns a tap on it into an action. The data setter is the way in
 * for state: it keeps the record and derives ground, picture, guard and movement from it. A tap
 * goes to visit(), which decides by status, and for open fields on to meet(), which decides by
 * type and either sends a command or dispatches the event for another panel.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { HeroManager } from '#hero/own/HeroManager';
import { AlertII } from '#ui/alert/AlertII';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import { TapGuard } from '#ui/widget/TapGuard';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { BOARD_SIDE, GridStatus, HeroRiskGridType } from './constants';
import { HeroRiskController } from './HeroRiskController';
import { guardUnit, type Unit } from './HeroRiskHeroGrid';
import { HeroRiskManager } from './HeroRiskManager';
import type { HeroRiskGridVo } from './records';
import { TEXT_ALL_DEAD, TEXT_COVERED } from './texts';

const TEXT_LEAVE = 33375;
const TAP_PAUSE = 300;
const FLOAT = 6;
const { BOSS, GUARD, BUFF, BOX, SHOP } = HeroRiskGridType;
/**
 * Guards and bosses are missing here because a HeroRiskGuard draws them.
 */
const PICTURES: Readonly<Record<number, string | undefined>> = {
  [BUFF]: 'heroRisk_json.buff_png',
  [BOX]: 'heroRisk_json.box_png',
  [SHOP]: 'heroRisk_json.shop_png',
};
const STAIRS = 'heroRisk_json.nextFloor_png';

const manager = () => HeroRiskManager.getInstance();
const controller = () => HeroRiskController.getInstance();
/**
 * Ids start at 1, hence the subtraction: field 8 is in column 2 and row 1, both counted from 0.
 */
const columnOf = (index: number) => (index - 1) % BOARD_SIDE;
const rowOf = (index: number) => Math.floor((index - 1) / BOARD_SIDE);
const fromEdge = (line: number) => Math.min(line, BOARD_SIDE - 1 - line);

class HeroRiskGuard extends BaseContainer {
  gImgHead: Image;
  gImgBoss: Image;
  gImgBar: Image;
  gImgGroove: Image;
  private gBar: UIProgressBar;

  constructor() {
    super('skins.heroRiskGuard');
    this.gBar = UIManager.createProgressBar(this.gImgBar, this.gImgGroove);
  }

  setData({ heroId, hp, maxHp }: Unit, isBoss: boolean): void {
    const hero = HeroManager.getInstance().getHeroConfigData(heroId);
    if (hero) this.gImgHead.loadByURL(UrlManager.getHeroRoundHead(hero.headpic));
    this.gImgBoss.visible = isBoss;
    this.gBar.setValue(hp, maxHp);
  }
}

/** One field ("grid") of the board. They are numbered from 1, row by row. */
export class HeroRiskGrid extends BaseContainer {
  gImgGround: Image;
  gGroupContent: Group;
  gImgEvent: Image;
  private gGuard?: HeroRiskGuard;
  private gData?: HeroRiskGridVo;
  private readonly taps = new TapGuard(TAP_PAUSE);

  /** The picture of a grid's ground. All 25 form one symmetrical pattern, of which only a quarter is drawn. */
  static getSource(index: number): string {
    // Both distances run from 0 to 2, which gives nine pictures. Field 8 has row 1 and column 2: 1
    // * 3 + 2 + 1 = 6, so grid_6. The factor 3 fits a BOARD_SIDE of 5 and must change with it.
    return `grid_${fromEdge(rowOf(index)) * 3 + fromEdge(columnOf(index)) + 1}`;
  }

  static getScaleX(index: number): number {
    // Columns 3 and 4 reuse the pictures of columns 1 and 0, mirrored. The middle column stays as
    // drawn.
    return columnOf(index) > 2 ? -1 : 1;
  }

  static getScaleY(index: number): number {
    // Here the upper rows 0 and 1 are the flipped ones, so the pictures are drawn for the lower
    // left quarter.
    return rowOf(index) < 2 ? -1 : 1;
  }

  constructor(readonly gridId: number) {
    super('skins.heroRiskGrid');
    this.gImgGround.loadByURL(UrlManager.getHeroRiskImage(`grid/${HeroRiskGrid.getSource(gridId)}`, 'jpg'));
    this.gImgGround.scale.set(HeroRiskGrid.getScaleX(gridId), HeroRiskGrid.getScaleY(gridId));
    // The record is tested first, so a tap on a field without one never gets as far as the tap
    // guard.
    this.onTap(this, () => this.gData && this.taps.pass() && this.visit(this.gData));
  }

  /**
   * Undefined empties the field: the ground shows, while picture, guard and movement go. The
   * ground is hidden once a field is open or done.
   */
  set data(grid: HeroRiskGridVo | undefined) {
    const { gGroupContent: content } = this;
    const isOpen = grid?.status === GridStatus.OPEN;
    const isGuarded = isOpen && (grid.type === GUARD || grid.type === BOSS);
    const picture = isOpen ? PICTURES[grid.type] : undefined;
    // Has to come before leadsDown is read below, because that getter looks at gData.
    this.gData = grid;
    this.gImgGround.visible = !isOpen && !grid?.isDone;
    this.gImgEvent.source = picture ?? (this.leadsDown ? STAIRS : '');
    if (isGuarded) {
      // Built for the first guard on this field, then kept and merely hidden or shown.
      this.gGuard ??= content.addChild(new HeroRiskGuard());
      this.gGuard.setData(guardUnit(manager().getId(grid.gridId), grid.guard), grid.type === BOSS);
    }
    if (this.gGuard) this.gGuard.visible = isGuarded;
    // The setter runs again on every update. Without this stop a further endless tween would start
    // on the same content, and without the reset it would start off centre.
    stopTweens(content);
    content.y = 0;
    if (!isGuarded && !picture) return;
    // The speed is even (6 in 500, 12 in 1000, 6 in 500) and the loop ends where it began, so it
    // repeats without a jump. Stairs don't float, as a done field has returned above.
    tween(content, { loop: true }).to({ y: -FLOAT }, 500).to({ y: FLOAT }, 1000).to({ y: 0 }, 500);
  }

  override deActive(): void {
    super.deActive();
    // Ends the endless tween and drops the record, so the field needs its data again when it is
    // next shown.
    this.data = undefined;
  }

  /**
   * True for a beaten boss, unless no further floor exists. It decides both the stairs picture and
   * what a tap does.
   */
  private get leadsDown(): boolean {
    return this.gData?.type === BOSS && this.gData.isDone && !manager().isMaxFloor;
  }

  private visit(grid: HeroRiskGridVo): void {
    if (grid.status === GridStatus.COVERED) Message.say(TEXT_COVERED);
    else if (grid.status === GridStatus.OPEN) this.meet(grid);
    else if (this.leadsDown) {
      const goDown = () => controller().sendEnterNextCmd();
      // Going down needs a confirmation only while something on this floor is still unfinished.
      if (manager().checkAllGain()) goDown();
      else AlertII.ask(LanguageUtil.getLanguage(TEXT_LEAVE), goDown);
    }
  }

  /**
   * Boxes, buffs and the shop come before the check for a dead party, so they stay usable when
   * nobody can fight. A type without an action ends silently.
   */
  private meet(grid: HeroRiskGridVo): void {
    const { gridId, type, guard } = grid;
    if (type === BOX) controller().sendGainBoxCmd(grid);
    else if (type === BUFF) controller().sendGainBuffCmd(grid);
    else if (type === SHOP) this.appDispatcher(EventName.OPEN_HERO_RISK_PEDDLER_PANEL, grid);
    else if (type !== GUARD && type !== BOSS) return;
    else if (manager().isAllHeroDead) Message.say(TEXT_ALL_DEAD);
    else {
      const guardId = manager().getId(gridId);
      this.appDispatcher(EventName.OPEN_HERO_RISK_BATTLE_PANEL, { grid: gridId, guardId, guardVo: guard });
    }
  }
}
