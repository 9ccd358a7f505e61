export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** `type` is one of `BoxKind`. */
    OPEN_GOD_WEAPON_REWARD_BOX_PANEL: { readonly type: number; readonly id: number };
    /** These two carry a task's id. */
    OPEN_GOD_WEAPON_REWARD_TASK_PANEL: number;
    REQUEST_GOD_WEAPON_REWARD_TASK_AWARD: number;
    REQUEST_GET_GOD_WEAPON_REWARD_LINE_AWARD: { readonly id: number };
    REQUEST_GET_GOD_WEAPON_REWARD_STAGE_AWARD: { readonly id: number };
    UPDATE_GOD_WEAPON_REWARD_BUBBLE: undefined;
    UPDATE_GOD_WEAPON_REWARD_VIEW: undefined;
  }
}
