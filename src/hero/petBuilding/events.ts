export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** The data may be the tab to open. */
    OPEN_PET_BUILDING_PANEL: number | undefined;
    OPEN_PET_BASE_STEP_VIEW_PANEL: undefined;
    OPEN_PET_RECRUIT_STAGE_REWARD_PANEL: undefined;
    OPEN_PET_RECRUIT_REWARD_PREVIEW_PANEL: undefined;
    OPEN_PET_RECRUIT_CHOOSE_WISH_ITEM_PANEL: undefined;
    /** The data is the id of the nest. */
    OPEN_PET_HATCH_SELECT_EGG_PANEL: number;
    OPEN_PET_HATCH_UNLOCK_PANEL: number;
    /** The data is the template of the egg. */
    OPEN_PET_HATCH_COMPOSE_PANEL: number;
    /** The data has the `sId` of each pet. */
    OPEN_PET_RELEASE_PREVIEW_PANEL: readonly number[];
    SEND_PET_BASE_LEVEL_UP: undefined;
    SEND_PET_BASE_STEP_UP: undefined;
    SEND_PET_RECRUIT_CHOOSE_ITEM: number;
    SEND_PET_RECRUIT: number;
    SEND_PET_RECRUIT_GET_STAGE_REWARD: number;
    SEND_PET_HATCH_ADD_EGG: { id: number; eggId: number };
    SEND_PET_HATCH_TAKE_AWARD: number;
    SEND_PET_HATCH_UNLOCK: number;
    SEND_PET_HATCH_COMPOSE: { tid: number; num: number };
    SEND_PET_RELEASE: readonly number[];
    PET_BASE_LEVEL_UP: undefined;
    PET_BASE_STEP_UP: undefined;
    PET_RECRUIT_INFO_UPDATE: undefined;
    PET_RECRUIT_WISH_ITEM_ID_CHANGE: undefined;
    PET_RECRUIT_RETURN: undefined;
    PET_RECRUIT_GET_STAGE_REWARD_UPDATE: undefined;
    PET_RECRUIT_CHOOSE_WISH_ITEM: number;
    PET_HATCH_ADD_EGG: number;
    PET_HATCH_TAKE_AWARD: number;
    PET_HATCH_UNLOCK_NEST: number;
    PET_HATCH_UPDATE: readonly number[];
    PET_HATCH_SELECT_EGG: number;
    /** An egg has hatched, or a free recruit is ready. */
    PET_HATCH_FISISH: undefined;
    PET_RELEASE_SUCCESS: undefined;
    /** The red dots of the building may have changed. */
    PET_BUILDING_DOTS_UPDATE: undefined;
  }
}
