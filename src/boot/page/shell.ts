/**
 * The object that a native app defines on the page as `nativeShell`, before the client's scripts run. The app answers
 * by calling the page's functions with the names below, each with one text.
 */
export interface NativeShell {
  /** Carries out a call. There is no return value. */
  call(name: string, text: string): void;
}

declare global {
  var nativeShell: NativeShell | undefined;
}

/** Calls a function of the app. In a plain browser nothing happens. */
export function callShell(name: string, text: string): void {
  const { nativeShell } = globalThis;
  if (!nativeShell) return;
  console.log(`shell: ${name}`);
  nativeShell.call(name, text);
}

/** Makes a function available to the app. */
export function addExternalInterface(name: string, callback: (text: string) => void): void {
  Object.assign(globalThis, { [name]: callback });
}

/** Makes a function that passes its text on unchanged. The text is usually JSON. */
const forward =
  (name: string) =>
  (text = ''): void =>
    callShell(name, text);

export const callNativeGetChannel = forward('callNativeGetChannel');
export const callNativeDeviceInfoData = forward('callNativeDeviceInfoData');
export const callNativeWebInitComplete = forward('callNativeWebInitComplete');
export const callNativeEngineStart = forward('callNativeEngineStart');
export const callNativeGameFileError = forward('callNativeGameFileError');
export const callNativeSdkLogin = forward('callNativeSdkLogin');
export const callNativeSdkLoginout = forward('callNativeSdkLoginout');
export const callNativeSdkSwitchLogin = forward('callNativeSdkSwitchLogin');
export const callNativeSdkPay = forward('callNativeSdkPay');
export const callNativeAppRestart = forward('callNativeAppRestart');
export const callNativeExit = forward('callNativeExit');
export const callNativeOpenBrowser = forward('callNativeOpenBrowser');
export const callNativeClearPreloadFolder = forward('callNativeClearPreloadFolder');
export const callNativeClearPreloadFile = forward('callNativeClearPreloadFile');
export const callNativeToUpdatePackage = forward('callNativeToUpdatePackage');
export const callNativeLoadSubPackage = forward('callNativeLoadSubPackage');
export const callReInitNativeAndroid = forward('callReInitNativeAndroid');
