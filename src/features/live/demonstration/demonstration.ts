export { demonstrationLane } from './demonstrationLane'
export { DemonstrationLine } from './DemonstrationLine'
export { demonstrationScript } from './demonstrationScript'
