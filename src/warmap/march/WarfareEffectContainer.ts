import { QueueType } from '#city/queue/QueueType';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { GameManager } from '#core/state/GameManager';
import { Container } from '#engine/display/Container';
import { Clock } from '#engine/time/Clock';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { MapEmbattleVo } from '../army/MapEmbattleVo';
import { WarfareManager } from '../army/WarfareManager';
import type { MapScene } from '../scene/sceneParts';
import { type MapChange, type Tiles, WarfareMapManager } from '../store/WarfareMapManager';
import { MapAttackVo, MarchState } from '../tile/MapAttackVo';
import { MapConst } from '../tile/MapConst';
import { MapVo } from '../tile/MapVo';
import { MapAttackEffect } from './MapAttackEffect';
import { MapAttackLine } from './MapAttackLine';
import { MapMarchMenuView } from './MapMarchMenuView';
import { MapOtherMarchInfoView } from './MapOtherMarchInfoView';
import { marchKeyOf } from './marchRules';

const FIGHT_SECONDS = 2.4;
/** Who is in sight is worked out anew after so many pixels or seconds: each change has all armies batched again. */
const CULL_STEP = { pixels: 130, seconds: 0.5 };
const MENU_PLACE = { x: -200, y: -200 };
const INFO_Y = -210;

const now = () => GameManager.getInstance().clientTime;
const tileOf = ({ posX, posY }: MapAttackVo) => WarfareMapManager.getInstance().getMapVo(posX, posY);

function endsInFight(march: MapAttackVo): boolean {
  const tile = tileOf(march);
  if (!tile) return false;
  const isDefended =
    tile.isPointResourceType || tile.isCityWarType || tile.isMonsterType || tile.isNanbanType || tile.isFamousBossType;
  return march.state === QueueType.SEIZE_GO || (march.state === MarchState.OUTWARD && isDefended);
}

/** The map's layer of marches: a line and an army for each, placed by the server's time in every frame. */
export class WarfareEffectContainer extends BaseContainer {
  private readonly gLines = this.addChild(new Container());
  private readonly gArmies = this.addChild(new Container());
  private readonly gAttackEffectDic = new Map<string, MapAttackEffect>();
  private readonly gAttackLineDic = new Map<string, MapAttackLine>();
  private readonly tiles = new Set<MapVo>();
  private readonly lastCull = { left: 0, top: 0, right: 0, bottom: 0, time: 0 };

  constructor(private readonly scene: MapScene) {
    super();
    this.touchEnabled = false;
    this.gLines.touchChildren = false;
    this.gLines.isRenderGroup = true;
    this.gArmies.isRenderGroup = true;
  }

  override active(): void {
    super.active();
    const store = WarfareMapManager.getInstance();
    const bus = GameDispatcher.getInstance();
    this.listen(store, EventName.WARFARE_MAP_UPDATE, this.onMapUpdate);
    this.listen(bus, EventName.SHOW_MAP_MARCH_MENU_VIEW, ({ data }) => this.goToArmy(data));
    this.listen(bus, EventName.SHOW_MAP_ATTACK_PATH, ({ data }) => this.createEffect(data));
    this.listen(bus, EventName.REMOVE_MAP_ATTACK_PATH, ({ data }) => this.clearEffectByKey(data));
    Clock.getInstance().addFrame(this.onFrame, this);
    this.setEffectData(store.getMapAttackDic());
    this.appDispatcher(EventName.MAP_MARCHES_SHOWN);
  }

  override deActive(): void {
    super.deActive();
    Clock.getInstance().removeFrame(this.onFrame, this);
    this.clearAll();
  }

  /** Armies come and go all the time, and nothing is laid out by this layer's size. */
  override childSizeChanged(): void {}

  setEffectData(tiles: Tiles): void {
    for (const tile of tiles.values()) {
      this.tiles.add(tile);
      tile.addEventListener(MapVo.CLEAR_ATTACK_LINE, this.onMarchesLeft, this);
      for (const march of tile.attackList.values()) this.createEffect(march);
    }
  }

  createEffect(march: MapAttackVo): void {
    const key = marchKeyOf(march);
    const drawn = this.gAttackEffectDic.get(key);
    if (drawn?.attackVo === march) return;
    // A tile that has come back into the window has new records, and only those hear of changes.
    if (drawn) this.clearEffectByKey(key);
    if (!march.getAttackPos(now())) {
      tileOf(march)?.attackList.delete(march.queueId);
      return;
    }
    march.addEventListener(MapAttackVo.MAP_ATTACK_UPDATE, this.onMarchChanged, this);
    const effect = this.gArmies.addChild(new MapAttackEffect(march, now()));
    effect.cull(now(), this.scene.sight);
    effect.onTap(this.onTapArmy, this);
    this.gAttackEffectDic.set(key, effect);
    this.gAttackLineDic.set(key, this.createLineContainer(effect));
    this.showMapMarchMenuViewWhenGoOutToBattle(effect);
  }

  clearEffectByKey(key: string): void {
    const effect = this.gAttackEffectDic.get(key);
    if (!effect) return;
    const menu = MapMarchMenuView.getInstance();
    const info = MapOtherMarchInfoView.getInstance();
    if (menu.queueKey === `${effect.attackVo.playerName}_${effect.attackVo.queueId}`) menu.hide();
    if (info.parent === effect) info.hide();
    effect.attackVo.removeEventListener(MapAttackVo.MAP_ATTACK_UPDATE, this.onMarchChanged, this);
    effect.reset();
    this.gAttackLineDic.get(key)?.destory();
    this.gAttackEffectDic.delete(key);
    this.gAttackLineDic.delete(key);
    this.appDispatcher(EventName.CLOSE_MAP_MARCH_DETAIL_PANEL);
  }

