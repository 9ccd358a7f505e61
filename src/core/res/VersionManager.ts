import { single } from '#engine/base/single';

/** Under this path the list of file versions has the version of the program itself. */
const PROGRAM = 'main.js';

/** Gives every file its server and its version, so that a browser fetches anew what has changed and nothing else. */
export class VersionManager {
  /** What every address begins with; empty where the files lie beside the page. */
  cdnUrl = '';
  /** The version of each file by its path; set before the first file is loaded. */
  versionDic: Readonly<Record<string, number>> = {};
  /** Without a list nobody knows what has changed, so that each start fetches all files. */
  private readonly unknown = String(Math.random());

  static getInstance(): VersionManager {
    return single(VersionManager);
  }

  /** The version of the program, which is that of every file without one of its own. */
  getMainVersion(): string {
    return String(this.versionDic[PROGRAM] || this.unknown);
  }

  /** The address to ask for a path; works without its owner. */
  readonly getVirtualUrl = (path: string): string =>
    `${this.cdnUrl}${path}?v=${this.versionDic[path] || this.getMainVersion()}`;
}
