import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import type { Group } from '#engine/layout/Group';
import { escapeMarkup } from '#engine/text/markup';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapCheckVo } from '../tile/MapCheckVo';
import { MapConst } from '../tile/MapConst';
import type { MapAwardStrip } from './MapAwardStrip';
import type { MapDefendersView } from './MapDefendersView';
import { showLifetime, showScenery } from './tileLines';

const TEXT_COLLECTOR = 7407002;
const TEXT_SPEED = 32312;
const TEXT_NONE = 1000558;
const TEXT_LOAD = 1000512;
const TEXT_RULES = 32314;
const TICKS_A_SECOND = 2;
const [WIDTH, HEIGHT] = [588, 859];

const lineOf = (text: number, value: string) => LanguageUtil.getLanguage(text, HtmlUtil.color(value, '#ffffff'));

/** A wood, farm or quarry: what is left there, and who gathers it. */
export class MapOutputPanel extends PopPanel {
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
  private detail: MapCheckVo;

  constructor() {
    super('skins.mapOutputPanel', Frame.DIALOG_RISING);
    this.setSubImgTitle(51);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnRules, () => this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: TEXT_RULES }));
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(GameDispatcher.getInstance(), EventName.MAP_CHECK_VO_UPDATE, this.updateCheckVo);
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.onSecond);
  }

  showPanel(detail: MapCheckVo): void {
    this.detail = detail;
    this.open();
    this.updateView();
  }

  private updateCheckVo({ data }: LumEvent<MapCheckVo>): void {
    if (data.posKey !== this.detail.posKey) return;
    this.detail = data;
    this.updateView();
  }

  private updateView(): void {
    const { detail } = this;
    const store = WarfareMapManager.getInstance();
    const tile = store.getMapVo(detail.posX, detail.posY);
    showScenery(this, detail);
    showLifetime(this.gTxtLifetime, tile?.liveTime);
    this.gTxtCollector.visible = !!tile?.isHeld && !tile.isMine;
    this.gTxtCollector.htmlText = lineOf(TEXT_COLLECTOR, escapeMarkup(tile?.userName ?? ''));

    this.showStore();
    this.showCollecting(!!tile?.isMine);
    this.gAwards.show(store.getManorVoByLvl(detail.level, detail.type)?.normalAwardList ?? []);
    this.gDefenders.show(detail);
    this.gTxtLoad.visible = !this.gDefenders.spare;
    this.setSize(WIDTH, HEIGHT - this.gDefenders.spare);
    this.gTxtLoad.text = LanguageUtil.getLanguage(TEXT_LOAD, detail.totalWeight);
  }

  private showStore(): void {
    const { outputAwards, type } = this.detail;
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
    if (this.gCollected.visible) Timer.add(TICKS_A_SECOND, 0, this, this.onSecond);
    else Timer.remove(this, this.onSecond);
  }

  private onSecond(): void {
    if (this.detail.leftTime > 0) {
      this.gTxtCollected.text = `${this.detail.getCollectionNumber()}`;
      this.getCheckVo();
      return;
    }
    this.showCollecting(false);
    this.gDefenders.clearHeads();
    this.gAwards.show([]);
  }

  /** The server books what is gathered in rounds, and tells nobody. */
  private getCheckVo(): void {
    const { captureTime, collectCD, posX: targetX, posY: targetY } = this.detail;
    const passed = GameManager.getInstance().serverSec - captureTime;
    if (passed > 0 && passed % collectCD === 0) this.appDispatcher(EventName.MAP_CHECK_VIEW_SEND, { targetX, targetY });
  }
}
