/*
 * Shows one row for building and one for each resource that can be donated, and leads to the
 * window for nobility. On opening, active subscribes to the sources of the data and draws once;
 * every later event runs the same refresh. That method reads the managers anew, turns their counts
 * and limits into Donation records and hands these to the list, whose DonationItem rows draw them
 * and send the requests. The view itself keeps no copy of the counts.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyId } from '#core/money/MoneyId';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { fillWithList } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { CampSystemManager } from '../nation/CampSystemManager';
import { CountryManager } from '../nation/CountryManager';
import { DonatePrice } from '../nation/constants';
import { type Donation, DonationItem } from './DonationItem';

const TITLE = 7604002;

/** The window in which the player builds up his nation and donates resources to it. */
export class CountryBuildView extends PopPanel {
  gListPlace: Group;
  gBtnUpNobility: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skins.countryBuildView', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gList = fillWithList(this.gListPlace, DonationItem, 10);
    this.onTap(this.gBtnUpNobility, () => this.appDispatcher(EventName.OPEN_NOBILITY_VIEW));
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_COUNTRY_BUILD_INFO, this.refresh);
    this.listenPerFrame(CampSystemManager.getInstance(), CampSystemManager.UPDATE_DONATE, this.refresh);
    // The rows show in color whether the player can pay, so they have to be drawn again when his
    // money changes.
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.refresh);
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.TITLE_EXP_UPDATE, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const country = CountryManager.getInstance();
    const donations = CampSystemManager.getInstance();
    const { level, buildTodayCount, buildLeftFreeCount } = country.getCountryBuildInfoVo();
    // The price is looked up for the next contribution, not the last one. With count 3 and most 5
    // it is that of number 4; with count 5 it is null, which disables the row's button.
    const row = (type: number, tid: number, count: number, most: number, freeCount = 0): Donation => {
      return {
        tid,
        count,
        most,
        freeCount,
        price: count < most ? donations.getDonateConsumeCfg(type, count + 1) : null,
      };
    };
    // A level without a configuration allows 0 builds, so the row for building gets no price.
    const mostBuilds = country.getCountryLevelCfg(level)?.buildMaxTimes ?? 0;
    const mostDonations = donations.getDonateLimit(DonatePrice.RESOURCE);
    const resources = [...donations.getDonateInfo().values()];
    // Building comes first, and its tid of GOLD_COIN is what DonationItem recognizes it by.
    // Resources pass no free count, so they always have to be paid for.
    this.gList.updateData([
      row(DonatePrice.BUILD, MoneyId.GOLD_COIN, buildTodayCount, mostBuilds, buildLeftFreeCount),
      ...resources.map(({ resType, count }) => row(DonatePrice.RESOURCE, resType, count, mostDonations)),
    ]);
    this.gBtnUpNobility.marked = donations.canRise;
  }
}
