import { single } from '#engine/base/single';
import { WebInterfaceUtil } from './WebInterfaceUtil';

/** Makes the app update its own package while the player logs in. */
export class UpdatePackageContoller {
  static getInstance(): UpdatePackageContoller {
    return single(UpdatePackageContoller);
  }

  /** Starts the update, and tells the app the packages' addresses. */
  updateStart(): void {
    const { verPkgUrl, subPkgUrl, wholePkgUrl } = WebInterfaceUtil.getLoginParameters() ?? {};
    WebInterfaceUtil.callNativeToUpdatePackage(JSON.stringify({ verPkgUrl, subPkgUrl, wholePkgUrl }));
  }
}
