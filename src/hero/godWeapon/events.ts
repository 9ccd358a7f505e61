import type { Cost } from '#ui/cost/price';
import type { GodWeaponVo } from './GodWeaponVo';

declare module '#core/bus/EventName' {
  interface BusData {
    GODWEAPON_CHANGE_ACTIVE_SUCCESS: undefined;
    GODWEAPON_CHANGE_ID_CHANGE: undefined;
    /** Also when a task has only made progress. */
    GODWEAPON_CHANGE_TASK_AWARD_GOT: undefined;
    GODWEAPON_CHANGE_UPGRADE_SUCCESS: undefined;
    /** With the `GodWeaponTrack`. */
    GODWEAPON_UPGRADE_SUCCESS: number;
    OPEN_GOD_WEAPON_MAINVIEW: { weaponId: number; index: number };
    OPEN_GOD_WEAPON_SIGNET: { vo: GodWeaponVo };
    /** Without a weapon's id for the strongest; without the index of a form the window chooses one. */
    OPEN_GODWEAPON_CHANGE_PANEL: { id?: number; index?: number } | undefined;
    OPEN_WEAPON_REBIRTH_PRE_PANEL: { vo: GodWeaponVo };
    REQUEST_WEAPON_REBIRTH_RETURN_PRE: { type: number; id: number };
    SELECT_BATTLE_GOD_WEAPON: GodWeaponVo | null;
    /** Uses a signet on that weapon. */
    SEND_USE_GOODS: { id: number };
    UPDATE_GOD_WEAPON_INFO: undefined;
    WEAPON_REBIRTH_RETURN_PREVIEW: readonly Cost[];
  }
}
