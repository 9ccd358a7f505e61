/*
 * Adds the payload types of this feature's events to `BusData`, so that the compiler can check
 * senders and listeners; it has no effect at run time.
 */
import type { PropVo } from '../prop/PropVo';
import type { M_HIGH_GRADE_EQUIP_UPGRADE, M_HIGH_GRADE_EQUIP_UPSTAR } from './messages';

declare module '#core/bus/EventName' {
  interface BusData {
    /** `params` has one entry: the piece, which a hero must be wearing. */
    OPEN_HIGH_GRADE_EQUIP_PANEL: { index?: number; params: readonly PropVo[] };
    OPEN_HIGH_GRADE_EQUIP_UPSTAR_SUCCESS_PANEL: PropVo;
    OPEN_HIGH_GRADE_EQUIP_UPSTAR_DETAIL_PANEL: PropVo;
    OPEN_HIGH_GRADE_EQUIP_UPGRADE_ATTR_DETAIL_PANEL: PropVo;
    /**
     * `times` is the number of levels asked for; the page sends 1 or 10.
     */
    REQUEST_HIGH_GRADE_EQUIP_UPGRADE: { heroId: number; equipId: number; times: number };
    REQUEST_HIGH_GRADE_EQUIP_UPSTAR: { heroId: number; equipId: number };
    HIGH_GRADE_EQUIP_UPGRADE_CALLBACK: M_HIGH_GRADE_EQUIP_UPGRADE;
    HIGH_GRADE_EQUIP_UPSTAR_CALLBACK: M_HIGH_GRADE_EQUIP_UPSTAR;
  }
}
