/*
 * Draws the two views that need no camera, the cabin and the engine bay, as SVG fragments with
 * fixed coordinates on a 960 by 720 canvas. The caller has to wrap them in an svg element of that
 * size. Facts of the lot, such as its damage, country, fuel and cylinders, switch or recolour
 * parts of a fixed drawing. SVG paints in document order, so the order of the pieces in each
 * template decides what covers what.
 */
import type { Lot } from '../data/lots'
import { Random } from '../data/random'
import { colourOf, hexOf, mix } from './paint'

/**
 * The trim is picked from these with a generator seeded by the lot, so changing the list can
 * change the interior of existing lots.
 */
const LEATHERS = ['#34373b', '#23262a', '#6b5d4f', '#8a8d8f', '#4b3a33']

/** The driver's place, seen from the back seat; cars of the islands have it on the right. */
export function interiorPicture(lot: Lot): string {
  const random = new Random(lot.number + 7)
  const trim = colourOf(random.pick(LEATHERS))
  // The sign chooses the direction and the size the amount: tone(-0.35) mixes the trim with
  // near-black by 0.35, tone(0.25) mixes it with white by 0.25.
  const tone = (part: number) => hexOf(part < 0 ? mix(trim, [8, 9, 11], -part) : mix(trim, [255, 255, 255], part))
  // The cabin is drawn with the wheel on the left. For these countries the matrix below maps x to
  // 960 - x, so the wheel's centre moves from 294 to 666.
  const right = ['UK', 'IE'].includes(lot.site.country)
  const used = lot.damage.kind === 'flood' ? '<path d="M0 520Q300 500 960 530V720H0z" fill="#7d6746" opacity=".55"/>' : ''
  // Besides adding the bag in front of the wheel, this darkens the screen in the dashboard.
  const bag = lot.damage.kind === 'front' || lot.damage.kind === 'all'
  const burnt = lot.damage.kind === 'burn' ? '<rect width="960" height="720" fill="#120c08" opacity=".7"/>' : ''
  // Nine ticks stand 30 degrees apart from 150 to 390. As y grows downwards in SVG, they run from
  // the lower left over the top to the lower right. The first tick of the left dial starts at 236
  // - 27.7 = 208.3 and 342 + 16 = 358. The index only gives the two needles different positions.
  const dials = [[236, 342], [350, 342]].map(([x, y], index) => `<circle cx="${x}" cy="${y}" r="42" fill="#0c0e11" stroke="#6d757d" stroke-width="3"/>${
    Array.from({ length: 9 }, (_, tick) => {
      const angle = ((tick * 30 + 150) * Math.PI) / 180
      return `<path d="M${(x! + Math.cos(angle) * 32).toFixed(1)} ${(y! + Math.sin(angle) * 32).toFixed(1)}L${(x! + Math.cos(angle) * 38).toFixed(1)} ${(y! + Math.sin(angle) * 38).toFixed(1)}" stroke="#dfe6ec" stroke-width="2"/>`
    }).join('')}<path d="M${x} ${y}l${index ? -24 : -18} ${index ? 14 : -22}" stroke="#e04b3a" stroke-width="4" stroke-linecap="round"/>`).join('')
  // x is the left edge of a seat 240 wide, so seat(168) ends at 408 and sits behind the wheel. The
  // headrest is centred at x + 120.
  const seat = (x: number) => `<path d="M${x} 720L${x + 26} 560Q${x + 120} 500 ${x + 214} 560L${x + 240} 720z" fill="${tone(0.05)}"/><path d="M${x + 50} 720L${x + 66} 580Q${x + 120} 545 ${x + 174} 580L${x + 190} 720z" fill="${tone(-0.15)}"/><rect x="${x + 66}" y="470" width="108" height="64" rx="26" fill="${tone(0.1)}"/><path d="M${x + 92} 530v26M${x + 148} 530v26" stroke="#9aa2a9" stroke-width="7"/>`
  // Only the dashboard, wheel, bag and seats lie in the group that may be mirrored; the windscreen
  // view and the mirror stay as they are. The seats close the group because they are nearest to
  // the viewer, and the flood and burn layers come after it so that they cover the whole cabin.
  return `<linearGradient id="out" x2="0" y2="1"><stop stop-color="#a9c8e6"/><stop offset=".62" stop-color="#e6eef4"/><stop offset=".63" stop-color="#a59f94"/><stop offset="1" stop-color="#8b857b"/></linearGradient>
<linearGradient id="dash" x2="0" y2="1"><stop stop-color="${tone(0.16)}"/><stop offset=".25" stop-color="${tone(-0.05)}"/><stop offset="1" stop-color="${tone(-0.5)}"/></linearGradient>
<rect width="960" height="720" fill="${tone(-0.35)}"/><path d="M120 40H840L930 300H30z" fill="url(#out)"/><path d="M60 262h110l24-30h120l30 30h90v30H50zM590 268h90l22-26h110l24 26h74v26H580z" fill="#56606b" opacity=".7"/>
<path d="M0 0H960V60L850 44 780 20H180L110 44 0 60z" fill="${tone(0.25)}"/><rect x="420" y="34" width="130" height="40" rx="14" fill="#15181b"/><rect x="428" y="40" width="114" height="28" rx="9" fill="#9db4c6"/>
<g${right ? ' transform="matrix(-1 0 0 1 960 0)"' : ''}><path d="M0 300Q140 268 300 276T620 286T960 300V520H0z" fill="url(#dash)"/><path d="M170 300Q293 262 420 300V396H170z" fill="${tone(-0.55)}"/>${dials}
<path d="M470 318h150v108H470z" fill="#0d1116" stroke="${tone(0.2)}" stroke-width="4"/><path d="M480 328h130v88H480z" fill="${bag ? '#10151a' : '#1f4d78'}"/><path d="M486 396l30-26 22 12 34-30 32 20" fill="none" stroke="#8fc1e8" stroke-width="3"/>
<rect x="474" y="440" width="142" height="20" rx="8" fill="${tone(-0.6)}"/>${[490, 522, 554, 586].map((x) => `<circle cx="${x + 6}" cy="450" r="6" fill="#9aa4ad"/>`).join('')}
<path d="M660 318h220l10 70H660z" fill="${tone(-0.25)}"/><path d="M690 340h150" stroke="${tone(0.15)}" stroke-width="4"/>
<path d="M452 470h190l40 250H420z" fill="${tone(-0.3)}"/><rect x="530" y="490" width="26" height="76" rx="12" fill="#14171a"/><circle cx="543" cy="488" r="21" fill="#20252a" stroke="#aeb6bd" stroke-width="3"/>
<ellipse cx="294" cy="430" rx="150" ry="124" fill="none" stroke="#15181b" stroke-width="28"/><ellipse cx="294" cy="430" rx="150" ry="124" fill="none" stroke="${tone(0.18)}" stroke-width="5" opacity=".6"/>
<path d="M150 424q144-40 288 0l-4 26q-90-14-112 18l-8 80h-40l-8-80q-22-32-112-18z" fill="#1d2125"/><circle cx="294" cy="446" r="34" fill="#2a2f35" stroke="#79828a" stroke-width="2"/>
${bag ? '<path d="M196 410q-20 150 98 168 124-16 100-166-94-50-198-2z" fill="#eceef0"/><path d="M220 430q60 40 150 0M214 480q80 40 160 4M240 540q50 16 108 0" fill="none" stroke="#c6cbd0" stroke-width="5"/>' : ''}
${seat(168)}${seat(640)}</g>${used}${burnt}`
}

