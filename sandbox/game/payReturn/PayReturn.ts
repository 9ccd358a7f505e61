/** What the event has left to pay back. */
export class PayReturn {
  leftGold = 0;
}
