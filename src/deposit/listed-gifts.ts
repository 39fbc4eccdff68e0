import { untilEnd } from '../core/period'
import { address, fetchReply } from '../core/server/request'

type Gift = { name?: string | null; amount: number | string }

/** The participant's own gifts, and those of their team. */
type List = 'myDonors' | 'teamDonors'

const load = async (list: List) => {
  const reading = fetchReply<{ data?: { donors?: Gift[] } }>(address(list), { silent: true })
  return (await reading).reply?.data?.donors
}

const listed = new Map<List, ReturnType<typeof load>>()

/** Before a gift is entered: later, one more of its kind on its list is that gift. */
export function noteGifts(...lists: List[]): void {
  listed.clear()
  for (const list of lists) listed.set(list, load(list))
  untilEnd(() => listed.clear())
}

/** Keyboards of phones leave a blank behind each name. */
const withoutSpareBlanks = (name: string) => name.trim().replace(/\s+/g, ' ')

/** Looks whether a gift has come since. A list that lacks it proves nothing: it may be slow. */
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
