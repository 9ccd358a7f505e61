/*
 * Draws a border of four lines around the current map area and announces an area when it is
 * entered. Each call with a position first compares the area's id with the last one, then redraws
 * and announces only on a change. The lines' visibility is updated on each call, since the
 * position also moves within an area.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import { EngineImage } from '#engine/ui/EngineImage';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { MapAreaRow } from '../store/configs';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst, type MapPoint } from '../tile/MapConst';
import { sceneQuestions } from './sceneQuestions';

const LINE_MIDDLE = 9;
/** Lines further away than this many pixels aren't drawn. */
const NEAR = 1200;

/** The border of the area that the view is in. */
export class AreaFrame extends Container {
  private areaId = -1;
  /** Each line runs from its corner to the next. */
  private corners: readonly MapPoint[] = [];
  private readonly lines = Array.from({ length: 4 }, () => {
    const line = this.addChild(new EngineImage('mapScene_json.area_border_png'));
    // Puts the line's middle, not its left edge, on the border, and makes it turn around that
    // point.
    line.pivot.x = LINE_MIDDLE;
    line.visible = false;
    return line;
  });

  /** Makes the frame announce the next area, even if it is the same one. */
  forget(): void {
    this.areaId = -1;
  }

  drawAreaFrameByAreaId(areaId: number, x: number, y: number): void {
    // For the same area, or an id without a row, the old corners stay and nothing is announced.
    const area = areaId === this.areaId ? null : WarfareMapManager.getInstance().getMapAreaConfById(areaId);
    this.areaId = areaId;
    if (area) {
      this.surround(area);
      announce(area);
    }
    this.updateArealineVisible(MapConst.getPixelByGridPos(x, y));
  }

  private surround({ x1, y1, x2, y2 }: MapAreaRow): void {
    const { vertexOf } = MapConst;
    // The far sides need the vertex after the last tile: an area with x from 0 to 9 ends at vertex
    // 10.
    this.corners = [vertexOf(x1, y2 + 1), vertexOf(x1, y1), vertexOf(x2 + 1, y1), vertexOf(x2 + 1, y2 + 1)];
    this.corners.forEach((from, i) => {
      const to = this.corners[(i + 1) % 4];
      const line = this.lines[i];
      line.position.set(from.x, from.y);
      line.height = Math.hypot(to.x - from.x, to.y - from.y);
      // An unturned line points down, so the angle is measured from the y axis. A corner straight
      // to the right gives -90 degrees.
      line.rotation = -Math.atan2(to.x - from.x, to.y - from.y);
    });
  }

  private updateArealineVisible({ x, y }: MapPoint): void {
    this.corners.forEach((from, i) => {
      const to = this.corners[(i + 1) % 4];
      this.lines[i].visible = GameUtil.pointLineDisp(x, y, from.x, from.y, to.x, to.y) < NEAR;
    });
  }
}

function announce({ id, name, center_city }: MapAreaRow): void {
  const store = WarfareMapManager.getInstance();
  const city = store.getTownConfigById(center_city);
  // An area whose central city isn't found counts as camp 0.
  const camp = city ? sceneQuestions.campOfCity(city) : 0;
  const color = MapConst.getCampColor(camp);
  // Set before the event is sent, so that its listeners already read the new area from the store.
  store.mapAreaId = id;
  GameDispatcher.send(EventName.ENTER_WORLD_AREA, id);
  Message.showMapAreaTips(
    HtmlUtil.sizeColor(`${name}\n`, color, 30) + HtmlUtil.sizeColor(MapConst.getCampColorName3(camp), color, 24),
  );
}
