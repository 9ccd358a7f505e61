import type { Settings } from '../../tools/settings';
import type { World } from '../World';
import type { Service } from './services';

const NOT_SOLD = 17;

/** Grants orders, and hears from the host which of them were paid. The game knows the prices. */
export function rechargeServices({ services }: Settings, world: World): Service[] {
  return [
    {
      address: services.recharOrderUrl,
      key: services.rechar_order_sing_key,
      answer(query) {
        const asked = new URLSearchParams(query.get('data') ?? '');
        const order_id = world.till?.order(asked.get('player_id') ?? '', asked.get('product_id') ?? '');
        return order_id ? { status: 1, errorcode: 0, data: { order_id } } : { status: 0, errorcode: NOT_SOLD };
      },
    },
    { address: 'service/paid', answer: (query) => ({ status: world.till?.pay(query.get('order') ?? '') ? 1 : 0 }) },
  ];
}
