import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  moveOut: {
    title: 'Dejar la vivienda',
    success:
      'Se envió tu solicitud para dejar la vivienda. En breve recibirás un correo electrónico de confirmación.',
    genericErrorMessage: 'Hubo un problema inesperado.',
    validations: {
      required: 'Obligatorio',
      long: 'Demasiado largo',
      short: 'Demasiado corto',
      invalid: 'No es un número válido',
      accountNumberMismatch: 'Los números de cuenta no coinciden',
    },
    router: {
      back: 'Atrás',
      continue: 'Continuar',
      submit: 'Enviar',
    },
    details: {
      title: 'Fecha de salida',
      description: '¿Qué día quieres dejar la vivienda y por qué motivo?',
      dateRequest: 'Fecha de salida deseada',
      dateApproval: 'Mes/día/año. La administración debe aprobar esta fecha',
      requestReason: 'Motivo de la salida',
    },
    forwardingAddress: {
      title: 'Tu nueva dirección',
      prompt: '¿Sabes ya a dónde hay que reenviar tu correo?',
      yes: 'Sí',
      no: 'No',
      address1: 'Dirección 1',
      address2: 'Dirección 2',
      city: 'Ciudad',
      state: 'Estado',
      postalCode: 'Código postal',
      country: 'País',
    },
    securityDepositRefund: {
      title: 'Devolución del depósito de garantía',
      description: 'Si te corresponde, ¿cómo quieres recibir tu depósito de garantía?',
      note: 'La administración determinará la devolución de tu depósito de garantía de acuerdo con los términos de tu contrato.',
      methods: {
        savedBankAccount: {
          title: 'Depositar en la cuenta bancaria guardada',
          description: 'Tu depósito se enviará a tu cuenta terminada en {{last4}}.',
        },
        newBankAccount: {
          title: 'Agregar una cuenta bancaria nueva',
          description: 'Escribe los datos de la cuenta para el depósito directo.',
        },
        paperCheck: {
          title: 'Cheque en papel',
          description: 'Acuerda con la administración la devolución de tu depósito de garantía.',
        },
      },
      newBankAccountInfo: {
        ownershipType: {
          label: 'Esta cuenta es:',
          personal: 'Personal',
          business: 'De empresa',
        },
        routingNumber: 'Número de ruta',
        accountNumber: 'Número de cuenta',
        confirmAccountNumber: 'Confirma el número de cuenta',
        firstName: 'Nombre',
        lastName: 'Apellido',
        companyName: 'Nombre de la empresa',
        accountType: {
          label: 'Tipo de cuenta',
          checking: 'Cuenta corriente',
          savings: 'Cuenta de ahorros',
        },
      },
    },
    confirmation: {
      title: 'Revisión',
      moveOutDate: 'Fecha de salida deseada',
      moveOutReason: 'Motivo de la salida',
      forwardingAddress: 'Tu nueva dirección',
      securityDepositReturn: 'Devolución del depósito de garantía',
      directDepositAccount: 'Depósito directo en la cuenta terminada en •{{last4}}',
      confirmationSent: 'También se enviará una confirmación a {{emailAddress}}',
      error: 'Hubo un error al enviar tu solicitud.',
      mayHaveArrived:
        'Es posible que tu solicitud haya llegado a la administración. Busca el correo de confirmación, o pregúntale, antes de enviarla de nuevo.',
      bankAccountAuthorizationConfirmation:
        'Al presionar "Enviar" abajo: (1) elijo que mi depósito de garantía se me devuelva por depósito directo; (2) autorizo a la administración de mi propiedad a depositar los fondos que se me deban en la cuenta bancaria indicada arriba (la "Cuenta"); (3) certifico que los datos de la Cuenta son completos y correctos; (4) certifico que estoy debidamente autorizado para recibir fondos en la Cuenta; y (5) elijo recibir por correo electrónico la carta de liquidación de mi depósito.',
    },
  },
};
