import type { Cost } from '#ui/cost/price';
import type { GodWeaponVo } from './GodWeaponVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** The data is the id of the form. */
    GODWEAPON_CHANGE_ACTIVE_SUCCESS: number;
    GODWEAPON_CHANGE_ID_CHANGE: undefined;
    /** Also sent when a task has made progress without being done. */
    GODWEAPON_CHANGE_TASK_AWARD_GOT: undefined;
    /** The data is the id of the form. */
    GODWEAPON_CHANGE_UPGRADE_SUCCESS: number;
    /** The data is the `GodWeaponTrack`. */
    GODWEAPON_UPGRADE_SUCCESS: number;
    OPEN_GOD_WEAPON_MAINVIEW: { weaponId: number; index: number };
    OPEN_GOD_WEAPON_SIGNET: { vo: GodWeaponVo };
    /** Without `id`, the strongest weapon is shown. Without `index`, the window chooses a form. */
    OPEN_GODWEAPON_CHANGE_PANEL: { id?: number; index?: number } | undefined;
    OPEN_WEAPON_REBIRTH_PRE_PANEL: { vo: GodWeaponVo };
    REQUEST_WEAPON_REBIRTH_RETURN_PRE: { type: number; id: number };
    SELECT_BATTLE_GOD_WEAPON: GodWeaponVo | null;
    /** Adds a signet to this weapon. */
    SEND_USE_GOODS: { id: number };
    UPDATE_GOD_WEAPON_INFO: undefined;
    WEAPON_REBIRTH_RETURN_PREVIEW: readonly Cost[];
  }
}
