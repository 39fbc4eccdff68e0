import { untilEnd } from '../core/period'
import { address, fetchReply } from '../core/server/request'

type Gift = { name?: string | null; amount: number | string }

/** The platform's lists of the participant's own donations, and of their team's. */
type List = 'myDonors' | 'teamDonors'

const load = async (list: List) => {
  const reading = fetchReply<{ data?: { donors?: Gift[] } }>(address(list), { silent: true })
  return (await reading).reply?.data?.donors
}

const listed = new Map<List, ReturnType<typeof load>>()

/** Loads the lists before a gift is entered, for the comparison in `giftArrives`. */
export function noteGifts(...lists: List[]): void {
  listed.clear()
  for (const list of lists) listed.set(list, load(list))
  untilEnd(() => listed.clear())
}

/** Phone keyboards add a blank after a suggested word. */
const withoutSpareBlanks = (name: string) => name.trim().replace(/\s+/g, ' ')

/**
 * Returns a function that looks whether a gift has arrived: the list then has one more with this name and amount
 * than before. If not, the function returns undefined for "unknown", because the gift may be listed later.
 * Anonymous gifts are listed with an empty name.
 */
export function giftArrives(
  name: string,
  amount: number,
  list: List = 'myDonors',
): () => Promise<true | undefined> {
  const before = listed.get(list)
  const isSame = (gift: Gift) =>
    withoutSpareBlanks(gift.name ?? '') === withoutSpareBlanks(name) &&
    Number(gift.amount) === amount
  const count = (gifts: Gift[]) => gifts.filter(isSame).length
  return async () => {
    const [known, now] = [await before, await load(list)]
    return (known && now && count(now) > count(known)) || undefined
  }
}
