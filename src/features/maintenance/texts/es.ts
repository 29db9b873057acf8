import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  maintenanceTitle: 'Mantenimiento',
  currentRequests: 'Solicitudes actuales',
  pastRequests: 'Solicitudes anteriores',
  noCurrentRequests: 'No hay solicitudes actuales',
  noPastRequests: 'No hay solicitudes anteriores',
  submittedSnackbar: 'Solicitud de mantenimiento enviada',
  firstTimeMaintenanceRequest: {
    subtitle: 'Informa de problemas de mantenimiento y sigue su avance en línea, en un momento.',
  },
  newRequest: 'Nueva solicitud',
  newMaintenanceRequest: 'Nueva solicitud de mantenimiento',
  pmInstructions: 'Instrucciones de la administración:',
  continue: 'Continuar',
  cancel: 'Cancelar',
  statusIconLabels: {
    submitted: 'Enviada',
    assigned: 'Asignada',
    scheduled: 'Programada',
    completed: 'Terminada',
    canceled: 'Cancelada',
  },
  statusBadges: {
    Received: 'Recibida',
    'Set to Waiting': 'En espera',
    'Technician Contacted': 'Técnico avisado',
    'Technician Scheduled': 'Visita programada',
    'Technician Rescheduled': 'Visita reprogramada',
    Completed: 'Terminada',
    Canceled: 'Cancelada',
    'Cancelation Pending': 'Cancelación pendiente',
  },
  moreMenuLabel: 'Menú de opciones',
  menu: {
    cancel: 'Cancelar solicitud',
    new: 'Nueva solicitud',
  },
  maintenanceRequestOverviewTab: 'Vista general',
  maintenanceRequestMessagesTab: 'Mensajes',
  summaryTitle: 'Resumen',
  summaryRequestNumberPrefix: 'Solicitud',
  summaryButtonText: 'Ver detalles',
  statusTimelineTitle: 'Historial de estado',
  noMessages: 'No hay mensajes nuevos sobre esta solicitud',
  maintenanceRequestDetails: {
    modalTitle: 'Detalles del problema',
    submittedAtLabel: 'Enviada',
    submittedAt: '{{date}}, {{time}}',
    requestLabel: 'N.º de solicitud',
    issueTypeLabel: 'Tipo de problema',
    descriptionLabel: 'Descripción',
  },
  maintenanceRequestCancel: {
    modalTitle: 'Cancelar solicitud',
    description:
      'Revisaremos estos detalles antes de cancelar tu solicitud de mantenimiento. En algunos casos no es posible cancelarla. Si tienes preguntas, comunícate con nosotros.',
    textFieldLabel: '¿Por qué quieres cancelarla?',
    buttonLabel: 'Enviar',
    maxCharacters: 'Máximo 950 caracteres',
  },
  longDateFormat: '{{date, datetime}}',
  requestChat: {
    botName: 'Asistente digital',
    introDefaultName: 'residente',
    resident: 'Yo',
    notSent: 'Algo salió mal. Inténtalo de nuevo',
    mayHaveArrived:
      'Es posible que tu solicitud haya llegado a la administración. Búscala entre tus solicitudes, o pregúntale, antes de enviarla de nuevo.',
    intro1:
      'Hola, {{name}}. Puedo ayudarte a enviar tu solicitud. Cuéntame qué pasa, por ejemplo: «El aire acondicionado no funciona».',
    intro2: 'Si es una emergencia, comunícate directamente con la administración.',
    prediction:
      'Lo siento mucho. Para estar seguros, elige en la lista la categoría que mejor describa tu problema',
    issueSearchModalTitle: 'Elige tu problema',
    issueOtherAriaLabel: 'Otro: busca tu problema',
    issueOtherLabel: 'Otro',
    authorizedEntry: {
      questionAnythingToKnow: {
        label: '¿Hay algo que el equipo de mantenimiento deba saber para entrar en la vivienda?',
        yes: 'Sí',
        no: 'No',
      },
      questionAdditionalDetails: {
        label: 'Escribe los detalles',
      },
      questionPermissionToEnter: {
        label:
          'Para resolver el problema lo antes posible, ¿nos permites entrar en la vivienda si no hay nadie?',
        yes: 'Sí',
        no: 'No',
        entryNotNecessary: 'No hace falta entrar',
      },
    },
    preferredTime: {
      questionWhenToComeIn: {
        label: '¿Cuándo quieres que vayamos?',
        provideTimes: 'Indicar horarios preferidos',
        anyTime: 'Disponible a cualquier hora',
        urgent: 'Urgente, lo antes posible',
      },
      selectTimes: {
        label: 'Elige al menos tres horarios en los que puedas recibirnos',
        selectionCounterBadge: '{{selectionCounter}}/{{minSelectionReq}} horarios elegidos',
        moreTimesButton: 'Mostrar más horarios',
      },
    },
    preSubmit: {
      buttonLabel: 'Confirmar y enviar la solicitud',
    },
  },
};
