// Notification tones, played on synthetic bells.
const call = [[0, 'G5'], [0.14, 'C6'], [0.28, 'E6'], [0.42, 'G6', 0.9], [0.7, 'E6', 0.8], [0.84, 'G6', 0.9]]

export default {
  // A customer calls for a service: a phrase that plays three times.
  'static/audio/callout.mp3': {
    seconds: 5,
    notes: [0, 1.5, 3].flatMap(start => call.map(([at, ...note]) => [start + at, ...note])),
  },
  // An order has changed: one short chime.
  'static/audio/order.mp3': { seconds: 1.4, notes: [[0, 'E6'], [0.13, 'A6', 0.9]] },
}
