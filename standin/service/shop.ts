/*
 * Describes the shop's single item as a meter record, so that it can be ordered like one, and
 * holds the page that offers it.
 */
import { DeviceType, type Meter } from './world'

/** What the shop sells. It is paid by card like water for a meter. */
export const shopItemMeter: Meter = {
  pointid: 5001,
  landlord: 'shop',
  devicetype: DeviceType.Water,
  meterno: '5001',
  metername: '智能门锁',
  enablevalue: null,
  totalvalue: 0,
  dailyConsumption: 0,
}

/**
 * A button's `data-message` is JSON that the script parses and posts to the parent window. The
 * number 5001 and the price of 25 yuan are written out in both messages, so they must change
 * together, and 5001 also with `shopItemMeter`.
 */
export const shopPage = `<!doctype html>
<html lang="zh">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>商城</title>
  <style>
    body { margin: 0; padding: 20px; font: 16px/1.6 system-ui, sans-serif; color: #333 }
    button { display: block; width: 100%; margin-top: 12px; padding: 12px; font: inherit; color: #fff; background: #2b90d9; border: 0; border-radius: 8px }
  </style>
  <h1>智能门锁</h1>
  <p>房东专享价 <strong>25.00元</strong></p>
  <button data-message='{"paytype":0,"orderid":"5001","paymoney":25}'>银行卡支付</button>
  <button data-message='{"paytype":1,"title":"/pay?outtradeno=5001&subject=智能门锁&amount=25.00"}'>支付宝支付</button>
  <script>
    for (const button of document.querySelectorAll('button'))
      button.onclick = () => parent.postMessage(JSON.parse(button.dataset.message), '*')
  </script>
</html>`
