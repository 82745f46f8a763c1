import { EventDetailScreen } from './EventDetailScreen';

export const eventDetailScreens = { EventDetail: { getComponent: () => EventDetailScreen } };
