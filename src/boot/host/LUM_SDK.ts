import { unixTime } from '../report/signedUrl';

/** The data of a payment that the platform's shell is asked to take. */
interface Recharge {
  orderId?: string;
  goodId?: string | number;
  serverId?: string | number;
  serverName?: string;
  userId?: string;
  accid?: string;
}

/** The data of a role that is reported to the platform's shell. */
interface RoleState {
  /** 1: the role has entered a server, 2: it was created, 3: it has a new level. */
  reportType?: number;
  userId?: string;
  userName?: string;
  level?: number;
  serverId?: string | number;
  serverName?: string;
  vip?: number;
  yb?: number;
  fight?: number;
  accid?: string;
}

const SCENES: Readonly<Record<number, string>> = { 1: 'enterServer', 2: 'createRole', 3: 'levelUp' };

/** Talks to a platform's shell that has no functions to call, but watches which addresses the page opens. */
export const LUM_SDK = {
  recharge({ orderId, goodId, serverId, serverName, userId, accid }: Recharge): void {
    const payment = {
      billNo: orderId,
      productId: goodId,
      extraInfo: '',
      serverName,
      serverId,
      roleName: '',
      roleId: userId,
      level: '',
      balance: '',
      vip: '',
      currency: '',
      partyName: '',
      uid: accid,
    };
    LUM_SDK.loadURL(`krelm://payment?${JSON.stringify(payment)}`);
  },

  report(role: RoleState): void {
    console.log(role.serverName);
    const report = {
      scene_Id: SCENES[role.reportType ?? 0],
      processId: '',
      roleId: role.userId,
      roleTime: unixTime(),
      roleName: role.userName,
      level: role.level,
      serverId: role.serverId,
      serverName: role.serverName,
      balance: '',
      vip: role.vip,
      currency: role.yb,
      power: role.fight,
      uid: role.accid,
    };
    LUM_SDK.loadURL(`krelm://submitAccount?${JSON.stringify(report)}`);
  },

  /** Opens the address without leaving the page. */
  loadURL(address: string): void {
    const frame = document.createElement('iframe');
    frame.src = address;
    frame.style.display = 'none';
    frame.width = frame.height = '0px';
    frame.frameBorder = '0';
    document.body.append(frame);
    frame.remove();
  },
};
