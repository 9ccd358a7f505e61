/*
 * Asks for an account name, starting with the one stored last, and sends it with `CLICK`.
 * `LoginContoller` then puts it into the start parameters and begins the login.
 */
import { LumEvent } from '#core/bus/LumEvent';
import { getLocalData, saveLocalData } from '#core/util/localData';
import type { TextInput } from '#engine/text/TextInput';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import { makeField, makeForm } from './debugFields';

const KEY = 'web_local_account_name';

/** The form in which testers choose their account. */
export class DebugLoginAccountView extends BaseContainer {
  /** Sent with the account's name. */
  static readonly CLICK = 'web_local_account_Click';

  private gInput: TextInput;

  protected override configUI(): void {
    makeForm(this, 240, this.enter);
    this.gInput = makeField(this, '请输入账号：', 48, this.enter);
    this.gInput.text = getLocalData<{ name: string }>(KEY)?.name ?? '';
  }

  /**
   * The name is stored only after the check, so an empty entry leaves the stored one untouched.
   */
  private enter(): void {
    const name = this.gInput.text;
    if (!name) {
      Message.show('账号不能为空！');
      return;
    }
    saveLocalData(KEY, { name });
    this.dispatchEvent(new LumEvent(DebugLoginAccountView.CLICK, name));
  }
}
