import { QueueType } from '#city/queue/QueueType';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { GameManager } from '#core/state/GameManager';
import { Container } from '#engine/display/Container';
import { EngineEvent } from '#engine/events/EngineEvent';
import { betweenFrames } from '#engine/time/betweenFrames';
import { Clock } from '#engine/time/Clock';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { MapEmbattleVo } from '../army/MapEmbattleVo';
import { WarfareManager } from '../army/WarfareManager';
import { ReusedViews } from '../scene/ReusedViews';
import type { MapRect, MapScene } from '../scene/sceneParts';
import { type MapChange, WarfareMapManager } from '../store/WarfareMapManager';
import { MapAttackVo, MarchState } from '../tile/MapAttackVo';
import { MapConst } from '../tile/MapConst';
import { MapVo } from '../tile/MapVo';
import { ArmyTouches } from './ArmyTouches';
import { MapAttackEffect } from './MapAttackEffect';
import { MapAttackLine } from './MapAttackLine';
import { MapMarchMenuView } from './MapMarchMenuView';
import { MapOtherMarchInfoView } from './MapOtherMarchInfoView';
import { March } from './March';
import type { MarchPopUp } from './MarchPopUp';
import { marchKeyOf } from './marchRules';

const FIGHT_SECONDS = 2.4;
/** How far the view moves, and how much time passes, before the marches near it are worked out again. */
const LOOK_STEP = { pixels: 120, seconds: 0.5 };
/**
 * Armies and lines are made up to `NEAR` pixels beyond the screen. Their figures move up to `SEEN` pixels beyond it.
 */
const NEAR = 260;
const SEEN = 140;
/** Armies and lines are made in different frames, since the renderer rebuilds each layer that changes. */
const ARMIES_A_FRAME = 10;
const LINES_A_FRAME = 20;
const LINES_AT_ONCE = 10;
/** How many new marches from a server's answer are added in a frame. */
const MARCHES_A_FRAME = 8;
/** A list of tiles up to this size is an update and not a whole answer, and is taken in at once. */
const FEW_TILES = 40;
const MENU_PLACE = { x: -200, y: -200 };
/** The area in which an army's ring of buttons isn't covered by the HUD, measured from the middle of the screen. */
const MENU_REACH: MapRect = { left: -140, top: -100, right: 20, bottom: 60 };
const INFO_Y = -210;

const around = ({ left, top, right, bottom }: MapRect, margin: number): MapRect => ({
  left: left - margin,
  top: top - margin,
  right: right + margin,
  bottom: bottom + margin,
});

const now = () => GameManager.getInstance().clientTime;
const tileUnder = (march: March, time: number) =>
  MapConst.getGridPosByPixel(march.xAt(time), march.yAt(time) + MapConst.GRID_HEIGHT / 2);
const tileOf = ({ posX, posY }: MapAttackVo) => WarfareMapManager.getInstance().getMapVo(posX, posY);

function endsInFight(march: MapAttackVo): boolean {
  const tile = tileOf(march);
  if (!tile) return false;
  const isDefended =
    tile.isPointResourceType || tile.isCityWarType || tile.isMonsterType || tile.isNanbanType || tile.isFamousBossType;
  return march.state === QueueType.SEIZE_GO || (march.state === MarchState.OUTWARD && isDefended);
}

/** Whether the march's tile is among those that the server reports, and no longer lists the march. */
function isKnownToBeOver({ attackVo }: March): boolean {
  const tile = tileOf(attackVo);
  if (tile) return !tile.attackList.has(attackVo.queueId);
  return WarfareMapManager.getInstance().checkIsInServerDataScope(attackVo.posX, attackVo.posY);
}

/** The menus that an army can carry. */
const menus = (): MarchPopUp[] => [MapMarchMenuView.getInstance(), MapOtherMarchInfoView.getInstance()];

/**
 * The map's layer of marches. Each march near the view has a line and an army, which moves by the server's time in
 * every frame.
 */
export class WarfareEffectContainer extends BaseContainer {
  private readonly gLines = this.addChild(new Container());
  private readonly gArmies = new Container();
  private readonly armies = new ReusedViews(this.gArmies, () => new MapAttackEffect());
  private readonly lines = new ReusedViews(this.gLines, () => new MapAttackLine(), LINES_AT_ONCE);
  private readonly marches = new Map<string, March>();
  /** The records of `marches`. */
  private readonly known = new Set<MapAttackVo>();
  private readonly tiles = new Set<MapVo>();
  /** Marches whose tiles the server no longer reports. The client doesn't learn if they turn round or end early. */
  private readonly unwatched = new Set<March>();
  /** The tiles of the last answer whose marches are still to be added. */
  private tilesToCome: MapVo[] = [];
  private near: MapRect = { left: 0, top: 0, right: 0, bottom: 0 };
  private lookedAt = Number.NEGATIVE_INFINITY;
  /** Marches near the view that aren't drawn yet. */
  private armiesToCome: March[] = [];
  private linesToCome: March[] = [];

