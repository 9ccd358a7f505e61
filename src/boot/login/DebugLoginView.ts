import { LumEvent } from '#core/bus/LumEvent';
import { getLocalData, saveLocalData } from '#core/util/localData';
import type { TextInput } from '#engine/text/TextInput';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import { FIELD_X, makeField, makeForm, makeWord } from './debugFields';

const KEY = 'local_account_name';

/** The data of `DEBUG_LOGIN`. It is also stored for the next login. */
export interface DebugServer {
  accname: string;
  ip: string;
  port: number;
}

/** Game servers on the developer's own machine. */
const SERVERS: readonly Omit<DebugServer, 'accname'>[] = [
  { ip: '127.0.0.1', port: 8000 },
  { ip: '127.0.0.1', port: 8001 },
];

/** The form in which developers choose account and game server, if the client runs without a boot page. */
export class DebugLoginView extends BaseContainer {
  static readonly DEBUG_LOGIN = 'DEBUG_LOGIN';

  private gAccount: TextInput;
  private gIp: TextInput;
  private gPort: TextInput;

  protected override configUI(): void {
    makeForm(this, 480, this.enter);
    const saved = getLocalData<DebugServer>(KEY);
    this.gAccount = makeField(this, '账号：', 40, this.enter);
    this.gAccount.text = saved?.accname ?? '';
    this.gIp = makeField(this, '地址：', 112, this.enter);
    this.gPort = makeField(this, '端口：', 184, this.enter);
    this.fill(saved ?? SERVERS[0]);
    SERVERS.forEach((server, i) => {
      const entry = makeWord(this, `${server.ip}:${server.port}`, FIELD_X, 268 + 48 * i);
      entry.addEventListener(EngineTouchEvent.TOUCH_TAP, () => this.fill(server));
    });
  }

  private fill({ ip, port }: Omit<DebugServer, 'accname'>): void {
    this.gIp.text = ip;
    this.gPort.text = String(port);
  }

  private enter(): void {
    const server: DebugServer = { accname: this.gAccount.text, ip: this.gIp.text, port: Number(this.gPort.text) };
    saveLocalData(KEY, server);
    this.dispatchEvent(new LumEvent(DebugLoginView.DEBUG_LOGIN, server));
  }
}
