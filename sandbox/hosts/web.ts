// Plays a portal around the page, which takes payments.

globalThis.sdkRecharge = ({ orderId, productName, money }) => {
  if (confirm(`支付${money}元购买「${productName}」？`)) void fetch(`service/paid?order=${orderId}`);
};

export {};
