// What the battle screen shows around the field. It makes, fills, places and hides them; one that is missing is left out.
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { HeroGroupSkillConfigVo } from '#hero/config/configs';
import type { FightGodWeaponVo } from '../data/companions';
import type { FightBuffConfigVo } from '../data/configs';
import type { FightVo } from '../data/FightVo';
import type { LivethingVo } from '../data/LivethingVo';

/** What the clash dispatches on itself when it is over. */
export const CLASH_END = 'FightStartAnimationView.PLAY_END';

interface Widget extends DisplayObject {
  /** Stops all that it has running. It is called in any state, and more than once. */
  reset?(): void;
  /** Addresses that are loaded before the fight begins. */
  getEffResList?(fight: FightVo): readonly string[];
}

type Units = readonly LivethingVo[];
type Combos = readonly HeroGroupSkillConfigVo[];

/** Their coordinates are those of the screen, but for the buff row's. */
interface FightWidgets {
  /** Slides in from above. */
  hud: Widget & { setData(fight: FightVo): void; setRound(round: number): void };
  /** Stands 220 above the lower edge. */
  adviser: Widget & { setData(attackers: Units, defenders: Units): void };
  tired: Widget & { setData(attTiredId: number, defTiredId: number): void };
  /** Slides down to 260. */
  combo: Widget & { setData(attacking: Combos, defending: Combos, attackers: Units): void };
  godWeapon: Widget & { setData(attacking: FightGodWeaponVo, defending: FightGodWeaponVo): void };
  pets: Widget & { setData(fight: FightVo, y: number): void };
  /** Centred 200 above the lower edge. */
  dataView: Widget & { initData(fight: FightVo): void };
  /** On the banner layer while it plays, until its `CLASH_END`. */
  clash: Widget & { play(): void };
  /** One for each unit, with its corner 20 above the left end of the unit's bar. */
  buffRow: Widget & {
    addBuff(buffId: number, config: FightBuffConfigVo): void;
    updateBuff(buffId: number, config: FightBuffConfigVo): void;
    removeBuff(buffId: number, config: FightBuffConfigVo): void;
  };
}

const makers = new Map<keyof FightWidgets, () => Widget>();

/** To be called from a `register.ts`. */
export function registerFightWidget<Name extends keyof FightWidgets>(name: Name, make: () => FightWidgets[Name]): void {
  makers.set(name, make);
}

export function makeFightWidget<Name extends keyof FightWidgets>(name: Name): FightWidgets[Name] | undefined {
  return makers.get(name)?.() as FightWidgets[Name] | undefined;
}
