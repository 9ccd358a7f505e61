// The widgets that the battle screen shows around the field. The screen creates, fills, places and hides them, and
// works without those that aren't registered.
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { HeroGroupSkillConfigVo } from '#hero/config/configs';
import type { FightGodWeaponVo } from '../data/companions';
import type { FightBuffConfigVo } from '../data/configs';
import type { FightVo } from '../data/FightVo';
import type { LivethingVo } from '../data/LivethingVo';

/** The event that the opening animation (`clash`) sends on itself when it is over. */
export const CLASH_END = 'FightStartAnimationView.PLAY_END';

interface Widget extends DisplayObject {
  /** Stops everything that is running. It may be called in any state, and more than once. */
  reset?(): void;
  /** Addresses that are loaded before the fight begins. */
  getEffResList?(fight: FightVo): readonly string[];
}

type Units = readonly LivethingVo[];
type Combos = readonly HeroGroupSkillConfigVo[];

/** All widgets have the coordinates of the screen, except for `buffRow`. */
interface FightWidgets {
  /** Slides in from above. */
  hud: Widget & { setData(fight: FightVo): void; setRound(round: number): void };
  /** Placed 220 pixels above the lower edge. */
  adviser: Widget & { setData(attackers: Units, defenders: Units): void };
  tired: Widget & { setData(attTiredId: number, defTiredId: number): void };
  /** Slides in from above, down to y = 260. */
  combo: Widget & { setData(attacking: Combos, defending: Combos, attackers: Units): void };
  godWeapon: Widget & { setData(attacking: FightGodWeaponVo, defending: FightGodWeaponVo): void };
  pets: Widget & { setData(fight: FightVo, y: number): void };
  /** Centred 200 above the lower edge. */
  dataView: Widget & { initData(fight: FightVo): void };
  /** Lies on the banner layer until it has sent `CLASH_END`. */
  clash: Widget & { play(): void };
  /** One for each unit. Its corner lies 20 pixels above the left end of the unit's bar. */
  buffRow: Widget & {
    addBuff(buffId: number, config: FightBuffConfigVo): void;
    updateBuff(buffId: number, config: FightBuffConfigVo): void;
    removeBuff(buffId: number, config: FightBuffConfigVo): void;
  };
}

const makers = new Map<keyof FightWidgets, () => Widget>();

/** Call this in a `register.ts`. */
export function registerFightWidget<Name extends keyof FightWidgets>(name: Name, make: () => FightWidgets[Name]): void {
  makers.set(name, make);
}

export function makeFightWidget<Name extends keyof FightWidgets>(name: Name): FightWidgets[Name] | undefined {
  return makers.get(name)?.() as FightWidgets[Name] | undefined;
}
