import { all, draw } from '../core/drawing'
import { PL } from '../core/pl'
import { address, dropOlderAnswers, type ServerReply } from '../core/server/request'
import { save, toPlatform } from '../core/server/save'
import { textOf } from '../core/texts/text'
import { loadStories, storyList } from './stories-card'
import { likes, type Story, storyOf } from './story'

// On home, in the list of stories, and on a story's own page. Odd, but kept: the list reports the action "home".
export const likeUnlikeStoryHome = (id: number): Promise<void> => likeStory(id, 'home', 'stories')
export const likeUnlikeStoryStories = (id: number): Promise<void> =>
  likeStory(id, 'stories', 'home')
export const likeUnlikeStory = (id: number): Promise<void> => likeStory(id, 'stories', 'page')

/** All like buttons of a story, which may be on home, in the list and on its own page. */
const heartsOf = ({ id }: Story) => all(`[data-story="${id}"]`)

/** Likes a story, or takes the like back. `report` is the analytics category and action. */
async function likeStory(id: number, ...report: [string, string]): Promise<void> {
  const story = storyOf(id)
  if (!story) return
  const name = textOf(story.title)
  PL.gaTrackEvent(...report, `${name} like`)
  const like = story.liked == null
  const { outcome, isTaken, reply } = await save<ServerReply & { count?: number }>({
    name,
    from: heartsOf(story),
    send: toPlatform(address('likeUnlikeStory', { story_id: story.id, like }), {
      isTaken: (reply) => reply?.status === 'success',
    }),
  })
  if (outcome === 'dropped') return
  // A list requested before the like would show the former state. After a failure, a new list shows the true one.
  if (isTaken) {
    dropOlderAnswers(storyList)
    const change = { liked: like ? 1 : null, heart_count: reply?.count }
    // The list may have the story twice; the second one's former likes would be drawn over the new ones.
    for (const one of PL.stories) if (one.id === id) Object.assign(one, change)
  } else await loadStories()
  // A new list can have changed the likes of the other stories, too.
  PL.stories.forEach(showLikes)
}

function showLikes(story: Story): void {
  for (const heart of heartsOf(story)) heart.ariaPressed = String(story.liked != null)
  draw(heartsOf(story), likes(story))
}
