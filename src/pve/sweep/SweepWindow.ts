import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyId } from '#core/money/MoneyId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { offerSweepPower } from '../campaign/attack/requirements';
import type { CityVo } from '../campaign/data/CityVo';
import { EXPEDITION_TOKEN } from '../campaign/data/constants';
import { MapManager } from '../campaign/data/MapManager';
import { askDespiteTokens } from './askDespiteTokens';
import { MOST_SWEEPS } from './constants';
import { TEXT_NO_SWEEPS } from './texts';

const TEXT_POWER = 44016;
const TEXT_SWEEPS_LEFT = 65879;
const TEXT_BUY_SWEEPS = 994129;
const TEXT_RAISE_VIP = 994163;

const amounts = (caption: number, have: number, other: number, isEnough: boolean) =>
  LanguageUtil.getLanguage(caption) +
  HtmlUtil.color(`${have}/${other}`, isEnough ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);

/**
 * The base of both windows about sweeps. It has the lower part: the power, the city's remaining sweeps and the two
 * buttons.
 */
export abstract class SweepWindow extends PopPanel {
  gTxtPower: Label;
  gTxtSweeps: Label;
  gBtnAddPower: SimpleButton;
  gBtnAddSweeps: SimpleButton;
  gBtnSweepOnce: SimpleButton;
  gBtnSweepMany: SimpleButton;
  protected gCityVo: CityVo;

  /**
   * Called when a button was tapped and the player can afford a sweep. Call `count` only when the request is sent,
   * since the number may change until then.
   */
  protected abstract sweep(count: () => number): void;

  protected override configUI(): void {
    this.onTap(this.gBtnAddPower, offerSweepPower);
    this.onTap(this.gBtnAddSweeps, this.offerSweeps);
    this.onTap(this.gBtnSweepOnce, () => this.trySweep(1));
    this.onTap(this.gBtnSweepMany, () => this.trySweep(MOST_SWEEPS));
  }

  override active(): void {
    super.active();
    this.listen(EventName.GET_WAY_TURN, this.close);
    this.listen(this.gCityVo, EventName.UPDATE_CITY_VO, this.refreshSweepCount);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.CITY_SWEEP_POWER, this.refreshPowerCount);
    this.refreshPowerCount();
    this.refreshSweepCount();
  }

  refreshPowerCount(): void {
    const map = MapManager.getInstance();
    const power = RoleManager.selfPlayerVo.citySweepPower;
    this.gTxtPower.htmlText = amounts(TEXT_POWER, power, map.sweepPowerCost, map.isSweepPowerEnough());
  }

  refreshSweepCount(): void {
    const { sweepLeftCount, maxSweepCount } = this.gCityVo;
    this.gTxtSweeps.htmlText = amounts(TEXT_SWEEPS_LEFT, sweepLeftCount, maxSweepCount, sweepLeftCount > 0);
  }

  /** Opens the window for a city. If it is open already, it is closed first, since it listens to the old city. */
  protected openFor(city: CityVo): void {
    this.close();
    this.gCityVo = city;
    this.open();
  }

  /**
   * Runs `go`, after a question if tokens would be lost. The limit of tokens is that of the city taken last, not that
   * of the swept one.
   */
  protected mindTokens(go: () => void): void {
    const newest = MapManager.getInstance().getNewestSweepAwayCityVo();
    if (!newest) return;
    const limit = newest.cityvo.expeditionMax;
    const held = BagManager.getInstance().getPropCountByTid(EXPEDITION_TOKEN);
    if (limit && held >= limit) askDespiteTokens(held, limit, go);
    else go();
  }

  private trySweep(most: number): void {
    const map = MapManager.getInstance();
    if (!map.isSweepPowerEnough(1)) offerSweepPower();
    else if (this.gCityVo.sweepLeftCount < 1) Message.say(TEXT_NO_SWEEPS);
    else this.sweep(() => Math.min(most, map.leftPowerCanSweepCount, this.gCityVo.sweepLeftCount));
  }

  private offerSweeps(): void {
    const { id, sweepBuyPrice, sweepAddCount, sweepLeftBuyCount } = this.gCityVo;
    if (sweepLeftBuyCount <= 0) {
      AlertII.ask(LanguageUtil.getLanguage(TEXT_RAISE_VIP), () => {
        PopPanelManager.closeAll();
        this.appDispatcher(EventName.OPEN_VIP_PANEL);
      });
      return;
    }
    AlertII.ask(LanguageUtil.getLanguage(TEXT_BUY_SWEEPS, sweepBuyPrice, sweepAddCount, sweepLeftBuyCount), () => {
      if (canPay([{ tid: MoneyId.GOLD_COIN, count: sweepBuyPrice }]))
        this.appDispatcher(EventName.REQUEST_BUY_CITY_SWEEP_COUNT, id);
    });
  }
}
