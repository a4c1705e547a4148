/*
 * Defines the drawn icons of the message pages by file path.
 */
import { dish, tile, type Pictures } from '../../pictures/drawings'

/**
 * The inbox builds the messages/ paths from the picture names in its businesses list, so a renamed
 * key must change there too.
 */
export const pictures: Pictures = {
  'nodataImg/The_system_informs.png': tile('bell', 'teal', 48),
  'nodataImg/The_interactive_message.png': tile('message-circle', 'blue', 48),
  'nodataImg/Active_message.png': tile('gift', 'orange', 48),
  'nodataImg/Mall_news.png': tile('store', 'violet', 48),
  'messages/membership.png': dish('crown', 'orange'),
  'messages/experts.png': dish('speech-balloon', 'blue'),
  'messages/plantings.png': dish('seedling', 'green'),
  'messages/stations.png': dish('satellite-antenna', 'teal'),
  'messages/promotion.png': dish('red-envelope', 'red'),
}
