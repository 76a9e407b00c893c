import { lotDetailsStore } from '../lot/lotDetailsStore'
import { lotListStore } from '../state/lotListStore'

/** The lot page keeps its lot and its list in stores that a search opened over it uses as well. */
export const coveredLot = {
  keep() {
    lotListStore.saveList()
    const lotNumber = lotDetailsStore.getPreviousLotNumber() ?? lotDetailsStore.getCurrentLotNumber()
    lotDetailsStore.setPreviousLotNumber(lotNumber)
  },

  bringBack() {
    lotListStore.restoreList()
    const lotNumber = lotDetailsStore.getPreviousLotNumber()
    if (!lotNumber) return
    lotDetailsStore.setPreviousLotNumber(undefined)
    if (lotNumber === lotDetailsStore.getCurrentLotNumber()) return
    lotDetailsStore.setCurrentLotNumber(lotNumber)
    void lotDetailsStore.getLotDetailsFromApi()
  },
}
