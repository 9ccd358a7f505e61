/*
 * Shows the floor as a board of fields with the party, the item counts and the buttons to the
 * other windows. The cells are built once and then only given records. While the panel is active,
 * manager events drive it: a data update redraws everything, a grid update just the fields it
 * names, and hero or selection changes just the party. Most buttons dispatch events for other
 * windows to open, so little game logic sits here.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { BagManager } from '#items/bag/BagManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { BOARD_SIDE, RISK_HELP, RiskItem } from './constants';
import { HeroRiskController } from './HeroRiskController';
import { HeroRiskGrid } from './HeroRiskGrid';
import { PartyStrip } from './HeroRiskHeroGrid';
import { HeroRiskManager } from './HeroRiskManager';

const TEXT_TIME = 33349;
const TEXT_FLOOR = 7621101;
const TITLE = 7621101;
const PITCH = 124;
const FLIGHT_TIME = 600;

const manager = () => HeroRiskManager.getInstance();

/** The board of the floor, with the party below it. */
export class HeroRiskPanel extends PopPanel {
  gImgTopBg: Image;
  gImgBg: Image;
  gImgFlight: Image;
  gGroupGrids: Group;
  gGroupHeroes: Group;
  gTxtFloor: Label;
  gTxtTime: Label;
  gTxtRecovery: Label;
  gTxtKill: Label;
  gTxtShopToken: Label;
  gBtnRank: SimpleButton;
  gBtnAuto: SimpleButton;
  gBtnAward: SimpleButton;
  gBtnRecovery: SimpleButton;
  gBtnKill: SimpleButton;
  gBtnShopToken: SimpleButton;
  gBtnShop: SimpleButton;
  gBtnBuff: SimpleButton;
  gBtnRule: SimpleButton;
  private gCells: HeroRiskGrid[];
  private gParty: PartyStrip;

