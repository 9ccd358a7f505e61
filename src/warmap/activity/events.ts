declare module '#core/bus/EventName' {
  interface BusData {
    WAR_ACTIVITY_UPDATE: undefined;
    /** @awaits invasion */
    OPEN_NANBAN_INVASION_PANEL: undefined;
    /** @awaits famous bosses */
    OPEN_FAMOUS_BOSS_PANEL: undefined;
    /** @awaits famous bosses */
    FAMOUS_BOSS_ATTACK_RECORD_UPDATE: undefined;
  }
}

export {};
