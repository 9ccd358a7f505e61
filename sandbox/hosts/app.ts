// Plays the native app around the page: logs the player in, tells about the device, takes payments.
// The address may name the account: /?shell=app&account=NAME

let account = new URLSearchParams(location.search).get('account') ?? 'player';

const tell = (callback: string, text = '') => (Reflect.get(globalThis, callback) as (text: string) => void)(text);
const login = () => tell('nativeSdkLoginSuccess', JSON.stringify({ uid: account, key: `key of ${account}` }));
const reload = () => location.reload();

const answers: Record<string, (text: string) => void> = {
  callNativeGetChannel: () => tell('nativeGetChannel', 'sandbox'),
  callNativeDeviceInfoData: () =>
    tell('nativeDeviceInfoData', JSON.stringify({ model: 'Sandbox', imei: '350000000000000', versionCode: 25 })),
  callNativeWebInitComplete: login,
  callNativeSdkLogin: login,
  callNativeSdkLoginout: () => tell('nativeSdkLoginOut'),
  callNativeSdkSwitchLogin() {
    account = prompt('账号', account) || account;
    login();
  },
  callNativeSdkPay(record) {
    const { orderId, productName, money } = JSON.parse(record);
    if (confirm(`支付${money}元购买「${productName}」？`)) void fetch(`service/paid?order=${orderId}`);
    tell('nativeSdkPayComplete', record);
  },
  callNativeAppRestart: reload,
  callNativeClearPreloadFolder: reload,
  callNativeExit: () => document.body.replaceChildren('应用已退出'),
  callNativeOpenBrowser: (address) => window.open(address),
};

globalThis.nativeShell = {
  // An app answers later, never while the page is still calling.
  call: (name, text) => void setTimeout(() => answers[name]?.(text)),
};

window.addEventListener('keydown', ({ key }) => {
  if (key === 'Escape') tell('nativeClickBackKey');
});

export {};
