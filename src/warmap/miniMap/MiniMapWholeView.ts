import { MapType } from '#core/const/MapType';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { Container } from '#engine/display/Container';
import type { Group } from '#engine/layout/Group';
import { tween } from '#engine/time/tween';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { WarfareMapController } from '../control/WarfareMapController';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst, MiniMapSize } from '../tile/MapConst';
import { MiniMapBaseView } from './MiniMapBaseView';
import { MiniMapChart, makeMapLabel } from './MiniMapChart';
import { MiniMapGeometry, WHOLE_MAP } from './MiniMapGeometry';
import { miniMapQuestions } from './questions';
import { SlideTab } from './SlideTab';

/** The legend's texts for camps 1, 2, 3 and for no camp. */
const TEXT_LEGEND = [5300, 5301, 5302, 5303];
const FADE_TIME = 250;

/** A corner minimap of the whole world, in two sizes. */
export class MiniMapWholeView extends MiniMapBaseView {
  gGroupMap: Group;
  gMapBg: Image;
  gBtnScale: SimpleButton;
  gBtnShow: SlideTab;

  private gLegend: Container;
  private gCurSize: number;

  constructor() {
    super('skins.miniMapWholeViewSkin');
  }

  protected override configUI(): void {
    const style = { markScale: 0.5, hasNames: true, isWholeMap: true, bakesRadar: true };
    this.chart = this.gGroupMap.addChild(new MiniMapChart(style, (tile) => this.travelTo(tile)));
    this.gBtnShow = this.addChild(new SlideTab(this));
    this.gLegend = this.addChild(makeLegend());
    this.onTap(this.gGroupMap, this.onMapTap);
    this.onTap(this.gBtnScale, this.switchSize);
    this.setSize(MiniMapSize.SIZE_1);
    const home = RoleManager.getInstance().selfPlayerVo.mapCenterPt;
    this.moveToPoint(home.x, home.y);
  }

  setSize(size: number): void {
    if (size === this.gCurSize) return;
    this.gCurSize = size;
    const isLarge = size === MiniMapSize.SIZE_2;
    this.width = MapConst.getMiniMapWidth(size);
    this.height = MapConst.getMiniMapHeight(size);
    this.gMapBg.loadByURL(UrlManager.getMiniMapUrl(isLarge ? '' : '_2'));
    this.gBtnScale.source = isLarge ? 'skin_button_json.skin_button_8_png' : 'skin_button_json.skin_button_7_png';
    this.gBtnShow.visible = !isLarge;
    this.gBtnShow.dock();
    this.chart.setGeometry(new MiniMapGeometry(WHOLE_MAP, this.width, this.height));
    this.setCityResVisible(isLarge);
    if (isLarge) miniMapQuestions.askForCities();
    const { mapAreaId } = WarfareMapManager.getInstance();
    if (mapAreaId) WarfareMapController.getInstance().onMapRadarSendHandler(mapAreaId);
  }

  setCityResVisible(visible: boolean): void {
    this.chart.cityLayer.visible = this.gLegend.visible = visible;
  }

  private onMapTap(event: EngineTouchEvent): void {
    const { geometry } = this.chart;
    const tile = geometry.tileAt(this.pointOfTap(event));
    if (geometry.has(tile.x, tile.y)) this.travelTo(tile);
  }

  private switchSize(): void {
    if (this.alpha < 1 || !this.gBtnShow.gIsShow) return;
    const size = this.gCurSize === MiniMapSize.SIZE_1 ? MiniMapSize.SIZE_2 : MiniMapSize.SIZE_1;
    tween<MiniMapWholeView>(this)
      .to({ alpha: 0 }, FADE_TIME)
      .call(this.setSize, this, size)
      .to({ alpha: 1 }, FADE_TIME);
  }
}

function makeLegend(): Container {
  const legend = new Container();
  TEXT_LEGEND.forEach((text, row) => {
    const y = 20 + 25 * row;
    const marker = new Image(MapConst.getCityResName((row + 1) % TEXT_LEGEND.length, MapType.CITY_RES));
    legend.addChild(Object.assign(marker, { x: 10, y: y - 6, scaleX: 0.45, scaleY: 0.45 }));
    legend.addChild(Object.assign(makeMapLabel(), { x: 40, y, text: LanguageUtil.getLanguage(text) }));
  });
  return legend;
}