  constructor(private readonly scene: MapScene) {
    super();
    this.touchEnabled = false;
    this.gLines.touchChildren = false;
    this.gLines.isRenderGroup = true;
    this.gArmies.isRenderGroup = true;
    this.addChild(new ArmyTouches(this.gArmies, (march) => this.chooseArmy(march)));
    // The menu that an army carries lies above all armies.
    this.addChild(this.gArmies);
  }

  override active(): void {
    super.active();
    const store = WarfareMapManager.getInstance();
    this.listen(store, EventName.WARFARE_MAP_UPDATE, this.onMapUpdate);
    this.listen(EventName.SHOW_MAP_MARCH_MENU_VIEW, ({ data }) => this.goToArmy(data));
    this.listen(EventName.SHOW_MAP_ATTACK_PATH, ({ data }) => this.showMarch(data));
    this.listen(EventName.REMOVE_MAP_ATTACK_PATH, ({ data }) => this.clearEffectByKey(data));
    // The menus close when the view jumps elsewhere. An open menu swallows the next touch beside it, and there the
    // player wouldn't see why.
    this.listen(EventName.ENTER_WARFARE_MAP, this.hideMenus);
    this.listen(EventName.MAP_MOVE_TO_POINT, ({ data: { selectGrid = true } }) => selectGrid && this.hideMenus());
    // Only the menu that an army carries takes touches. Without one, a search needn't look at hundreds of armies.
    this.gArmies.touchChildren = false;
    for (const menu of menus()) {
      this.listen(menu, EngineEvent.ADDED_TO_STAGE, () => {
        this.gArmies.touchChildren = true;
      });
      this.listen(menu, EngineEvent.REMOVED_FROM_STAGE, () => {
        this.gArmies.touchChildren = false;
      });
    }
    Clock.getInstance().addFrame(this.onFrame, this);
    this.setEffectData(store.getMapAttackDic().values());
    this.appDispatcher(EventName.MAP_MARCHES_SHOWN);
  }

  override deActive(): void {
    super.deActive();
    Clock.getInstance().removeFrame(this.onFrame, this);
    this.clearAll();
    for (const army of this.armies.idle) army.disband();
  }

  /** Does nothing, since no layout depends on this layer's size and its members change all the time. */
  override childSizeChanged(): void {}

  setEffectData(tiles: Iterable<MapVo>): void {
    for (const tile of tiles) this.takeTile(tile);
  }

  /** Adds the tile's marches, and returns how many of them are new. */
  private takeTile(tile: MapVo): number {
    if (!this.tiles.has(tile)) {
      this.tiles.add(tile);
      tile.addEventListener(MapVo.CLEAR_ATTACK_LINE, this.onMarchesLeft, this);
    }
    let count = 0;
    for (const march of tile.attackList.values()) {
      if (this.known.has(march)) continue;
      this.createEffect(march);
      count++;
    }
    return count;
  }

  private takeSomeTiles(): void {
    const { tilesToCome } = this;
    for (let count = 0; count < MARCHES_A_FRAME && tilesToCome.length; )
      count += this.takeTile(tilesToCome.pop() as MapVo);
    // After the last tile, the next frame works out which marches are near. Doing that once is enough for all tiles.
    if (!tilesToCome.length) this.lookedAt = Number.NEGATIVE_INFINITY;
  }

  /** Adds a march. It gets its army and line only when the view is near. */
  createEffect(attackVo: MapAttackVo): March | null {
    const key = marchKeyOf(attackVo);
    const drawn = this.marches.get(key);
    if (drawn?.attackVo === attackVo) return drawn;
    // A tile that was out of the server's reports for a while has new records, and only those are updated. So the old
    // march is replaced. Its menu stays open, since the player sees the same army.
    const menu = drawn && this.menuOn(drawn);
    if (drawn) this.clearEffectByKey(key);
    this.clearUnwatched((other) => other.isOfArmy(attackVo));
    if (attackVo.getShareAhead(now()) === null) {
      tileOf(attackVo)?.attackList.delete(attackVo.queueId);
      return null;
    }
    attackVo.addEventListener(MapAttackVo.MAP_ATTACK_UPDATE, this.onMarchChanged, this);
    this.known.add(attackVo);
    const march = new March(attackVo, now());
    this.marches.set(key, march);
    if (menu) this.bringToFront(march).addChild(menu);
    if (!this.tilesToCome.length) this.lookedAt = Number.NEGATIVE_INFINITY;
    this.showMapMarchMenuViewWhenGoOutToBattle(march);
    return march;
  }

