import type { PropVo } from '#items/prop/PropVo';
import type { AttMsgVo } from '../att/messages';
import type { HeroVo } from '../own/HeroVo';

/** A hero's slot, with what he wears there. */
export interface EquipChoice {
  readonly equipType: number;
  readonly heroId: number;
  readonly propVo: PropVo | null;
}

declare module '#core/bus/EventName' {
  interface BusData {
    /** A bare number is a hero's id. */
    OPEN_HERO_ATTR_DETAIL_PANEL: number;
    OPEN_HERO_PROPERTY_VIEW: readonly AttMsgVo[];
    OPEN_HERO_SELECT_EQUIP: EquipChoice;
    /** The tabs are those of `PanelTabType`. */
    SHOW_HERO_PANEL: readonly [tab: number, heroId?: number] | undefined;
    SHOW_HERO_TABINDEX: number;

    // For features that build on heroes.
    TIPS_OTHER_EQUIP_TIPS: { propVo: PropVo; heroVo: HeroVo };
    UPDATE_UNLOLCK_DEPLOY: undefined;
  }
}
