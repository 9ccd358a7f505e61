import type { PetQueuePosVo } from '#hero/pet/PetQueuePosVo';

interface ArmyAndCity {
  readonly cityId: number;
  readonly formationId: number;
}

// Where the data is only a number, it is a city's id, unless the comment says otherwise.
declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_ZHENGBA_BATTLE_CITY_INFO_PANEL: number;
    OPEN_ZHENGBA_CAPITAL_ARMY_DETAIL_PANEL: ArmyAndCity & { playerId: string };
    OPEN_ZHENGBA_CAPITAL_INFO_PANEL: number;
    /** With a call's id, the player answers this call. Without one, he makes a call himself. */
    OPEN_ZHENGBA_CITY_BATTLE_CALL_UP_PANEL: { cityId: number; callId?: number };
    OPEN_ZHENGBA_EMBATTLE_PANEL: { embattleId: number };
    SEND_ZHENGBA_BATTLE_CITY_BATTLE_PLAYBACK: { cityId: number; playbackId: string };
    SEND_ZHENGBA_BATTLE_CITY_PK: number;
    SEND_ZHENGBA_BATTLE_CITY_REPORT: number;
    SEND_ZHENGBA_CITY_BATTLE_CALL_JOIN: { formationId: number; callId: number };
    SEND_ZHENGBA_DISPATCH_ARMY: ArmyAndCity;
    SEND_ZHENGBA_EMBATTLE: {
      embattleId: number;
      heroIds: readonly number[];
      godWeaponId?: number;
      petlist: readonly PetQueuePosVo[];
    };
    /** 0 switches the automatic top-up on, and 1 off. */
    SEND_ZHENGBA_HP_AUTO_RECOVER: number;
    SEND_ZHENGBA_INSPIRE: number;
    /** Gives an order for the time when the player is away. City 0 cancels it. */
    SEND_ZHENGBA_SET_AFK: ArmyAndCity;
    ZHENGBA_ARMY_DEPLOY_DETAIL_UPDATE: undefined;
    ZHENGBA_ARMY_LIST_UPDATE: undefined;
    ZHENGBA_ARMY_UPDATE: { formationId: number };
    ZHENGBA_CAPITAL_ARMY_LIST_UPDATE: undefined;
    ZHENGBA_CAPITAL_INFO_PANEL_CLOSED: undefined;
    ZHENGBA_CAPITAL_INFO_PANEL_OPENED: number;
    ZHENGBA_CITY_OPVIEW_CLOSE: number;
    ZHENGBA_CITY_OPVIEW_OPEN: number;
    ZHENGBA_CITY_UPDATE: undefined;
    /** The server has answered an order to march. It may also have refused. */
    ZHENGBA_DISPATCH_ARMY_SUCCESS: ArmyAndCity;
    ZHENGBA_FREE_TIMES_UPDATE: undefined;
    /** The map is no longer shown. Another scene, a replay or the login has replaced it. */
    ZHENGBA_MAP_HIDDEN: undefined;
    ZHENGBA_OTHER_ARMY_MOVE_INFO_UPDATE: undefined;
    /** `screenCityIds` has been worked out anew. */
    ZHENGBA_SCREEN_CITIES_UPDATE: undefined;
    /** `wait` is in milliseconds. */
    ZHENGBA_SHOW_SELECT_ARMY_EFFECT: { city: number; wait: number };
    ZHENGBA_UNLOCKED_ARMY_UPDATE: undefined;
  }
}
