/*
 * Maps picture paths to the drawings that stand behind them, most of them signs in one theme
 * colour.
 */
import { dish, sign, type Pictures } from '../../pictures/drawings'
import { banner, greenhouse } from '../../pictures/landscapes'

const theme = '#12a48a'

/**
 * The last key is the head picture that the demo data gives to its user, there with a leading
 * slash.
 */
export const pictures: Pictures = {
  'me/services.png': sign('sprout', theme),
  'me/messages.png': sign('bell', theme),
  'me/shipping.png': sign('truck', theme),
  'me/account.png': sign('wallet', theme),
  'me/questions.png': sign('message-circle-question-mark', theme),
  'me/subscriptions.png': sign('chart-line', theme),
  'img/index/wheel3.jpg': greenhouse,
  'chanel/liuyan.png': sign('building', theme),
  'my/calculator/circulation.png': banner('blue', 'delivery-truck', 'money-bag'),
  'wang-jianguo.png': dish('man-farmer-medium-light', 'green'),
}
