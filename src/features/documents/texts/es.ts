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
    requestMoveOut: 'Dejar la vivienda',
    signOffer: 'Revisa y firma una oferta de renovación',
    signOfferWithDate:
      'Revisa y firma una oferta de renovación a más tardar el {{respondByDate, datetime}}',
    signOfferWithDateAndMoveOut:
      'Revisa y firma una oferta de renovación a más tardar el {{respondByDate, datetime}} o avisa de que dejas la vivienda',
    signOfferWithMoveOut:
      'Revisa y firma una oferta de renovación o avisa de que dejas la vivienda',
    monthToMonthHeader: 'Mes a mes',
    monthToMonthSubHeader:
      '{{futureRentAmount, currency(USD)}} al mes a partir del {{startDate, datetime}}',
    monthToMonthSubHeaderWithFee:
      'Alquiler de {{futureRentAmount, currency(USD)}} + cargo de {{additionalFee, currency(USD)}} al mes a partir del {{startDate, datetime}}',
    termMonths_one: '{{count}} mes',
    termMonths_other: '{{count}} meses',
    termDays_one: '{{count}} día',
    termDays_other: '{{count}} días',
    termHeader: 'Renovación por {{term}}',
    termHeaderMonthAndDays: 'Renovación por {{months}} y {{days}}',
    termSubHeader:
      '{{futureRentAmount, currency(USD)}} al mes, {{startDate, datetime}} - {{endDate, datetime}}',
    closeRenewalOffersAria: 'cerrar',
    signingNotification:
      'Firmaste tu renovación. Recibirás un correo electrónico cuando todas las partes hayan firmado.',
  },
};
