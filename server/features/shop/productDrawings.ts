import { ground, svg, tints, type Drawing, type Tint } from '../../pictures/drawings'

/** Each stands on a ground line at 460, in a square of 600. */
const products = {
  solarCamera:
    '<path fill="#9aa9a6" d="M286 210h28v250h-28z"/><path fill="#7f8f8c" d="M250 452h100v14H250z"/>' +
    '<g transform="rotate(-14 300 150)"><rect x="180" y="96" width="240" height="112" rx="8" fill="#1d3f66"/><path fill="none" stroke="#5f8fc4" stroke-width="3" d="M180 152h240M240 96v112M300 96v112M360 96v112"/><rect x="180" y="96" width="240" height="112" rx="8" fill="none" stroke="#dfe8e6" stroke-width="6"/></g>' +
    '<rect x="250" y="262" width="190" height="86" rx="30" fill="#fff"/><path fill="#e3ebe9" d="M250 318h190a30 30 0 0 1-30 30H280a30 30 0 0 1-30-30z"/><circle cx="412" cy="305" r="34" fill="#22302d"/><circle cx="412" cy="305" r="20" fill="#2f86e8"/><circle cx="405" cy="298" r="6" fill="#fff"/><circle cx="278" cy="290" r="6" fill="#20d3b3"/>',
  domeCamera:
    '<path fill="#22302d" d="M204 290a96 96 0 0 0 192 0z"/><circle cx="300" cy="338" r="30" fill="#3a4c48"/><circle cx="300" cy="338" r="18" fill="#2f86e8"/><circle cx="293" cy="331" r="5" fill="#fff"/>' +
    '<rect x="200" y="150" width="200" height="40" rx="12" fill="#cdd8d5"/><path fill="#fff" d="M186 186h228v76a24 24 0 0 1-24 24H210a24 24 0 0 1-24-24z"/><path fill="#e3ebe9" d="M186 246h228v16a24 24 0 0 1-24 24H210a24 24 0 0 1-24-24z"/><circle cx="388" cy="216" r="7" fill="#20d3b3"/>',
  controller:
    '<rect x="170" y="120" width="260" height="330" rx="18" fill="#fff"/><path fill="#e3ebe9" d="M170 414h260v18a18 18 0 0 1-18 18H188a18 18 0 0 1-18-18z"/><rect x="200" y="150" width="200" height="96" rx="10" fill="#17352f"/>' +
    '<path fill="none" stroke="#20d3b3" stroke-width="6" stroke-linecap="round" stroke-linejoin="round" d="M218 216l34-26 30 18 36-34 30 14 34-20"/>' +
    '<g fill="#c9d5d2"><circle cx="222" cy="290" r="17"/><circle cx="274" cy="290" r="17"/><circle cx="326" cy="290" r="17"/><circle cx="378" cy="290" r="17"/></g><g fill="#20d3b3"><circle cx="222" cy="340" r="17"/><circle cx="274" cy="340" r="17"/></g><circle cx="326" cy="340" r="17" fill="#f5872a"/><circle cx="378" cy="340" r="17" fill="#e5484d"/>' +
    '<path fill="none" stroke="#7f8f8c" stroke-width="10" stroke-linecap="round" d="M226 450v26M276 450v26M326 450v26M376 450v26"/>',
  sensor:
    '<path fill="none" stroke="#7f8f8c" stroke-width="8" d="M300 90v40"/><g fill="#fff" stroke="#d5dfdc" stroke-width="3"><ellipse cx="300" cy="150" rx="86" ry="24"/><ellipse cx="300" cy="188" rx="100" ry="26"/><ellipse cx="300" cy="226" rx="100" ry="26"/><ellipse cx="300" cy="264" rx="100" ry="26"/><ellipse cx="300" cy="302" rx="100" ry="26"/></g>' +
    '<rect x="246" y="326" width="108" height="76" rx="12" fill="#fff"/><rect x="262" y="342" width="76" height="30" rx="6" fill="#17352f"/><path fill="#20d3b3" d="M272 352h24v10h-24zM304 352h24v10h-24z"/><path fill="#9aa9a6" d="M290 402h20v62h-20z"/>',
  weatherStation:
    '<path fill="#9aa9a6" d="M291 120h18v340h-18z"/><path fill="none" stroke="#7f8f8c" stroke-width="10" stroke-linecap="round" d="M300 400l-70 62M300 400l70 62M180 150h240"/>' +
    '<g fill="#22302d"><circle cx="180" cy="124" r="7"/><circle cx="152" cy="116" r="15"/><circle cx="208" cy="116" r="15"/><circle cx="180" cy="98" r="15"/></g><path fill="#22302d" d="M376 118l72-14-14 26-56 2z"/><path fill="#7f8f8c" d="M416 118h8v34h-8zM176 118h8v34h-8z"/>' +
    '<g fill="#fff" stroke="#d5dfdc" stroke-width="3"><ellipse cx="300" cy="196" rx="54" ry="14"/><ellipse cx="300" cy="218" rx="54" ry="14"/><ellipse cx="300" cy="240" rx="54" ry="14"/></g>' +
    '<g transform="rotate(-12 370 290)"><rect x="316" y="262" width="120" height="66" rx="6" fill="#1d3f66" stroke="#dfe8e6" stroke-width="5"/><path fill="none" stroke="#5f8fc4" stroke-width="3" d="M316 295h120M356 262v66M396 262v66"/></g><rect x="222" y="290" width="72" height="86" rx="10" fill="#fff"/><circle cx="258" cy="322" r="10" fill="#20d3b3"/>',
  soilProbe:
    '<path fill="#8a6245" d="M90 372h420v96a24 24 0 0 1-24 24H114a24 24 0 0 1-24-24z"/><path fill="#6fbf73" d="M90 362h420v22H90z"/><path fill="#5b3f2b" opacity=".4" d="M130 420h50v10h-50zM400 440h70v10h-70zM330 470h40v8h-40z"/>' +
    '<path fill="#cdd8d5" d="M262 330h14v130l-7 16-7-16zM293 330h14v140l-7 16-7-16zM324 330h14v130l-7 16-7-16z"/><rect x="236" y="180" width="128" height="160" rx="22" fill="#fff"/><rect x="258" y="204" width="84" height="48" rx="8" fill="#17352f"/><path fill="#5cc4ff" d="M300 212c12 14 14 20 14 24a14 14 0 0 1-28 0c0-4 2-10 14-24z"/><circle cx="300" cy="296" r="14" fill="#20d3b3"/><path fill="none" stroke="#7f8f8c" stroke-width="8" d="M300 180v-60"/>',
  solarPower:
    '<g transform="rotate(-10 270 230)"><rect x="110" y="130" width="320" height="200" rx="10" fill="#1d3f66" stroke="#dfe8e6" stroke-width="9"/><path fill="none" stroke="#5f8fc4" stroke-width="4" d="M110 197h320M110 264h320M190 130v200M270 130v200M350 130v200"/></g>' +
    '<path fill="none" stroke="#22302d" stroke-width="7" d="M330 336c20 50 30 60 62 66"/><rect x="372" y="330" width="130" height="130" rx="16" fill="#fff"/><path fill="#e3ebe9" d="M372 424h130v20a16 16 0 0 1-16 16h-98a16 16 0 0 1-16-16z"/><path fill="#ffc05c" d="M444 346l-32 48h22l-8 36 34-50h-24z"/><path fill="#9aa9a6" d="M250 350h18v110h-18z"/><path fill="#7f8f8c" d="M210 452h100v12H210z"/>',
  simCard:
    '<path fill="#fff" d="M210 130h130l70 70v236a24 24 0 0 1-24 24H210a24 24 0 0 1-24-24V154a24 24 0 0 1 24-24z"/><rect x="232" y="280" width="132" height="120" rx="16" fill="#ffc05c"/><path fill="none" stroke="#b9812a" stroke-width="4" d="M232 320h40M232 360h40M324 320h40M324 360h40M272 280v120M324 280v120M272 340h52"/>' +
    '<g fill="#20d3b3"><path d="M216 218h14v22h-14zM238 204h14v36h-14zM260 190h14v50h-14zM282 176h14v64h-14z"/></g>',
}

/** A product as a shop shows it: by itself, on a quiet ground. */
export const product =
  (name: keyof typeof products, tint: Tint): Drawing =>
  () =>
    svg(
      600,
      600,
      ground(['#ffffff', '#e4eeeb'], 'x2="0" y2="1"'),
      '<rect width="600" height="600" fill="url(#ground)"/>',
      `<circle cx="300" cy="290" r="220" fill="${tints[tint][0]}" opacity=".24"/>`,
      '<ellipse cx="300" cy="474" rx="170" ry="18" fill="#1f2d2a" opacity=".12"/>',
      products[name],
    )
