import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  welcome: {
    title: '¡Te damos la bienvenida a {{portfolioName}}!',
    body1: 'El lugar es tuyo',
    body2:
      'Tu espacio está casi listo. Completa las tareas de mudanza para que todo salga sin contratiempos.',
    getStarted: 'Comenzar',
  },
  onboardingHub: {
    title: 'Preparemos tu mudanza',
    subtitle: 'Completa estas tareas para mudarte sin contratiempos',
    loading: 'Tareas de mudanza',
    waitingForStepsBanner:
      'Por ahora no tienes nada pendiente. Te avisaremos cuando haya nuevas tareas.',
    leaseCanceledWarning: 'Este contrato fue cancelado y ya no se puede ver',
    rbpErrorMessage: 'Algo salió mal. Vuelve a revisar tus beneficios y responsabilidades.',
    rbpLoading: 'Guardando tu selección...',
    rbpConfirmedSnackbar: '¡Todo listo! Te avisaremos cuando tu contrato esté listo.',
    securityDepositErrorMessage:
      'No se pueden mostrar todos los cargos por un problema de red. Vuelve a intentarlo más tarde.',
    utilityConciergeCallScheduledSnackbar: 'Tu llamada quedó programada.',
    complete: 'Finalizar la mudanza',
    skip: 'Omitir',
    skipDialogHeaderTitle: '¿Seguro que quieres omitir tus tareas de mudanza?',
    skipDialogDescription: 'Si completas tus tareas, la mudanza saldrá sin contratiempos.',
    continueAndSkip: 'Continuar y omitir',
    goBack: 'Volver',
    settings: 'Configuración',
    closeOnboardingHubSettingsAria: 'cerrar',
    termsOfService: 'Términos del servicio',
    privacyNotice: 'Aviso de privacidad',
    logout: 'Cerrar sesión',
    corvantaCopyright: '© {{year}} Corvanta, Inc.',
  },
  onboardingHubCard: {
    LeaseAgreement: 'Firma tu contrato',
    Documents: 'Firma los documentos',
    Rbp: 'Revisa beneficios y responsabilidades',
    SecurityDeposit: 'Revisa los cargos de mudanza',
    SecurityDepositPayment: 'Paga los cargos de mudanza',
    RentersInsurance: {
      doesRequireProof: {
        title: 'Confirma la cobertura del seguro',
        inProgress: {
          status: {
            noPolicyOnFile: 'No hay ninguna póliza registrada',
            policyIssueFound: 'Hay un problema con la póliza',
            policyUnderReview: 'Póliza en revisión',
            coverageNeededFromOthers: 'Falta la cobertura de otras personas',
          },
        },
        complete: { status: 'Póliza confirmada' },
      },
      doesNotRequireProof: { title: 'Revisa las opciones de seguro' },
      leaseEnabled: { title: 'Revisa la cobertura del seguro' },
    },
    UtilitySetup: 'Confirma los servicios públicos',
    UtilitySetupConcierge: 'Configura los servicios públicos',
    DisabledLeaseAgreement: {
      title: 'Firma tu contrato',
      status: 'Esperando al administrador de la propiedad',
    },
  },
  tasksComplete: {
    title: 'Te damos la bienvenida a casa',
    subtitle:
      'Tu espacio está listo. Gestiona pagos, solicita mantenimiento, consulta documentos, comunícate con el administrador de la propiedad y más, todo en un solo lugar.',
    continue: 'Ir a casa',
  },
};
