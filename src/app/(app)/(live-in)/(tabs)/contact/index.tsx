export { ContactRoute as default } from '@/features/contact/contact-route';
