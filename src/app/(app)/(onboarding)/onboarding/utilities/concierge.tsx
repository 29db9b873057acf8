export { ConciergeScheduleScreen as default } from '@/features/utilities/concierge/concierge-schedule-screen';