/** Under the bonnet. */
export function enginePicture(lot: Lot): string {
  const electric = lot.fuel === 'ELECTRIC'
  // Burnt lots lose their own colour in every painted part of this view, the crumpled front edge
  // included.
  const paint = lot.damage.kind === 'burn' ? '#3a2c24' : lot.colour.paint
  const wrecked = ['front', 'all', 'burn'].includes(lot.damage.kind)
  const cover = electric ? '#2f6fa8' : '#23272c'
  // A count that is zero or not a number falls back to 3. The pipes share a width of 250 from x =
  // 352, so four start at 352, 414.5, 477 and 539.5 before rounding. The divisor is at least 3,
  // which keeps one or two pipes from spreading further apart than about 83.
  const pipes = Array.from({ length: Number(lot.model.cylinders) || 3 }, (_, index) => {
    const x = 352 + (index * 250) / Math.max(3, Number(lot.model.cylinders) || 3)
    return `<path d="M${x.toFixed(0)} 300q-6 90 10 150" fill="none" stroke="#59616a" stroke-width="22" stroke-linecap="round"/><path d="M${x.toFixed(0)} 300q-6 90 10 150" fill="none" stroke="#868f98" stroke-width="6" stroke-linecap="round"/>`
  }).join('')
  // The cover comes after the pipes and hides their middle part. Electric cars leave the pipes out
  // and get the orange cable, which is in the markup for the others too, but with a stroke width
  // of 0. The front edge comes late because it overlaps the bay: wrecked lots get a buckled
  // outline with a jagged crease, the others a smooth one.
  return `<rect width="960" height="720" fill="#9fb6c8"/><path d="M70 0H890L960 190 900 250H60L0 190z" fill="${paint}"/><path d="M130 0H830L880 150 836 196H124L80 150z" fill="#0007"/><path d="M200 20l80 150M760 20l-80 150M480 0v180" stroke="#0005" stroke-width="16"/>
<path d="M0 190L60 250H900L960 190V720H0z" fill="${paint}"/><path d="M96 262H864L900 560Q480 660 60 560z" fill="#14171a"/>
<rect x="130" y="290" width="150" height="120" rx="12" fill="#2c3137"/><rect x="138" y="298" width="134" height="30" rx="6" fill="#3a414a"/><circle cx="164" cy="312" r="9" fill="#b8433c"/><circle cx="246" cy="312" r="9" fill="#4c5660"/>
<path d="M690 290h130q20 60 6 140H700z" fill="#31373e"/><circle cx="752" cy="350" r="34" fill="#14171a" stroke="#727b84" stroke-width="5"/>
<path d="M160 440q60 70 180 40" fill="none" stroke="#0a0b0d" stroke-width="30" stroke-linecap="round"/><path d="M620 480q90 30 170-30" fill="none" stroke="#e27b2c" stroke-width="${electric ? 18 : 0}" stroke-linecap="round"/>
${electric ? '' : pipes}<path d="M330 330q150-50 300 0l-14 130q-136 44-272 0z" fill="${cover}"/><path d="M352 346q128-40 256 0l-4 26q-124-34-248 0z" fill="#fff" opacity=".14"/><rect x="430" y="392" width="100" height="22" rx="6" fill="#c9d0d6" opacity=".8"/>
<circle cx="650" cy="440" r="20" fill="#d9b23a"/><circle cx="300" cy="440" r="16" fill="#3f8f5c"/><circle cx="236" cy="500" r="22" fill="#3a72b0"/>
${wrecked ? `<path d="M60 560Q300 480 420 590T900 560L930 720H30z" fill="${paint}"/><path d="M120 590l90 60 70-70 110 80 90-60 120 50 100-70 120 30" fill="none" stroke="#0006" stroke-width="12"/>` : `<path d="M60 560Q480 660 900 560L940 720H20z" fill="${paint}"/><path d="M200 640Q480 690 760 640v50Q480 730 200 690z" fill="#16191d"/>`}
<path d="M60 560Q480 660 900 560" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="6"/>`
}
