import { untilEnd } from '../core/period'
import { address, fetchReply } from '../core/server/request'

type Gift = { name?: string | null; amount: number | string }

const load = async () => {
  const reading = fetchReply<{ data?: { donors?: Gift[] } }>(address('myDonors'), { silent: true })
  return (await reading).reply?.data?.donors
}

let listed: ReturnType<typeof load> | undefined

/** Before a gift is entered: later, one more of its kind on the list is that gift. */
export function noteGifts(areListed = true): void {
  listed = areListed ? load() : undefined
  untilEnd(() => {
    listed = undefined
  })
}

/** Looks whether a gift has come since. A list that lacks it proves nothing: it may be slow. */
export function giftArrives(name: string, amount: number): () => Promise<true | undefined> {
  const before = listed
  const count = (gifts: Gift[]) =>
    gifts.filter((gift) => (gift.name ?? '').trim() === name && Number(gift.amount) === amount)
      .length
  return async () => {
    const [known, now] = [await before, await load()]
    return (known && now && count(now) > count(known)) || undefined
  }
}
