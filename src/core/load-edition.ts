import { checkWifiConnection, isOnline } from './connection'
import { followDevicesLanguage } from './language'
import { PL } from './pl'
import { address, ajaxRequest } from './request'
import { backEnd, type EventConfigReply, setMultipleConfigSettings } from './settings'

let settling: Promise<void> | undefined

/** Loads what the platform keeps for the edition in use: settings, links and texts. */
export async function loadEdition(): Promise<void> {
  PL.offerStoredLinks()
  settling = settle()
  await settling
  checkWifiConnection()
  PL.updateUrls()
  await PL.getStrings()
}

/** Waits until the edition's settings are there, or have failed: they can lead to its twin. */
export const editionSettled = async (): Promise<void> => settling

async function settle(): Promise<void> {
  const settings = await loadSettings()
  if (settings && (await followDevicesLanguage(settings))) await loadSettings()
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
