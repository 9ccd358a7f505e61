import type { PropVo } from '#items/prop/PropVo';
import type { AttMsgVo } from '../att/messages';
import type { HeroVo } from '../own/HeroVo';

/** A hero's slot with the piece that he wears there. */
export interface EquipChoice {
  readonly equipType: number;
  readonly heroId: number;
  readonly propVo: PropVo | null;
}

declare module '#core/bus/EventName' {
  interface BusData {
    /** These numbers are ids of heroes. */
    OPEN_HERO_ATTR_DETAIL_PANEL: number;
    OPEN_HERO_PROPERTY_VIEW: readonly AttMsgVo[];
    OPEN_HERO_SELECT_EQUIP: EquipChoice;
    /** `tab` is one of `PanelTabType`. */
    SHOW_HERO_PANEL: readonly [tab: number, heroId?: number] | undefined;
    SHOW_HERO_TABINDEX: number;

    // Events for features that use heroes.
    TIPS_OTHER_EQUIP_TIPS: { propVo: PropVo; heroVo: HeroVo };
    UPDATE_UNLOLCK_DEPLOY: undefined;
  }
}
