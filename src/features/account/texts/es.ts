import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  missingKeycloakAccountPage:
    'No se pudo obtener la configuración de correo electrónico y seguridad. Inténtalo de nuevo más tarde.',
  wallet: 'Billetera',
  emailAndSecurity: 'Correo electrónico y seguridad',
  main: {
    feedback: 'Comentarios',
    help: 'Ayuda',
    policies: 'Políticas de Hearthlane',
    logout: 'Cerrar sesión',
  },
  notifications: {
    pageTitle: 'Preferencias de notificaciones',
    selections: { email: 'Correo electrónico', none: 'Ninguno seleccionado' },
    paymentReminders: {
      pageTitle: 'Recordatorios de pago',
      headerDescription:
        'Los recordatorios de pago se envían una vez al mes y llegan el día 1 o poco antes.',
      emailLabel: 'Correo electrónico',
      buttonLabel: 'Listo',
      updateError: 'No se pudo cambiar tu preferencia. Inténtalo de nuevo más tarde.',
      genericError:
        'No se pudieron obtener los ajustes de los recordatorios de pago. Inténtalo de nuevo más tarde.',
    },
  },
  policiesPage: {
    terms: 'Términos del servicio',
    privacy: 'Aviso de privacidad',
    licenses: 'Licencias',
  },
  propertyDetails: 'Datos de la propiedad',
  propertyDetailsSubheader: 'Dirección postal, vehículos y más',
  mailingAddress: 'Dirección postal',
  vehicle: 'Vehículo',
  vehicles: 'Vehículos',
  newVehicle: 'Nuevo vehículo',
  save: 'Guardar',
  label: {
    name: 'Nombre',
    relationship: 'Relación',
    contactInfo: 'Información de contacto',
    address: 'Dirección',
    phoneNumber: 'Número de teléfono',
    email: 'Correo electrónico',
    make: 'Marca',
    model: 'Modelo',
    color: 'Color',
    plate: 'Placa',
    year: 'Año',
    permitNumber: 'Número de permiso',
    defaultVehicle: 'Vehículo {{index}}',
  },
  noEditDisclaimer: {
    text: 'Para cambiar tus datos, comunícate con {{portfolioName}}',
    noPortfolioName: 'la empresa que administra tu propiedad',
  },
  addressPage: {
    label: {
      address1: 'Dirección 1',
      address2: 'Dirección 2',
      city: 'Ciudad',
      state: 'Estado/Provincia',
      zipCode: 'Código postal',
      country: 'País',
    },
    formUnitAddress: 'Dirección postal de {{unitAddress}}',
    validations: { required: 'Este campo es obligatorio.' },
    genericError: 'Algo salió mal. Inténtalo de nuevo.',
    snackbar: 'Dirección guardada',
  },
  phoneNumberPage: {
    validations: {
      required: 'Este campo es obligatorio.',
      noLetters: 'No puede contener letras.',
    },
    genericError: 'Algo salió mal. Inténtalo de nuevo.',
    snackbar: 'Número de teléfono guardado',
  },
  emergencyContactPage: {
    emergencyContact: 'Contacto de emergencia',
    save: 'Guardar',
    validations: { required: 'Este campo es obligatorio.' },
    genericError: 'Algo salió mal. Inténtalo de nuevo.',
    snackbar: 'Contacto de emergencia guardado',
  },
  vehiclesPage: {
    createTitle: 'Agregar un vehículo',
    createButtonLabel: 'Guardar',
    validations: {
      required: 'Este campo es obligatorio.',
      yearBetween: 'El año debe estar entre 1900 y {{maxYear}}.',
    },
    genericError: 'Algo salió mal. Inténtalo de nuevo.',
    snackbar: 'Vehículo guardado',
    snackbarAction: 'Agregar otro',
    vehiclesMenuAriaLabel: 'Menú de vehículos',
    openMenuAriaLabel: 'Abrir el menú de vehículos',
  },
};
