import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  myWallet: {
    title: 'Billetera',
    DeleteIconAriaLabel: '¿Quitar el método de pago que termina en {{lastFour}}?',
    paymentMethodRemoved: 'Se quitó el método de pago',
    noPaymentMethods: 'Tu billetera está vacía.',
    settingsError: 'No se pudieron obtener los ajustes de tus pagos',
    methodsError: 'No se pudieron obtener tus métodos de pago',
    savedFromApplication: 'De tu solicitud de alquiler',
    bankAccount: 'Cuenta bancaria',
    bankAccountNumber: {
      personal: '{{kind}} personal, número •{{last4}}',
      business: '{{kind}} de empresa, número •{{last4}}',
    },
    accountTypes: { Checking: 'Cuenta corriente', Savings: 'Cuenta de ahorros' },
    card: { credit: '{{brand}} - Crédito', debit: '{{brand}} - Débito' },
    cardNumber: 'Tarjeta terminada en •{{last4}}',
    paymentMethodDeletionSheet: {
      removePaymentMethod: '¿Quitar el método de pago?',
      remove: 'Quitar',
      close: 'Cerrar',
      reenterInfoWarning:
        'Si quitas este método de pago, tendrás que volver a ingresar tus datos para usarlo de nuevo.',
      autopayInfoWarning:
        'Los pagos automáticos que usan este método de pago seguirán funcionando igual. Puedes cambiar tus pagos automáticos en la sección de pagos de Hearthlane.',
      errorMessage: 'Hubo un problema al quitarlo. Inténtalo de nuevo más tarde.',
    },
  },
  paymentsLoader: {
    errorAlert: {
      message: '¡Lo sentimos! Algo salió mal. Inténtalo de nuevo.',
      goBackButton: 'Volver',
    },
    loadingIndicatorAriaLabel: 'Indicador de carga de la página',
  },
  chargeDisplay: {
    chargeBalanceAllSetMessage: '¡Estás al día!',
    pastDue: 'Vencido desde el {{date}}',
    due: 'Vence el {{date}}',
    chargeDetails: 'Detalle de los cargos',
    noUpcomingChargesOrBalance: 'No hay saldo ni cargos próximos.',
    creditBalanceReminder: 'Tienes un saldo a favor de {{creditBalance}}.',
    pastDueLabel: 'Vencido',
    dueSoonLabel: 'Vence pronto',
    allSetLabel: 'Al día',
    listOfChargesAriaLabel: 'Lista de cargos',
    upcomingAutoPayment:
      'Tienes un pago automático el {{upcomingPaymentDate, datetime(month: short; day: numeric)}}.',
    upcomingScheduledPayment:
      'Pago de {{amount, currency(USD)}} programado para el {{upcomingPaymentDate, datetime(month: short; day: numeric)}}.',
    errors: {
      balanceRetrievalError: 'No se pudo obtener el saldo. Inténtalo de nuevo más tarde.',
    },
  },
  paymentsPage: {
    title: 'Pagos',
    makePayment: 'Hacer un pago',
    setUpAutopay: 'Configurar pago automático',
    paymentsDisabled:
      'No puedes hacer pagos en línea. Pregunta a la administración de tu propiedad cómo puedes pagar.',
    notInApp: {
      message:
        'La aplicación todavía no puede recibir pagos. Los pagos que ya están programados siguen según lo previsto. Para otras formas de pagar, comunícate con la administración de tu propiedad en la pestaña Contacto.',
      contact: 'Ir a Contacto',
    },
    applyForBestEgg: 'Paga en cuotas - ',
    learnMore: 'Más información',
    paymentDetails: 'Detalles de mis pagos',
    fullPaymentHistory: 'Historial de pagos completo',
    myWallet: 'Billetera',
    dueOn: 'Vence el',
    description: 'Descripción',
    amount: 'Importe',
    total: 'Total',
    creditTotal: 'Créditos y pagos anticipados',
    errors: {
      flowDataLoadingFailureError:
        'Ocurrió un error al obtener los datos de tu cuenta. Revisa tu conexión e inténtalo de nuevo.',
    },
    pendingPaymentsDialog: {
      title: 'Pago en proceso',
      body: 'Tienes un pago que está tardando más de lo normal en procesarse. Para no pagar dos veces, espera el correo de confirmación o vuelve más tarde para ver tu saldo actualizado.',
      lineItem: '•  Pago {{index}}: {{amount, currency(USD)}} el {{date}}',
      cancelButton: 'Cancelar',
      continueButton: 'Continuar',
    },
  },
  besteggUnavailableCard: {
    serviceNotAvailable: 'Este servicio ya no está disponible en tu propiedad.',
    learnMore: 'Más información',
  },
  besteggUnavailableSheet: {
    title: 'El alquiler flexible ya no está disponible',
    body: 'Para completar los pagos que te queden con Best Egg, entra en tu cuenta de alquiler flexible de Best Egg.',
    buttonText: 'Ir a la cuenta de alquiler flexible',
  },
  besteggEnrollScreen: {
    learnMore: 'Más información',
    body: 'Paga el alquiler en varias cuotas a lo largo del mes, en las fechas que elijas. Nos asociamos con Best Egg para que el alquiler no sea una preocupación. Best Egg determinará si cumples los requisitos y tu tarifa mensual.',
    breakUpPayments: 'Divide tu alquiler en pagos más pequeños y fáciles de manejar',
    noLateFees: 'Sin recargos por atraso y con menos estrés por el alquiler',
    bestEggFees: 'Suscripción mensual a Best Egg de hasta $25; cancela cuando quieras',
    apply: 'Solicitar',
    disclaimer:
      'Al tocar Solicitar, le pides a Corvanta que comparta tus datos de residente con nuestro socio Best Egg.',
    application: 'Solicitud con Best Egg',
    status: 'Alquiler en cuotas con Best Egg',
    errors: {
      beginning: 'Hubo un error al comenzar tu solicitud con Best Egg.',
      loading: 'Hubo un error al comenzar el proceso de tu solicitud de alquiler flexible.',
    },
  },
  scheduledPayments: {
    title: 'Mis pagos programados',
    noUpcomingPayments: 'No tienes pagos programados.',
    autopayFullAmount: 'Saldo completo',
    autopayNextDate: 'Pago automático, próximo: {{date, datetime(month: short; day: numeric)}}',
    oneTimeNextDate: 'Pago único el {{date, datetime(month: short; day: numeric)}}',
    unknownDate: 'día desconocido',
    amountText: '{{amount, currency(USD)}}',
    DeleteIconAriaLabel: 'Cancelar el pago: {{amount}}, {{date}}',
    upcomingPaymentsFetchError: 'Error al obtener los próximos pagos',
    detailsSheet: {
      deleteAutopay: '¿Eliminar el pago automático?',
      unexpectedError: 'Ocurrió un error inesperado',
      deletePaymentButton: 'Eliminar pago',
      fee: 'Incluye un cargo por transacción de {{fee}}',
      feeWaived: 'Incluye un cargo por transacción (por ahora no se cobra)',
      lastPaid: 'Último pago: <bold>{{date}}</bold>',
      noPaymentsMade: 'Todavía no se ha hecho ningún pago.',
      nextScheduledDates: 'Próximas 2 fechas programadas:',
      upcomingDate: '<bold>{{date}}</bold>',
      recurrenceInfo: 'Se paga automáticamente el día {{day}} de cada mes',
      autopayFullAmount: 'Saldo completo',
      paymentMethod: 'con <bold>{{paymentMethod}}</bold>',
      closeButton: 'Cerrar',
      bankAccount: {
        name: '{{kind}} {{owner}}',
        personal: 'personal',
        business: 'de empresa',
        checking: 'Cuenta corriente',
        savings: 'Cuenta de ahorros',
      },
      card: { credit: 'de crédito', debit: 'de débito' },
      scheduledPayment: {
        title: '¿Cancelar el pago programado?',
        date: 'Programado para el {{date}}',
        cancelButton: 'Cancelar pago',
      },
    },
  },
  paymentHistory: {
    paymentHistory: 'Historial de pagos',
    payments: 'Pagos',
    charges: 'Cargos',
    paid: 'Pagado el',
    paidByUser: 'por {{paidByUser}}',
    withPaymentMethod: 'con {{paymentMethod}}',
    charged: 'Cargado el',
    credited: 'Acreditado el',
    error: 'Hubo un problema inesperado.',
  },
};
