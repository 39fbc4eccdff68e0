import { all } from '../core/drawing'

const films = () => all('#base-community video') as HTMLVideoElement[]

/** Pauses the other films when one is played. */
export function pauseOtherFilms({ target }: Event): void {
  for (const film of films()) if (film !== target) film.pause()
}

/** Pauses films that are scrolled out of the screen. */
export function pauseUnseenFilms(): void {
  for (const film of films()) {
    const { top, bottom } = film.getBoundingClientRect()
    if (!film.paused && (bottom < 0 || top > innerHeight)) film.pause()
  }
}
