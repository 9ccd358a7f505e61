/*
 * Lists the ways by which a tour reaches the recharge windows. `RechargeView` is reached by taps,
 * once directly and once from another window, while the window with the code is opened by sending
 * its event with a picture.
 */
import type { Visit } from '#test/tour/Visit';

/** A picture that looks like a QR code, but holds no data. */
const CODE =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAMgAAADIAQAAAACFI5MzAAAA0UlEQVR42t2YURKEMAhDc/9LZ0chEPYGsTq18vxhSIEK1OBzvxdxRxrhM8C2FWStM0m9N34/GWsymdU3yBvCT5AKmm+vq9EwokzBDeFfDoki7FGRI9cQShSqViOkx1Ai5xS50uQkwUDST5tbjZFEAVuTKzGPYEqSSbJlmUjMT0lQ0owkmKTX7m67mklUmEDcljWTUP6aLNcUSbiHCWhfWcnNItv2QPvstklpxNoezMFI+y2ReFG1aKaTtoPWOgSTU32BYOIF96b3SGJ/smATM8kPqxVnGAs0s4QAAAAASUVORK5CYII=';

export default [
  { name: 'RechargeView', steps: ['gAddYuanBao'] },
  { name: 'over another window', steps: ['gGroupWood > gAddYuanBao > 查看特权'] },
  { name: 'RechargeQRcodeView', steps: [`@OPEN_RECHARGE_QRCODE="${CODE}"`] },
] satisfies Visit[];
