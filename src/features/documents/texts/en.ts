export const en = {
  documentsTitle: 'Documents',
  renewals: {
    offerIsReady: 'Your lease renewal offer is ready',
    respondBy: 'Review and sign by {{respondByDate, datetime}}',
    viewOffer: 'View offer',
    reviewLater: 'Review later',
    offersTitle: 'Renewal offers',
    requestMoveOut: 'Request to move out',
    signOffer: 'Review and sign one renewal offer',
    signOfferWithDate: 'Review and sign one renewal offer by {{respondByDate, datetime}}',
    signOfferWithDateAndMoveOut:
      'Review and sign one renewal offer by {{respondByDate, datetime}} or request to move out',
    signOfferWithMoveOut: 'Review and sign one renewal offer or request to move out',
    monthToMonthHeader: 'Month-to-month',
    monthToMonthSubHeader:
      '{{futureRentAmount, currency(USD)}} / month starting {{startDate, datetime}}',
    monthToMonthSubHeaderWithFee:
      '{{futureRentAmount, currency(USD)}} rent + {{additionalFee, currency(USD)}} fee / month starting {{startDate, datetime}}',
    termMonths_one: '{{count}} Month',
    termMonths_other: '{{count}} Month',
    termDays_one: '{{count}} Day',
    termDays_other: '{{count}} Day',
    termHeader: '{{term}} renewal',
    termHeaderMonthAndDays: '{{months}} {{days}} renewal',
    termSubHeader:
      '{{futureRentAmount, currency(USD)}} / month from {{startDate, datetime}} - {{endDate, datetime}}',
    closeRenewalOffersAria: 'close',
    signingNotification:
      "Your renewal has been signed. You'll receive an email when all parties have signed.",
  },
} as const;
