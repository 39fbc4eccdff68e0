import type { secureStore } from '../../src/device/secure-store'

const prefix = 'secret '
const inText = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes))
const inBytes = (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0))

/** Secrets survive a reload, but not in clear: the browser keeps their key and never shows it. */
export const secrets: typeof secureStore = {
  async get(key) {
    const stored = localStorage.getItem(prefix + key)
    if (!stored) return undefined
    const [iv, data] = stored.split(' ').map(inBytes)
    const value = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await cipherKey(), data)
    return new TextDecoder().decode(value)
  },
  async set(key, value) {
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const text = new TextEncoder().encode(value)
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await cipherKey(), text)
    localStorage.setItem(prefix + key, `${inText(iv)} ${inText(new Uint8Array(data))}`)
  },
  remove: async (key) => localStorage.removeItem(prefix + key),
}

let loadedKey: Promise<CryptoKey> | undefined

function cipherKey(): Promise<CryptoKey> {
  loadedKey ??= loadKey()
  return loadedKey
}

async function loadKey(): Promise<CryptoKey> {
  const opening = indexedDB.open('secrets')
  opening.onupgradeneeded = () => opening.result.createObjectStore('keys')
  const database = await answer(opening)
  const keys = () => database.transaction('keys', 'readwrite').objectStore('keys')
  const stored = await answer(keys().get('key'))
  if (stored) return stored
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ])
  await answer(keys().put(key, 'key'))
  return key
}

function answer<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
}
