import type { ComPropNumVo } from '#items/prop/ComPropNumVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Shows what levels hold that the player has bought: a heading, and the level that he has now. */
    OPEN_LEVEL_UP_RETRUEN_PANEL: { list: readonly ComPropNumVo[]; str: string; nextLevel: number };
  }
}