  constructor() {
    super('skins.heroRiskPanel', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gImgTopBg.loadByURL(UrlManager.getHeroRiskImage('topBg', 'jpg'));
    this.gImgBg.loadByURL(UrlManager.getHeroRiskImage('bg', 'jpg'));
    this.gGroupGrids.isRenderGroup = true;
    // Cell index and field id differ by one. Index 7 is field 8 and stands at x = 124 * 2 = 248
    // and y = 124 * 1 = 124. Other methods find a cell by gridId - 1 and rely on this order.
    this.gCells = Array.from({ length: BOARD_SIDE ** 2 }, (_, at) => {
      const cell = this.gGroupGrids.addChild(new HeroRiskGrid(at + 1));
      cell.position.set(PITCH * (at % BOARD_SIDE), PITCH * Math.floor(at / BOARD_SIDE));
      return cell;
    });
    this.gParty = new PartyStrip(this.gGroupHeroes);
    this.onTap(this.gBtnRank, () => this.appDispatcher(EventName.OPEN_HERO_RISK_RANK_PANEL));
    this.onTap(this.gBtnAuto, this.offerQuickBattle);
    this.onTap(this.gBtnAward, () => this.appDispatcher(EventName.OPEN_HERO_RISK_STAGE_AWARD_PANEL));
    this.onTap(this.gBtnRecovery, () => this.appDispatcher(EventName.OPEN_HERO_RISK_RECOVERY_PANEL));
    this.onTap(this.gBtnKill, () => this.appDispatcher(EventName.OPEN_HERO_RISK_KILL_GUARD_PANEL));
    this.onTap(this.gBtnShopToken, this.callPeddler);
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_HERO_RISK_SHOP_PANEL));
    this.onTap(this.gBtnBuff, () => PopPanelManager.creatPanel('heroRisk.HeroRiskBuffTips')?.show());
    this.onTap(this.gBtnRule, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, RISK_HELP));
  }

  override active(): void {
    super.active();
    // Set before the bubble is refreshed, because the manager's isShowBubble() reads this flag.
    manager().isOpenedPanel = true;
    MainCityManager.getInstance().updatePlayHallRedBubble();
    this.listen(EventName.HERO_RISK_DATA_UPDATE, this.updateView);
    this.listen(EventName.HERO_RISK_STAGE_AWARD_UPDATE, this.updateMarks);
    this.listen(EventName.HERO_RISK_GRID_UPDATE, ({ data }) => {
      // The event carries the changed records themselves. An id that has no cell on the board is
      // skipped.
      for (const grid of data) if (this.gCells[grid.gridId - 1]) this.gCells[grid.gridId - 1].data = grid;
    });
    this.listen(EventName.HERO_RISK_HERO_UPDATE, () => this.gParty.update());
    this.listen(EventName.HERO_RISK_SELECT_HERO_CHANGE, () => this.gParty.update());
    // Item counts change with the bag, independently of any hero risk message.
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.updateMarks);
    // Events tell of later changes only, so the present state has to be drawn once by hand.
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    // Stopping the tween also drops its final call, which would have hidden the picture. That is
    // why the next line hides it.
    stopTweens(this.gImgFlight);
    this.gImgFlight.visible = false;
  }

  /** Makes a buff fly from its grid to the button that lists all buffs. */
  showBuffAnimation(gridId: number): void {
    const { gImgFlight: flight, gGroupGrids, gBtnBuff } = this;
    const cell = this.gCells[gridId - 1];
    // A buff can arrive while the panel is closed or name a field without a cell. Then there is
    // nothing to animate.
    if (!this.isPop || !cell) return;
    // The cell's position is relative to the group, so the group's own is added. For field 8 the
    // flight starts at the group's corner plus 248 + 18 and 124 + 18. This needs flight, group and
    // button to share one parent.
    flight.position.set(gGroupGrids.x + cell.x + 18, gGroupGrids.y + cell.y + 18);
    flight.visible = true;
    tween(flight, { replace: true })
      .to({ x: gBtnBuff.x, y: gBtnBuff.y }, FLIGHT_TIME, ease.quad.in)
      .call(() => {
        flight.visible = false;
      });
  }

  private updateView(): void {
    const { data } = manager();
    // Until data has arrived the view is left as it is.
    if (!data) return;
    // Goes through the cells, not the records, so a field that the new data doesn't contain gets
    // undefined and is cleared instead of keeping its old look.
    for (const cell of this.gCells) cell.data = data.gridList.find(({ gridId }) => gridId === cell.gridId);
    this.gTxtFloor.text = LanguageUtil.getLanguage(TEXT_FLOOR, data.id);
    countDown(this.gTxtTime, data.closeTime, (left) =>
      LanguageUtil.getLanguage(TEXT_TIME, TimeUtil.getTimeStrBySecond8(left)),
    );
    this.gParty.update();
    this.updateMarks();
  }

  /**
   * Serves bag changes and award changes alike, since it is cheap enough to set all counts and the
   * mark together.
   */
  private updateMarks(): void {
    // Zero becomes an empty text: a count of 3 shows "3", a count of 0 shows nothing.
    const countOf = (tid: number) => `${BagManager.getInstance().getPropCountByTid(tid) || ''}`;
    this.gTxtRecovery.text = countOf(RiskItem.RECOVERY);
    this.gTxtKill.text = countOf(RiskItem.KILL_GUARD);
    this.gTxtShopToken.text = countOf(RiskItem.SHOP_TOKEN);
    this.gBtnAward.marked = manager().gRemainReceiveCount > 0;
  }

  private offerQuickBattle(): void {
    const refusal = manager().quickBattleRefusal();
    // The refusal is finished text with its numbers filled in, so it goes to show(); say() is the
    // one that takes a text id.
    if (refusal) Message.show(refusal);
    else this.appDispatcher(EventName.OPEN_HERO_RISK_QUICK_BATTLE_PANEL);
  }

  private callPeddler(): void {
    // The command goes out only if one token can be paid.
    if (canPay([{ tid: RiskItem.SHOP_TOKEN, count: 1 }])) HeroRiskController.getInstance().sendOpenShopCmd();
  }
}
