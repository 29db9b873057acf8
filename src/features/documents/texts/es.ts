import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  documentsTitle: 'Documentos',
  renewals: {
    offerIsReady: 'Tu oferta de renovación está lista',
    respondBy: 'Revísala y fírmala a más tardar el {{respondByDate, datetime}}',
    viewOffer: 'Ver oferta',
    reviewLater: 'Revisar más tarde',
    offersTitle: 'Ofertas de renovación',
    requestMoveOut: 'Solicitar la mudanza',
    signOffer: 'Revisa y firma una oferta de renovación',
    signOfferWithDate:
      'Revisa y firma una oferta de renovación a más tardar el {{respondByDate, datetime}}',
    signOfferWithDateAndMoveOut:
      'Revisa y firma una oferta de renovación a más tardar el {{respondByDate, datetime}} o solicita la mudanza',
    signOfferWithMoveOut: 'Revisa y firma una oferta de renovación o solicita la mudanza',
    monthToMonthHeader: 'Mes a mes',
    monthToMonthSubHeader:
      '{{futureRentAmount, currency(USD)}} al mes a partir del {{startDate, datetime}}',
    monthToMonthSubHeaderWithFee:
      'Renta de {{futureRentAmount, currency(USD)}} + cargo de {{additionalFee, currency(USD)}} al mes a partir del {{startDate, datetime}}',
    termHeaderMonths: 'Renovación por {{months}} meses',
    termHeaderDays: 'Renovación por {{days}} días',
    termHeaderMonthAndDays: 'Renovación por {{months}} meses y {{days}} días',
    termSubHeader:
      '{{futureRentAmount, currency(USD)}} al mes, {{startDate, datetime}} - {{endDate, datetime}}',
    closeRenewalOffersAria: 'cerrar',
    signingNotification:
      'Firmaste tu renovación. Recibirás un correo electrónico cuando todas las partes hayan firmado.',
  },
};
