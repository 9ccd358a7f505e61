/*
 * Adds the equipment strengthening and jewel events to the bus's `BusData` map, so that the type
 * checker ties an event name to the payload its senders and listeners use. It holds types alone
 * and does nothing at run time.
 */
import type { EquipJewelVo } from '../prop/EquipJewelVo';
import type { PropVo } from '../prop/PropVo';
import type { EquipStrengthMsgVo } from './messages';

declare module '#core/bus/EventName' {
  interface BusData {
    /** `tab` is one of `EquipSysPanelTabType`. */
    OPEN_EQUIP_SYSTEM: readonly [tab: number, heroId?: number, slot?: number];
    REQUEST_EQUIP_STRENGTH_INFO: { heroId: number; propId: number };
    EQUIP_STRENGTH_VO_UPDATE: EquipStrengthMsgVo;
    EQUIP_STRENGTH_SEND_CMD: { heroId: number; propId: number };
    CHECK_IS_CAN_ONEKEY_STERNGTH: undefined;
    EQUIP_ONEKEY_STRENGTH: { heroId: number };
    OPEN_JEWEL_SELECT_PANEL: { jewelVo: EquipJewelVo; propVo: PropVo };
    INLAY_JEWEL: { jewelVo: EquipJewelVo; equipVo: PropVo; jewelPropId: number };
    UNLOAD_JEWEL: { heroId: number; equipPropId: number; hole: number };
  }
}
