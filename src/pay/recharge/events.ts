declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the QR code as the data URL of a PNG picture. */
    OPEN_RECHARGE_QRCODE: string;
    OPEN_RECHARGE_VIEW: undefined;
    /** Without an `id`, the cheapest good of the type is bought. Buttons should call `buyGood` instead. */
    SEND_RECHARGE_BUY: { type: number | string; id?: string };
    SEND_RECHARGE_DATA: undefined;
    UPDATE_RECHARGE_VIEW: undefined;
  }
}

export {};
