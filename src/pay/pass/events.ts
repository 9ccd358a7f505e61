import type { ComPropNumVo } from '#items/prop/ComPropNumVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /**
     * Shows the rewards of levels that the player has bought. `str` is the heading, `nextLevel` the level that he has
     * now.
     */
    OPEN_LEVEL_UP_RETRUEN_PANEL: { list: readonly ComPropNumVo[]; str: string; nextLevel: number };
  }
}
