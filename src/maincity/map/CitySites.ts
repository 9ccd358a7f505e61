import { MainCityMapId } from '#core/const/MainCityMapId';
import type { Point } from '#engine/display/DisplayObject';
import { MainCityMapItem } from '../building/MainCityMapItem';
import { isResBuild } from '../city/buildingIds';
import type { LandPosVo } from '../city/CityTables';
import { MainCityManager } from '../city/MainCityManager';
import { MainCityMapConfigVo } from '../city/MainCityMapConfigVo';
import { MainCitySceneController } from '../scene/MainCitySceneController';
import { MainCityLandLockItem } from './MainCityLandLockItem';
import { MainCityLayerManager } from './MainCityLayerManager';

/**
 * Buildings up to this distance from the screen are drawn, since their names and effects reach beyond their pictures.
 */
const MARGIN = 200;
/** The distance for locks is larger, since they are surrounded by clouds. */
const LOCK_MARGIN = 1000;

/** A place in the city with its building. An empty plot has a row without an id. */
export interface Site {
  readonly sprite: MainCityMapItem;
  row: MainCityMapConfigVo;
}

export function siteMiddle({ row }: Site): Point {
  return { x: row.posX + row.picW / 2, y: row.posY + row.picH / 2 };
}

const lowerEdge = ({ row }: Site) => row.posY + row.picH;

/** The city's buildings and plots, and the locks on lands that aren't open yet. */
export class CitySites {
  /** All places, from the back to the front. */
  readonly all: Site[] = [];
  private readonly byPlot = new Map<number, Site>();
  private readonly locks = new Map<number, MainCityLandLockItem>();
  private readonly city = MainCityManager.getInstance();
  private readonly layers = MainCityLayerManager.getInstance();

  constructor() {
    for (const row of Object.values(this.city.tables.getMainCityMapConfigVoDic()))
      if (!isResBuild(row.id)) this.add(row);
  }

  ofBuilding(buildId: number): Site | null {
    return (buildId > 0 && this.all.find(({ row }) => row.id === buildId)) || null;
  }

  ofPlot(plotId: number): Site | null {
    return this.byPlot.get(plotId) ?? null;
  }

  /** The empty plot with the lowest id; 0 if there is none. */
  get freePlotId(): number {
    const free = [...this.byPlot].filter(([, { row }]) => !row.id).map(([plotId]) => plotId);
    return free.length ? Math.min(...free) : 0;
  }

  /** Updates the lands and the buildings on their plots. */
  updateResbuild(): void {
    const { city } = this;
    const opened = city.getOpenLandId();
    const standing = city.getResBuildLvVoDic();
    const plots = Object.values(city.getLandPosDic()).filter(({ landId }) => landId <= opened);
    for (const plot of plots) this.fill(plot, standing[plot.buildPosId]?.buildID ?? 0);
    city.openResBuildPosDic = Object.fromEntries(plots.map(({ buildPosId }) => [buildPosId, true]));
    for (const { landId, posArr, mainCityLv } of city.getLandArr()) {
      if (landId <= opened) {
        this.locks.get(landId)?.removeFromParent();
        this.locks.delete(landId);
      } else if (!this.locks.has(landId)) {
        const lock = new MainCityLandLockItem();
        lock.position.set(...posArr);
        lock.setData(mainCityLv);
        this.locks.set(landId, lock);
        this.layers.addItemToBuilderGroup(lock);
      }
    }
  }

  cull(): void {
    const scene = MainCitySceneController.getInstance();
    for (const { sprite, row } of this.all) {
      const reach = Math.max(row.picW, row.picH) / 2 + MARGIN;
      const isNear = scene.isInScreen(row.posX + row.picW / 2, row.posY + row.picH / 2, reach);
      if (isNear === sprite.visible) continue;
      sprite.visible = isNear;
      sprite.updateArrow();
    }
    for (const lock of this.locks.values()) lock.visible = scene.isInScreen(lock.x, lock.y, LOCK_MARGIN);
  }

  dispose(): void {
    for (const { sprite } of this.all) {
      sprite.removeFromParent();
      sprite.clear();
    }
    for (const lock of this.locks.values()) lock.removeFromParent();
  }

  private fill(plot: LandPosVo, buildId: number): void {
    const site = this.byPlot.get(plot.buildPosId);
    if (site?.row.id === buildId) return;
    const row = this.city.getMainCityMapConfigVoById(buildId) ?? this.emptyRow();
    [row.posX, row.posY] = plot.pos;
    row.resBuildPosId = plot.buildPosId;
    if (!site) {
      this.byPlot.set(plot.buildPosId, this.add(row));
      return;
    }
    site.row = row;
    site.sprite.clear();
    site.sprite.setConfigVo(row);
  }

  /**
   * The row for an empty plot. It has the size of a building, so that the plot has the right place in the drawing
   * order.
   */
  private emptyRow(): MainCityMapConfigVo {
    const farm = this.city.getMainCityMapConfigVoById(MainCityMapId.PRODUCE_FOOD);
    return new MainCityMapConfigVo().parseData(0, { isSplit: 1, w: farm?.picW, h: farm?.picH });
  }

  private add(row: MainCityMapConfigVo): Site {
    const site = { sprite: new MainCityMapItem(), row };
    site.sprite.position.set(row.posX, row.posY);
    site.sprite.setConfigVo(row);
    const behind = this.all.filter((other) => lowerEdge(other) <= lowerEdge(site)).length;
    this.all.splice(behind, 0, site);
    this.layers.addItemToBuilderGroup(site.sprite, behind);
    return site;
  }
}
