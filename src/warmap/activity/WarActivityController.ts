/*
 * Hands each activity list from the server to `WarActivityManager`, which merges it into its
 * records and announces the change.
 */
import { Controller } from '#core/bus/Controller';
import { M_WAR_ACTIVITY_LIST } from './messages';
import { WarActivityManager } from './WarActivityManager';

export class WarActivityController extends Controller {
  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_WAR_ACTIVITY_LIST, ({ list }) =>
      WarActivityManager.getInstance().updateActivityList(list),
    );
  }
}
