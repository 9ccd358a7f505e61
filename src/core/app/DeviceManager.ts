/** The operating system that the client runs on. */
export class DeviceManager {
  static readonly IOS_DEVICE = 'iOS';
  static readonly ANDROID_DEVICE = 'Android';
  static readonly PC_DEVICE = 'Windows PC';
  static readonly MAC_DEVICE = 'Mac OS';
  static readonly UNKNOWN_DEVIECE = 'Unknown';

  static getDevice(): string {
    const { userAgent = '', maxTouchPoints = 0 } = typeof navigator === 'undefined' ? {} : navigator;
    if (/Android/i.test(userAgent)) return DeviceManager.ANDROID_DEVICE;
    // iPads report themselves as Macs. They are recognised by their touch screen, which Macs don't have.
    if (/iPhone|iPad|iPod/i.test(userAgent) || (/Mac/i.test(userAgent) && maxTouchPoints > 1)) {
      return DeviceManager.IOS_DEVICE;
    }
    if (/Windows/i.test(userAgent)) return DeviceManager.PC_DEVICE;
    return /Mac/i.test(userAgent) ? DeviceManager.MAC_DEVICE : DeviceManager.UNKNOWN_DEVIECE;
  }

  static isIos(): boolean {
    return DeviceManager.getDevice() === DeviceManager.IOS_DEVICE;
  }

  static isAndroid(): boolean {
    return DeviceManager.getDevice() === DeviceManager.ANDROID_DEVICE;
  }
}
