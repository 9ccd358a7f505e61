/*
 * Shows what a resource tile still holds and, for the player's own army, a running count of what
 * it has gathered. `updateView` joins two sources: the server's details give the amounts and
 * times, and the map store's tile gives the owner and the lifetime. `showCollecting` decides
 * whether the window ticks. While it does, `onSecond` redraws the count and asks for fresh
 * details, and the base class passes the answer back into `updateView`.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { escapeMarkup } from '#engine/text/markup';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst } from '../tile/MapConst';
import type { MapAwardStrip } from './MapAwardStrip';
import type { MapDefendersView } from './MapDefendersView';
import { TileWindow } from './TileWindow';
import { showLifetime, showScenery } from './tileLines';

const TEXT_COLLECTOR = 7407002;
const TEXT_SPEED = 32312;
const TEXT_NONE = 1000558;
const TEXT_LOAD = 1000512;
const TEXT_RULES = 32314;
const [WIDTH, HEIGHT] = [588, 859];

const lineOf = (text: number, value: string) => LanguageUtil.getLanguage(text, HtmlUtil.color(value, '#ffffff'));

/** A wood, farm or quarry: what is left there, and who gathers it. */
export class MapOutputPanel extends TileWindow {
  gPicture: Image;
  gTxtName: Label;
  gTxtLevel: Label;
  gBtnRules: SimpleButton;
  gStoreIcon: Image;
  gBarStore: ProgressBar;
  gTxtSpeed: Label;
  gTxtCollector: Label;
  gCollected: Group;
  gCollectedIcon: Image;
  gTxtCollected: Label;
  gAwards: MapAwardStrip;
  gDefenders: MapDefendersView;
  gTxtLoad: Label;
  gTxtLifetime: Label;

  constructor() {
    super('skins.mapOutputPanel');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnRules, () => this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: TEXT_RULES }));
  }

  protected updateView(): void {
    const { detail } = this;
    const store = WarfareMapManager.getInstance();
    const tile = store.getMapVo(detail.posX, detail.posY);
    showScenery(this, detail);
    showLifetime(this.gTxtLifetime, tile?.liveTime);
    // The store may have no tile here; the line is then hidden, as it is on the player's own tile.
    this.gTxtCollector.visible = !!tile?.isHeld && !tile.isMine;
    // The name goes into `htmlText`, so its markup is escaped and shows as plain characters.
    this.gTxtCollector.htmlText = lineOf(TEXT_COLLECTOR, escapeMarkup(tile?.userName ?? ''));

    this.showStore();
    this.showCollecting(!!tile?.isMine);
    this.gAwards.show(store.getManorVoByLvl(detail.level, detail.type)?.normalAwardList ?? []);
    this.gDefenders.show(detail);
    // `spare` is read after `show`, which has just been given these details. Any spare height
    // hides the load line and is taken off the window's height.
    this.gTxtLoad.visible = !this.gDefenders.spare;
    this.setSize(WIDTH, HEIGHT - this.gDefenders.spare);
    this.gTxtLoad.text = LanguageUtil.getLanguage(TEXT_LOAD, detail.totalWeight);
  }

  private showStore(): void {
    const { outputAwards, type } = this.detail;
    // The bar follows the first output alone. With an empty list both ends are 0.
    this.gBarStore.maximum = outputAwards[0]?.count ?? 0;
    this.gBarStore.value = outputAwards[0]?.leftCount ?? 0;
    for (const icon of [this.gStoreIcon, this.gCollectedIcon])
      icon.load('moneyIcon_json', MapConst.getResIconByType(type));
  }

  private showCollecting(isMine: boolean): void {
    const { detail } = this;
    const isRunning = detail.inCollection && detail.leftTime > 0;
    const speed = isRunning ? detail.collectSpeedStr : LanguageUtil.getLanguage(TEXT_NONE);
    this.gTxtSpeed.htmlText = lineOf(TEXT_SPEED, speed);
    this.gCollected.visible = isRunning && isMine;
    this.gTxtCollected.text = `${detail.getCollectionNumber()}`;
    this.isTicking = this.gCollected.visible;
  }

  /**
   * Once the time is up, `showCollecting(false)` also stops the ticking, so the clearing below
   * runs once.
   */
  protected onSecond(): void {
    if (this.detail.leftTime > 0) {
      this.gTxtCollected.text = `${this.detail.getCollectionNumber()}`;
      this.getCheckVo();
      return;
    }
    this.showCollecting(false);
    this.gDefenders.clearHeads();
    this.gAwards.show([]);
  }

  /**
   * The server adds up what is gathered at fixed intervals, without a message. So the client asks again after each
   * interval.
   */
  private getCheckVo(): void {
    const { captureTime, collectCD, posX: targetX, posY: targetY } = this.detail;
    // With a `captureTime` of 100 and a `collectCD` of 4, requests go out at 104 and 108. The test
    // for `passed > 0` keeps the start itself out, since 0 % 4 is 0 too. A `collectCD` of 0 gives
    // NaN, so nothing is sent.
    const passed = GameManager.getInstance().serverSec - captureTime;
    if (passed > 0 && passed % collectCD === 0) this.appDispatcher(EventName.MAP_CHECK_VIEW_SEND, { targetX, targetY });
  }
}
