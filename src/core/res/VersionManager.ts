import { single } from '#engine/base/single';

/** The path under which the list of versions has the program's own version. */
const PROGRAM = 'main.js';

/** Adds server and version to the address of every file. So a browser loads only changed files again. */
export class VersionManager {
  /** The beginning of every address; empty if the files are on the same server as the page. */
  cdnUrl = '';
  /** The version of each file by its path. This is set before the first file is loaded. */
  versionDic: Readonly<Record<string, number>> = {};
  /**
   * The version that is used if there is no list. It is random, so that all files are loaded again at each start, since
   * any may have changed.
   */
  private readonly unknown = String(Math.random());

  static getInstance(): VersionManager {
    return single(VersionManager);
  }

  /** The version of the program. Files without a version of their own use it too. */
  getMainVersion(): string {
    return String(this.versionDic[PROGRAM] || this.unknown);
  }

  /** The full address for a path. This is an arrow function, so that it can be passed on without its object. */
  readonly getVirtualUrl = (path: string): string =>
    `${this.cdnUrl}${path}?v=${this.versionDic[path] || this.getMainVersion()}`;
}
