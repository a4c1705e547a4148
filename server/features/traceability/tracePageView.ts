/*
 * Turns what was read about a batch into the page that a buyer sees, or into a short notice with a
 * title and advice. Data goes from a Traced object through small functions that each give a piece
 * of markup, which card and facts put into sections and rows. The html tag escapes plain strings
 * and leaves nested html pieces as they are, so text from growers has to go in as a plain string.
 */
import { html } from 'hono/html'
import type { FarmTask } from '../../../src/features/fieldwork/operations'
import { doneWork, lateText } from '../../../src/features/traceability/batches/doneWork'
import { noHarvest } from '../../../src/features/traceability/batches/noHarvest'
import { cropPicture, fullPicture, pictureNames, thumbnail } from '../../../src/shell/pictures'
import { townOf } from '../../person'
import type { Traced } from './tracePage'
import { page } from './tracePageFrame'

/**
 * The plantid is added behind the #, so it reaches the app in the browser and is not part of the
 * request to the server.
 */
const messageForm = '/h5/#/pages/plant/product/productinfobytracecode/productinfobytracecodeAppInfo'

/** Everything that a buyer may know of a batch. */
export const showBatch = (traced: Traced) =>
  page(
    `${traced.planting.cropName}追溯`,
    html`<header>
        <img src="${cropPicture(traced.planting.picture)}" alt="" />
        <h1>${traced.planting.cropName}</h1>
        <p>追溯码 ${traced.code}</p>
      </header>
      ${card('产品信息', facts(productFacts(traced)))} ${card('种植户', farmOf(traced))}
      ${card('种植过程', doneWork(traced.stages).map(stage))}
      ${traced.shown.takesMessages && html`<a class="button" href="${messageForm}?plantid=${traced.planting.id}">给种植户留言</a>`}`,
  )

export const showNothing = (title: string, advice: string) =>
  page(
    title,
    html`<section class="nothing">
      <h1>${title}</h1>
      <p>${advice}</p>
    </section>`,
  )

/**
 * A batch without a start date shows the noHarvest text in that row, while one without an end date
 * loses both rows that depend on it.
 */
function productFacts({ planting, keeping }: Traced) {
  const { plant_start_date, plant_end_date, plant_quality_day } = keeping
  return {
    批次: planting.batchName,
    地块: planting.plotName,
    种植日期: planting.startsOn,
    生产日期: plant_start_date ?? noHarvest,
    保质期: plant_end_date ? `${plant_quality_day}天` : null,
    到期日: plant_end_date,
  }
}

/**
 * An empty farm name falls back to the grower's name too, hence || and not ??. The town appears
 * whatever the settings say; the other rows each need their own setting.
 */
function farmOf({ farm, grower, shown }: Traced) {
  const phone = shown.showsContact && farm?.phone
  return html`<b>${farm?.name || grower.name}</b> ${facts({
      产地: farm && townOf(farm.address),
      简介: shown.showsBrief && farm?.brief,
      在售: shown.showsShop && farm?.products,
      联系人: shown.showsContact && farm?.contact,
      电话: phone && html`<a href="tel:${phone}">${phone}</a>`,
    })}`
}

/**
 * False, null, undefined and an empty string all count as missing in facts, which lets callers
 * write a condition and a value joined by &&.
 */
type Shown = string | false | null | undefined | ReturnType<typeof html>

/** What is missing or hidden leaves its row out. */
const facts = (values: Record<string, Shown>) =>
  html`<dl>
    ${Object.entries(values).map(
      ([name, value]) =>
        value &&
        html`<dt>${name}</dt>
          <dd>${value}</dd>`,
    )}
  </dl>`

function stage({ title, entries: done }: ReturnType<typeof doneWork>[number]) {
  return html`<h3>${title}</h3>
    ${
      done.length
        ? html`<ol>
            ${done.map(task)}
          </ol>`
        : html`<p>暂无任务</p>`
    }`
}

/**
 * Only the first ten characters of the time are shown, so 2024-05-01 08:30:00 becomes 2024-05-01.
 * A task without a time gets an empty one.
 */
function task(done: FarmTask) {
  const { title, comple_time = '', comple_pic } = done
  const photos = pictureNames(comple_pic).map(
    (name) => html`<a href="${fullPicture(name)}"><img src="${thumbnail(name)}" alt="现场照片" loading="lazy" /></a>`,
  )
  return html`<li>
    <time>${comple_time.slice(0, 10)}</time>${title} <small>${lateText(done)}</small>
    <div>${photos}</div>
  </li>`
}

const card = (title: string, content: unknown) =>
  html`<section>
    <h2>${title}</h2>
    ${content}
  </section>`