  clearEffectByKey(key: string): void {
    const march = this.marches.get(key);
    if (!march) return;
    march.attackVo.removeEventListener(MapAttackVo.MAP_ATTACK_UPDATE, this.onMarchChanged, this);
    this.known.delete(march.attackVo);
    this.marches.delete(key);
    this.unwatched.delete(march);
    this.dropArmy(march);
    this.dropLine(march);
    this.appDispatcher(EventName.CLOSE_MAP_MARCH_DETAIL_PANEL);
  }

  clearAll(): void {
    for (const key of this.marches.keys()) this.clearEffectByKey(key);
    for (const tile of this.tiles) this.forgetTile(tile);
    this.tilesToCome = [];
    this.hideMenus();
  }

  /** Adds a single march, and draws it at once. */
  private showMarch(attackVo: MapAttackVo): void {
    const march = this.createEffect(attackVo);
    if (!march) return;
    this.armyOf(march);
    this.drawLine(march);
  }

  private armyOf(march: March): MapAttackEffect {
    if (!march.army) {
      march.army = this.armies.take();
      march.army.lead(march, now());
    }
    return march.army;
  }

  private dropArmy(march: March): void {
    const { army } = march;
    if (!army) return;
    this.menuOn(march)?.hide();
    army.rest();
    this.armies.giveBack(army);
    march.army = null;
  }

  private drawLine(march: March): void {
    if (march.line) return;
    const { from, to, kind } = march;
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    march.line = this.lines.take();
    march.line.position.set(from.x, from.y);
    march.line.drawLine(Math.hypot(dx, dy), kind, (-Math.atan2(dx, dy) * 180) / Math.PI);
  }

  private dropLine(march: March): void {
    if (march.line) this.lines.giveBack(march.line);
    march.line = null;
  }

  private readonly bringMarches = (): void => {
    if (!this.stage) return;
    const time = now();
    if (this.tilesToCome.length) this.takeSomeTiles();
    if (this.hasMovedOn(time)) this.lookAround(time);
    this.drawSome();
  };

  private onFrame(): void {
    const time = now();
    betweenFrames(this.bringMarches);
    for (const [key, march] of this.marches) {
      march.army?.follow(march, time);
      if (time < march.arrivalTime || time < march.fightEndTime) continue;
      if (march.fightEndTime || !endsInFight(march.attackVo)) this.clearEffectByKey(key);
      else {
        march.fightEndTime = time + FIGHT_SECONDS;
        march.army?.showFighting();
      }
    }
  }

  private hasMovedOn(time: number): boolean {
    const { near } = this;
    const { sight } = this.scene;
    const across = Math.max(Math.abs(sight.left - near.left), Math.abs(sight.right - near.right)) - NEAR;
    const down = Math.max(Math.abs(sight.top - near.top), Math.abs(sight.bottom - near.bottom)) - NEAR;
    return Math.max(across, down) >= LOOK_STEP.pixels || Math.abs(time - this.lookedAt) >= LOOK_STEP.seconds;
  }

  private lookAround(time: number): void {
    const near = around(this.scene.sight, NEAR);
    const seen = around(this.scene.sight, SEEN);
    this.near = near;
    this.lookedAt = time;
    this.armiesToCome = [];
    this.linesToCome = [];
    for (const march of this.marches.values()) {
      // Most marches are far away. Comparing the rectangle of the way is a quick test for that.
      const isNear = march.isLineIn(near);
      if (!isNear || !march.isArmyIn(near, time)) this.dropArmy(march);
      else if (march.army) march.army.animate(march.isArmyIn(seen, time));
      else this.armiesToCome.push(march);
      if (!isNear) this.dropLine(march);
      else if (!march.line) this.linesToCome.push(march);
    }
  }

  private drawSome(): void {
    // A march may have ended since it was put into the queue.
    const isThere = ({ attackVo }: March) => this.known.has(attackVo);
    if (this.armiesToCome.length) {
      for (const march of this.armiesToCome.splice(-ARMIES_A_FRAME).filter(isThere)) this.armyOf(march);
    } else for (const march of this.linesToCome.splice(-LINES_A_FRAME).filter(isThere)) this.drawLine(march);
  }

  private onMapUpdate({ data }: LumEvent<MapChange>): void {
    this.setEffectData(this.tilesToCome.splice(0));
    for (const tile of data.deleteMapVoDic.values()) this.loseSightOf(tile);
    this.clearUnwatched(isKnownToBeOver);
    this.tilesToCome = [...data.attackDic.values()];
    // A short update is taken in at once, since a menu may be about to open on the march that it brings.
    if (this.tilesToCome.length <= FEW_TILES) this.setEffectData(this.tilesToCome.splice(0));
  }

