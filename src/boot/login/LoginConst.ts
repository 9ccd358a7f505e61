import type { ServerVo } from './ServerVo';

/** The highest status of a server: 0 means closed, 1 to 3 from empty to full. */
const FULLEST = 3;

export class LoginConst {
  static getServerStatusIcon({ status }: ServerVo): string {
    return `login_json.status_${Math.min(status, FULLEST)}_png`;
  }
}
