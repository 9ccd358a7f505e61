/*
 * Lets the player apply for a city, rebuild it or repair it in one window, with the `type` in
 * `gPosObj` choosing the form. `showPanel` requests the city's terms, and `refreshView` draws them
 * from the shared `runforVo`, which holds one city at a time. The apply button then leads to
 * `repair`, straight to sending, or first to a confirmation window.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt, attemptFreely } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { shortFor } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { greenTime } from '#warmap/activity/timeTexts';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { WarfareMapManager } from '#warmap/store/WarfareMapManager';
import { CountryManager } from '../nation/CountryManager';
import type { CityApplication } from './cityRecords';
import { RebuildType } from './cityRecords';
import { freeRebuilds } from './cityRights';
import { M_MAP_REBUILD_APPLY, M_MAP_REBUILD_DATA } from './messages';
import { type PriceLine, priceOf } from './PriceLine';
import { spread } from './spread';
import { TEXT_OVER, TEXT_REBUILD } from './texts';

/** The window's title for each `RebuildType`, which count from 1. */
const TITLE_ID = [76, 173, 201];
const TEXT_TIP = 32520;
const TEXT_REPAIR_TIP = 32541;
const TEXT_REPAIR = 32540;
const TEXT_APPLY = 33239;
const TEXT_APPLIED = 5116;
const TEXT_FREE = 1000379;
const TEXT_HELD = 32532;
const TEXT_TIME_LEFT = 32521;
const TEXT_ASK_REBUILD = 32511;
const TEXT_TOO_POOR = 32544;
const TEXT_REPAIRED = 7609006;

const { getLanguage } = LanguageUtil;
/**
 * A function, so the record is looked up at each use and not when the module loads.
 */
const record = () => WarfareManager.getInstance().runforVo;

/** The window in which the player applies to govern a city, rebuilds it or repairs it. */
export class MapRunForPanel extends PopPanel {
  gImgBg: Image;
  gGroupTerms: Group;
  gTxtTip: Label;
  gTxtTime: Label;
  gTxtHeld: Label;
  gTxtFree: Label;
  gPrice: PriceLine;
  gBtnApply: SimpleButton;
  gBtnApplyList: SimpleButton;
  private gPosObj: CityApplication;

  constructor() {
    super('skins.mapRunForPanel', Frame.DIALOG);
  }

  private get isRepair(): boolean {
    return this.gPosObj.type === RebuildType.REPAIR;
  }