  clearAll(): void {
    for (const key of this.gAttackEffectDic.keys()) this.clearEffectByKey(key);
    for (const tile of this.tiles) this.forgetTile(tile);
    this.hideMenus();
  }

  private createLineContainer({ from, to, kind }: MapAttackEffect): MapAttackLine {
    const line = this.gLines.addChildAt(MapAttackLine.getLine(), 0);
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    line.position.set(from.x, from.y);
    line.drawLine(Math.hypot(dx, dy), kind, (-Math.atan2(dx, dy) * 180) / Math.PI);
    return line;
  }

  private onFrame(): void {
    const time = now();
    this.cull(time);
    for (const effect of this.gAttackEffectDic.values()) {
      effect.updateEffect(time);
      if (time < effect.arrivalTime || time < effect.fightEndTime) continue;
      if (!effect.fightEndTime && endsInFight(effect.attackVo)) effect.showFighting(time + FIGHT_SECONDS);
      else this.clearWhere((other) => other === effect);
    }
  }

  private cull(time: number): void {
    const { lastCull } = this;
    const { sight } = this.scene;
    const across = Math.max(Math.abs(sight.left - lastCull.left), Math.abs(sight.right - lastCull.right));
    const down = Math.max(Math.abs(sight.top - lastCull.top), Math.abs(sight.bottom - lastCull.bottom));
    if (Math.max(across, down) < CULL_STEP.pixels && Math.abs(time - lastCull.time) < CULL_STEP.seconds) return;
    Object.assign(lastCull, sight).time = time;
    for (const effect of this.gAttackEffectDic.values()) effect.cull(time, sight);
  }

  private onMapUpdate({ data }: LumEvent<MapChange>): void {
    for (const tile of data.deleteMapVoDic.values()) this.forgetTile(tile);
    this.setEffectData(data.attackDic);
  }

  private forgetTile(tile: MapVo): void {
    if (this.tiles.delete(tile)) tile.removeEventListener(MapVo.CLEAR_ATTACK_LINE, this.onMarchesLeft, this);
  }

  private onMarchesLeft({ data: queueIds }: LumEvent<readonly number[]>): void {
    this.clearWhere(({ attackVo }) => queueIds.includes(attackVo.queueId));
  }

  private onMarchChanged({ target }: LumEvent): void {
    const march = target as MapAttackVo;
    // Not by its key, which is another if it has a new end.
    this.clearWhere(({ attackVo }) => attackVo === march);
    this.createEffect(march);
  }

  private clearWhere(isGone: (effect: MapAttackEffect) => boolean): void {
    for (const [key, effect] of this.gAttackEffectDic) if (isGone(effect)) this.clearEffectByKey(key);
  }

  private showMapMarchMenuViewWhenGoOutToBattle(effect: MapAttackEffect): void {
    const warfare = WarfareManager.getInstance();
    const army = warfare.mapExpeditionEmbattleData;
    const { posX, posY, queueId } = effect.attackVo;
    if (!army || army.targetX !== posX || army.targetY !== posY || army.queueId !== queueId) return;
    warfare.mapExpeditionEmbattleData = null;
    this.showMenu(army, effect);
  }

  /** It is found by its queue, since on the way home its march doesn't end at its target. */
  private goToArmy(army: MapEmbattleVo): void {
    const effect = [...this.gAttackEffectDic.values()].find((it) => it.isMine && it.attackVo.queueId === army.queueId);
    if (!effect) return;
    effect.updatePosition(now());
    const pos = MapConst.getGridPosByPixel(effect.x, effect.y + MapConst.GRID_HEIGHT / 2);
    const { centre } = this.scene;
    if (pos.x !== centre.x || pos.y !== centre.y) {
      this.appDispatcher(EventName.MAP_MOVE_TO_POINT, { pos, selectGrid: false });
    }
    this.showMenu(army, effect);
  }

  private onTapArmy(effect: MapAttackEffect): void {
    if (effect.isMine) {
      const armies = WarfareManager.getInstance().getTeamListByState();
      const army = armies.find(({ queueId }) => queueId === effect.attackVo.queueId);
      if (army) this.showMenu(army, effect);
      return;
    }
    this.singleOut(effect);
    const info = MapOtherMarchInfoView.getInstance();
    const { left, right } = this.scene.sight;
    const onScreen = Math.max(left, Math.min(effect.x - info.width / 2, right - info.width));
    info.show(effect.attackVo, effect, onScreen - effect.x, INFO_Y);
  }

  private showMenu(army: MapEmbattleVo, effect: MapAttackEffect): void {
    this.singleOut(effect);
    MapMarchMenuView.getInstance().show(army, effect, MENU_PLACE.x, MENU_PLACE.y);
  }

  /** No other army may walk over what this one is about to show. */
  private singleOut(effect: MapAttackEffect): void {
    this.hideMenus();
    this.scene.unselect();
    this.gArmies.setChildIndex(effect, this.gArmies.numChildren);
  }

  private hideMenus(): void {
    MapMarchMenuView.getInstance().hide();
    MapOtherMarchInfoView.getInstance().hide();
  }
}