  private loseSightOf(tile: MapVo): void {
    this.forgetTile(tile);
    for (const attackVo of tile.attackList.values()) {
      const march = this.marches.get(marchKeyOf(attackVo));
      if (march?.attackVo === attackVo) this.unwatched.add(march);
    }
  }

  private clearUnwatched(isGone: (march: March) => boolean): void {
    for (const march of this.unwatched) if (isGone(march)) this.clearEffectByKey(marchKeyOf(march.attackVo));
  }

  private forgetTile(tile: MapVo): void {
    if (this.tiles.delete(tile)) tile.removeEventListener(MapVo.CLEAR_ATTACK_LINE, this.onMarchesLeft, this);
  }

  private onMarchesLeft({ data: queueIds }: LumEvent<readonly number[]>): void {
    this.clearWhere(({ attackVo }) => queueIds.includes(attackVo.queueId));
  }

  private onMarchChanged({ target }: LumEvent): void {
    const changed = target as MapAttackVo;
    // The march is found by its record, since its key changes with its target.
    this.clearWhere(({ attackVo }) => attackVo === changed);
    this.showMarch(changed);
  }

  private clearWhere(isGone: (march: March) => boolean): void {
    for (const [key, march] of this.marches) if (isGone(march)) this.clearEffectByKey(key);
  }

  private showMapMarchMenuViewWhenGoOutToBattle(march: March): void {
    const warfare = WarfareManager.getInstance();
    const army = warfare.mapExpeditionEmbattleData;
    const { posX, posY, queueId } = march.attackVo;
    if (!army || army.targetX !== posX || army.targetY !== posY || army.queueId !== queueId) return;
    warfare.mapExpeditionEmbattleData = null;
    this.showMenu(army, march);
    this.bringMenuIntoReach(march);
  }

  /**
   * Moves the camera if the HUD covers the army's menu. An army that is far off screen is left alone: the player finds
   * it through the list of armies.
   */
  private bringMenuIntoReach(march: March): void {
    const { sight, zoom } = this.scene;
    const time = now();
    const x = (sight.left + sight.right) / 2;
    const y = (sight.top + sight.bottom) / 2;
    const reach = {
      left: x + MENU_REACH.left / zoom,
      top: y + MENU_REACH.top / zoom,
      right: x + MENU_REACH.right / zoom,
      bottom: y + MENU_REACH.bottom / zoom,
    };
    if (march.isArmyIn(reach, time) || !march.isArmyIn(around(sight, -MENU_PLACE.x), time)) return;
    this.appDispatcher(EventName.MAP_MOVE_TO_POINT, { pos: tileUnder(march, time), isTween: true, selectGrid: false });
  }

  /**
   * Looks for the march by its queue and not by the army's target, since an army on its way home doesn't march to its
   * target.
   */
  private goToArmy(army: MapEmbattleVo): void {
    this.setEffectData(this.tilesToCome.splice(0));
    const march = [...this.marches.values()].find((it) => it.isMine && it.attackVo.queueId === army.queueId);
    if (!march) return;
    const pos = tileUnder(march, now());
    const { centre } = this.scene;
    if (pos.x !== centre.x || pos.y !== centre.y) {
      this.appDispatcher(EventName.MAP_MOVE_TO_POINT, { pos, selectGrid: false });
    }
    this.showMenu(army, march);
  }

  private chooseArmy(march: March): void {
    if (march.isMine) {
      const armies = WarfareManager.getInstance().getTeamListByState();
      const army = armies.find(({ queueId }) => queueId === march.attackVo.queueId);
      if (army) this.showMenu(army, march);
      return;
    }
    const army = this.singleOut(march);
    const info = MapOtherMarchInfoView.getInstance();
    const { left, right } = this.scene.sight;
    const onScreen = Math.max(left, Math.min(army.x - info.width / 2, right - info.width));
    info.show(march.attackVo, army, onScreen - army.x, INFO_Y);
  }

  private showMenu(army: MapEmbattleVo, march: March): void {
    MapMarchMenuView.getInstance().show(army, this.singleOut(march), MENU_PLACE.x, MENU_PLACE.y);
  }

  /** Closes all menus and brings this army to the front, so that no other army covers its menu. */
  private singleOut(march: March): MapAttackEffect {
    this.hideMenus();
    this.scene.unselect();
    return this.bringToFront(march);
  }

  private bringToFront(march: March): MapAttackEffect {
    const army = this.armyOf(march);
    this.gArmies.setChildIndex(army, this.gArmies.numChildren);
    return army;
  }

  private menuOn({ army }: March): MarchPopUp | undefined {
    return menus().find(({ parent }) => army !== null && parent === army);
  }

  private hideMenus(): void {
    for (const menu of menus()) menu.hide();
  }
}