  /**
   * Only a rebuild can be free. Applications and repairs get 0, which makes `refreshView` show
   * their price.
   */
  private get freeTimes(): number {
    return this.gPosObj.type === RebuildType.REBUILD ? freeRebuilds() : 0;
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getMapRunforBg());
    this.onTap(this.gBtnApply, this.onApplyTap);
    this.onTap(this.gBtnApplyList, () => PopPanelManager.creatPanel('warMap.MapRunforApplyList', true));
    this.onTap(this.gTxtHeld, this.goToHeldCity);
  }

  showPanel(posX: number, posY: number, type: number = RebuildType.RUN_FOR): void {
    this.gPosObj = { posX, posY, type };
    // `RUN_FOR` is 1 and takes index 0, title 76; `REPAIR` is 3 and takes index 2, title 201.
    this.setSubImgTitle(TITLE_ID[type - 1]);
    this.gBtnApplyList.visible = type === RebuildType.RUN_FOR;
    spread([this.gBtnApplyList, this.gBtnApply], 'horizontalCenter', 240);
    // The manager may still have another city's data, so the terms stay hidden until the answer arrives.
    this.gGroupTerms.visible = false;
    this.open();
    // The answer is matched by the identity of this object, since each call of `showPanel` creates
    // a new one. An answer that comes after the window has closed, or after it was opened again,
    // even for the same city, draws nothing.
    const { gPosObj: city } = this;
    attemptFreely(EventName.REQUEST_CITY_REBUILD_DATA, city)
      .until(M_MAP_REBUILD_DATA)
      .done(() => this.isPop && city === this.gPosObj && this.refreshView());
  }

  protected override registerGlobalEventHandler(): void {
    // `refreshView` makes the terms visible, so running it while they are hidden would end the
    // wait too early, perhaps with another city's data.
    const refresh = () => this.gGroupTerms.visible && this.refreshView();
    this.listen(EventName.CITY_REBUILD_DATA_CALL_BACK, refresh);
    this.listen(EventName.UPDATA_OFFICE_USE_TIMES_INFO, refresh);
  }

  private refreshView(): void {
    const { isRepair, freeTimes } = this;
    const { fixPercent, isApply, costProps, repairCostProps, occupyCityData } = record();
    const { x = 0, y = 0, mapName } = occupyCityData;
    const isRunFor = this.gPosObj.type === RebuildType.RUN_FOR;
    this.gGroupTerms.visible = true;
    // `fixPercent` counts in hundredths: 2500 appears as 25 in the text.
    this.gTxtTip.htmlText = isRepair ? getLanguage(TEXT_REPAIR_TIP, fixPercent / 100) : getLanguage(TEXT_TIP);
    // Repair is tested first, because `isApply` belongs to the application and must not change the
    // label of a repair.
    if (isRepair) this.gBtnApply.textId = TEXT_REPAIR;
    else if (isApply) this.gBtnApply.textId = TEXT_APPLIED;
    else this.gBtnApply.textId = isRunFor ? TEXT_APPLY : TEXT_REBUILD;
    // Free rebuilds and the price exclude each other: with 2 left, the count is shown and the
    // price hidden; with 0, the text is empty and the price appears.
    this.gTxtFree.text = freeTimes ? getLanguage(TEXT_FREE, freeTimes) : '';
    this.gBtnApply.isFree = freeTimes > 0;
    this.gPrice.visible = !freeTimes;
    this.gPrice.show(priceOf(isRepair ? repairCostProps : costProps));
    // A player who already governs a city sees that city in place of the time left. A repair shows
    // neither.
    this.gTxtHeld.visible = !isRepair && !!mapName;
    this.gTxtTime.visible = !isRepair && !mapName;
    if (mapName) {
      const area = WarfareMapManager.getInstance().getMapAreaNameByPos(x, y);
      this.gTxtHeld.htmlText = getLanguage(TEXT_HELD, area, mapName, StringUtil.getPosStr(x, y));
    }
    // At 0 only an application says that the time is over; the other types leave the text empty.
    const write = (left: number) => {
      if (left) return getLanguage(TEXT_TIME_LEFT) + greenTime(left);
      return isRunFor ? getLanguage(TEXT_OVER) : '';
    };
    countDown(this.gTxtTime, record().endTime, write);
  }

  private onApplyTap(): void {
    const { gPosObj: city } = this;
    // Keeps the city of the tap, because the confirmation window may call this later, when
    // `gPosObj` could be another city. A refusal arrives as the same message type as a success, so
    // `unless` tells them apart by an `errorId` other than 0.
    const apply = () =>
      this.closeAfter(
        attempt(EventName.MAP_APPLY_FUN_FOR, city)
          .unless(M_MAP_REBUILD_APPLY, ({ errorId }) => errorId.value !== 0)
          .until(M_MAP_REBUILD_APPLY),
      );
    // A repair checks its own price, and an application or a free rebuild is sent at once. Only a
    // rebuild that costs something asks first, with `apply` as the callback.
    if (this.isRepair) this.repair();
    else if (city.type === RebuildType.RUN_FOR || this.freeTimes) apply();
    else {
      const name = CountryManager.getInstance().cities.at(city.posX, city.posY)?.cityName ?? '';
      const strContent = getLanguage(TEXT_ASK_REBUILD, name);
      this.appDispatcher(EventName.OPEN_MAP_CITY_REBUILD_CONFIRM_VIEW, { strContent, confirmCallBack: apply });
    }
  }

  /**
   * Sends nothing if the player lacks part of the cost. The attempt ends with the city's data, the
   * same message that answers the request in `showPanel`, as no separate answer to a repair is
   * awaited.
   */
  private repair(): void {
    if (shortFor(priceOf(record().repairCostProps))) {
      Message.say(TEXT_TOO_POOR);
      return;
    }
    this.closeAfter(attempt(EventName.MAP_APPLY_REPAIR, this.gPosObj).until(M_MAP_REBUILD_DATA), () =>
      Message.say(TEXT_REPAIRED),
    );
  }

  /**
   * The text that leads here is visible only if the record names a held city, and `setData` fills
   * in the name and the coordinates together, so the zeros are only a fallback.
   */
  private goToHeldCity(): void {
    const { x = 0, y = 0 } = record().occupyCityData;
    this.close();
    this.appDispatcher(EventName.MAP_MOVE_TO_POINT, { pos: { x, y } });
  }
}
