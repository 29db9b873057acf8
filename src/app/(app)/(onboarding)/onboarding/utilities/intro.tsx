export { ConciergeIntroScreen as default } from '@/features/utilities/concierge/concierge-intro-screen';
