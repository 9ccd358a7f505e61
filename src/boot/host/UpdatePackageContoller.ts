import { single } from '#engine/base/single';
import { WebInterfaceUtil } from './WebInterfaceUtil';

/** Has the app replace its own package by a newer one, while the player logs in. */
export class UpdatePackageContoller {
  static getInstance(): UpdatePackageContoller {
    return single(UpdatePackageContoller);
  }

  /** Tells the app where the packages are. */
  updateStart(): void {
    const { verPkgUrl, subPkgUrl, wholePkgUrl } = WebInterfaceUtil.getLoginParameters() ?? {};
    WebInterfaceUtil.callNativeToUpdatePackage(JSON.stringify({ verPkgUrl, subPkgUrl, wholePkgUrl }));
  }
}
