// What each room brings to the demo platform: a new file of replies needs its line here, no more.
export { account } from './account'
export { activity } from './activity'
export { fundraising } from './fundraising'
export { home } from './home'
export { pages } from './pages'
export { photos } from './photos'
export { sharing } from './sharing'
export { shell } from './shell'
