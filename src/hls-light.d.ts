/** The build without captions and other sound tracks, which comes without types of its own. */
declare module 'hls.js/light' {
  export { default } from 'hls.js'
}
