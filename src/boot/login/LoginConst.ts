import type { ServerVo } from './ServerVo';

/** How full a server is, by its status: closed, then from empty to full. */
const FULLEST = 3;

export class LoginConst {
  static getServerStatusIcon({ status }: ServerVo): string {
    return `login_json.status_${Math.min(status, FULLEST)}_png`;
  }
}
