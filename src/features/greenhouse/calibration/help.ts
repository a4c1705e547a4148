/*
 * Chooses the Chinese instructions for measuring or setting run times by actuator index. Watering
 * and the blind are looked up in a small table, and an index missing from it falls through to the
 * text about vents.
 */
import { blind, watering } from '../relays'

const aboutWatering = `目前浇水提供三项浇水方案，默认为30分钟、1小时30分钟与2小时30分钟，您可根据需要配置这三项浇水方案。设置保存后，您可在青庐控制页面选择您设置的浇水时间。`

const aboutBlind = `由于每个大棚卷帘长度不固定，此处需要手动记录卷帘运行时间。具体操作方式如下：

1、将卷帘下放至最底部；
2、按下上方的 “开始” 按钮，开始记录；此时继电器会上拉卷帘；
3、在卷帘上卷至合适位置时，按下 “记录” 按钮，系统会自动关闭继电器，完成记录。

在完成记录以前，请不要关闭本页面。

此配置项目保存后，在青庐设备控制页面点击 “上卷” 或 “下卷” 会根据此时间运行卷帘继电器。`

const aboutVents = `在青庐设备控制页面操作启动通风设备时，您需要先设置通风设备运行时间，然后才能控制启动。具体时间记录方式如下：

1、按下上方的 “开始” 按钮，开始记录；此时继电器会启动通风设备；
2、在您认为到通风结束的合适时间时，按下上面的 “记录” 按钮，完成记录。

在完成记录以前，请不要关闭本页面。

此配置项目保存后，在青庐设备控制页面点击通风设备的开关时会根据此时间运行通风设备继电器。`

/** What to do on the page that sets the run time of one actuator. */
export const calibrationHelp = (actuator: number) =>
  ({ [watering]: aboutWatering, [blind]: aboutBlind })[actuator] ?? aboutVents
