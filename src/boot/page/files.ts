import { ByteArray } from '#engine/bytes/ByteArray';
import { inflate } from '#engine/bytes/zlib';
import type { ServiceParameters } from './StartParameters';

/** The names in the configuration file, with those that the client uses. */
const SERVICES: Readonly<Record<string, keyof ServiceParameters>> = {
  server_list: 'getPfSrvListUrl',
  bulletinUrl: 'getBulletinUrl',
  loginUrl: 'getLoginUrl',
  getTokenUrl: 'getTokenUrl',
  createRoleUrl: 'careateUrl',
  reportUrl: 'reportUrl',
  reportBugLogUrl: 'reportBugLogUrl',
  reportLoadingTimeUrl: 'reportLoadingTimeUrl',
  recharOrderUrl: 'recharOrderUrl',
  srv_list_sing_key: 'srv_list_sing_key',
  bulletin_sing_key: 'bulletin_sing_key',
  login_sing_key: 'login_sing_key',
  token_sing_key: 'token_sing_key',
  report_sing_key: 'report_sing_key',
  report_bug_key: 'report_bug_key',
  report_loading_time_sing_key: 'report_loading_time_sing_key',
  rechar_order_sing_key: 'rechar_order_sing_key',
  verPkgUrl: 'verPkgUrl',
  subPkgUrl: 'subPkgUrl',
  wholePkgUrl: 'wholePkgUrl',
};

/** The text of the configuration file; throws when the file is damaged. */
export function readConfiguration(packed: Uint8Array): string {
  return readText(unpack(packed));
}

/** The addresses of the services in a configuration. Missing ones stay undefined. */
export function servicesIn(configuration: string): ServiceParameters {
  const values = JSON.parse(configuration) as Record<string, string>;
  const known = Object.entries(SERVICES).filter(([name]) => name in values);
  return Object.fromEntries(known.map(([name, parameter]) => [parameter, values[name]]));
}

/** The program's version, and the version of every file by its path. Throws if the list is damaged. */
export function readVersions(packed: Uint8Array): { main: string; files: Record<string, number> } {
  const bytes = unpack(packed);
  const main = readText(bytes);
  const files: Record<string, number> = {};
  while (bytes.bytesAvailable) {
    const path = readText(bytes);
    files[path] = bytes.readUnsignedInt();
    // The file's size isn't used here. It is for programs that download all files in advance.
    bytes.readUnsignedInt();
  }
  return { main, files };
}

function unpack(packed: Uint8Array): ByteArray {
  const bytes = new ByteArray(inflate(packed));
  bytes.littleEndian = true;
  return bytes;
}

function readText(bytes: ByteArray): string {
  return bytes.readText(bytes.readUnsignedShort());
}
