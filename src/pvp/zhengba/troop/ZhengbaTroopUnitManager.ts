/*
 * Turns the map's army data into figures. `create` subscribes to the updates and draws the current
 * state, and `clear` undoes both. The player's armies keep one figure each, which hides itself
 * between marches. The figures of other players are found by id and army number, and when one
 * reports the end of its move it goes to a spare list, from which a later march can take it.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { single } from '#engine/base/single';
import type { Point } from '#engine/display/DisplayObject';
import { Subscriptions } from '#engine/events/Subscriptions';
import type { ZhengbaArmyInfoVo, ZhengbaArmyMoveInfoVo } from '../data/records';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaSelfTroopUnit } from './ZhengbaSelfTroopUnit';
import { ZhengbaTroopUnit } from './ZhengbaTroopUnit';

/**
 * The leg isn't part of the key, so an army's next leg goes to the figure that is still walking
 * the last one.
 */
const keyOf = ({ id, armyNumber }: ZhengbaArmyMoveInfoVo) => `${id} ${armyNumber}`;

/** Keeps a figure for each march while the map is shown. */
export class ZhengbaTroopUnitManager {
  private readonly map = ZhengbaManager.getInstance();
  private readonly heard = new Subscriptions(this);
  private readonly own = new Map<number, ZhengbaSelfTroopUnit>();
  private readonly others = new Map<string, ZhengbaTroopUnit>();
  private readonly spare: ZhengbaTroopUnit[] = [];

  static getInstance(): ZhengbaTroopUnitManager {
    return single(ZhengbaTroopUnitManager);
  }

  create(): void {
    const bus = GameDispatcher.getInstance();
    const now = GameManager.getInstance().clientTime;
    // Ends earlier subscriptions and removes earlier figures, so a second call starts from an
    // empty state instead of adding to the old one.
    this.clear();
    this.heard.add(bus, EventName.ZHENGBA_ARMY_LIST_UPDATE, this.updateOwn);
    this.heard.add(bus, EventName.ZHENGBA_ARMY_UPDATE, this.updateOwn);
    this.heard.add(bus, EventName.ZHENGBA_OTHER_ARMY_MOVE_INFO_UPDATE, this.updateOthers);
    this.updateOwn();
    for (const march of this.map.otherArmyMoveList) if (march.endTime > now) this.follow(march);
  }

  clear(): void {
    this.heard.end();
    for (const troop of [...this.own.values(), ...this.others.values(), ...this.spare.splice(0)]) troop.dispose();
    this.own.clear();
    this.others.clear();
  }

  /**
   * The place of one of the player's armies in the scene. The result is written into `point`, which stays unchanged if
   * the army has no place.
   */
  getArmyPoint(army: ZhengbaArmyInfoVo, point: Point = { x: 0, y: 0 }): Point {
    const troop = army.isMarching ? this.own.get(army.armyNumber) : null;
    // A marching army that has no figure yet counts as being in the city where its leg starts.
    const city = this.map.tables.getCityPoint(army.isMarching ? army.moveInfo.curCity : army.cityId);
    point.x = troop?.x ?? city?.posX ?? point.x;
    point.y = troop?.y ?? city?.posY ?? point.y;
    return point;
  }

  private updateOwn(): void {
    for (const army of this.map.armies.armyInfoList) {
      const troop = this.own.get(army.armyNumber) ?? new ZhengbaSelfTroopUnit();
      this.own.set(army.armyNumber, troop);
      troop.setArmyInfo(army);
    }
  }

  private updateOthers(): void {
    const { deleteList, addList, updateList } = this.map.otherArmyMoveInfo;
    for (const march of deleteList) {
      const troop = this.others.get(keyOf(march));
      // A late removal of an earlier leg must not stop a figure that already follows a newer one.
      if (troop?.equalMove(march)) troop.onMoveToFinish();
    }
    for (const march of [...addList, ...updateList]) this.follow(march);
  }

  private follow(march: ZhengbaArmyMoveInfoVo): void {
    const troop = this.others.get(keyOf(march)) ?? this.spare.pop() ?? this.makeTroop();
    this.others.set(keyOf(march), troop);
    troop.setArmyInfo(march);
  }

  private makeTroop(): ZhengbaTroopUnit {
    const troop = new ZhengbaTroopUnit();
    troop.addEventListener(ZhengbaTroopUnit.TROOP_MOVE_FINISH, () => {
      // Searches by figure, because the listener is attached once while the figure may serve
      // marches with different keys.
      for (const [key, other] of this.others) if (other === troop) this.others.delete(key);
      this.spare.push(troop);
    });
    return troop;
  }
}
