import { checkWifiConnection, isOnline } from './connection'
import { followDevicesLanguage } from './language'
import { PL } from './pl'
import { address, ajaxRequest } from './request'
import { backEnd, type EventConfigReply, setMultipleConfigSettings } from './settings'

let loading: Promise<void> | undefined

/** Loads what the platform keeps for the edition in use: settings, links and texts. */
export function loadEdition(): Promise<void> {
  loading = loadAll()
  return loading
}

/** Settles when the latest load has ended, whatever its outcome. */
export const editionLoaded = async (): Promise<void> => loading

async function loadAll(): Promise<void> {
  PL.offerStoredLinks()
  const settings = await loadSettings()
  if (settings && (await followDevicesLanguage(settings))) await loadSettings()
  checkWifiConnection()
  PL.updateUrls()
  await PL.getStrings()
}

async function loadSettings(): Promise<EventConfigReply | undefined> {
  // Somebody who signs out without a network needs no more than the settings from before.
  if (!isOnline() && backEnd()) return
  let settings: EventConfigReply | undefined
  await ajaxRequest<EventConfigReply>({
    url: address('getMultipleConfig/mobile_initial'),
    type: 'GET',
    dataType: 'json',
    belongsToEdition: true,
    success(reply) {
      setMultipleConfigSettings(reply)
      settings = reply
    },
  })
  return settings
}
