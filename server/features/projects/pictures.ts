/*
 * Names the picture of each crop's project and lists the drawings behind those names, together
 * with the icons of the project pages.
 */
import { crops, type Crop } from '../../pictures/crops'
import { sign, thing, type Pictures } from '../../pictures/drawings'
import { field } from '../../pictures/landscapes'
import { demoProjects } from './demoProjects'

/** On the host of fixed pictures. */
export const projectPicture = (crop: Crop) => `/img/project-${crops[crop]}.jpg`

/**
 * Keys have no leading slash, so `slice(1)` takes it off. Two projects with the same crop give the
 * same key and end as one entry.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(demoProjects.map(({ crop }) => [projectPicture(crop).slice(1), field(crops[crop])])),
  'img/huoyan.png': thing('fire'),
  'img/jingpin.png': thing('trophy'),
  'icon/introduction.png': sign('notebook-text', '#12a48a'),
  'icon/requirements.png': sign('list-checks', '#12a48a'),
  'icon/security.png': sign('shield-check', '#12a48a'),
  'icon/expect.png': sign('chart-line', '#12a48a'),
}
