import { randomUUID } from 'node:crypto';
import type { Settings } from '../../tools/settings';
import type { Service } from './services';

/** Grants every order; there is nobody here to pay. */
export function rechargeServices({ services }: Settings): Service[] {
  return [
    {
      address: services.recharOrderUrl,
      key: services.rechar_order_sing_key,
      answer: () => ({ status: 1, errorcode: 0, data: { order_id: randomUUID() } }),
    },
  ];
}
