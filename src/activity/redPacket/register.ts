/*
 * Makes the red packets known to the app when it is imported. It registers the controller, the
 * config table that feeds RedPacketManager, both windows and the condition under which the icon is
 * shown.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { givesRedPackets } from './givesRedPackets';
import { RedPacketController } from './RedPacketController';
import type { RedPacketRow } from './RedPacketconfVo';
import { RedPacketManager } from './RedPacketManager';
import { RedPacketShopView } from './RedPacketShopView';
import { RedPacketView } from './RedPacketView';

/**
 * Ties each window's name to its class for the code that opens windows by name.
 */
declare module '#ui/window/windows' {
  interface Windows {
    RedPacketView: RedPacketView;
    RedPacketShopView: RedPacketShopView;
  }
}

registerController(RedPacketController);
registerTable('redPacket', (table: Record<string, RedPacketRow>) =>
  RedPacketManager.getInstance().parseRedPacketData(table),
);
registerWindow('RedPacketView', RedPacketView);
registerWindow('RedPacketShopView', RedPacketShopView);
// The icon needs both: the platform and the server give packets now, and something is left to draw
// or spend. The condition is worked out anew at each call.
registerIcon(
  SystemIconID.WECHAT_RED_PACKET_VIEW,
  () => givesRedPackets() && !RedPacketManager.getInstance().isHadEnd(),
);
