// Plays a portal around the page, which takes payments.

globalThis.sdkRecharge = (record) => console.log('paid', record);

export {};
