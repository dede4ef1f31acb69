import { useSelector } from 'react-redux';
import { BirthDateInput } from '@/components/kit/BirthDateInput/BirthDateInput';
import { Form } from '@/components/kit/Form/Form';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { selectPersonalDataState } from '@/state/personalData/personalDataSelectors';
import { selectUserIsSocia, selectUserPersonalData } from '@/state/user/userSelectors';
import { removeCountryNumber } from '@/utils/phoneNumbers';
import { Status } from '@/utils/status';
import { useSheet } from '@/utils/useSheet';
import { UpdatePasswordModal } from './UpdatePasswordModal';

/** Her data as they are; only the password can be changed here. */
export const PersonalDataForm = () => {
  const isSocia = useSelector(selectUserIsSocia);
  const { status } = useSelector(selectPersonalDataState);
  const data = useSelector(selectUserPersonalData);
  const passwordSheet = useSheet();

  return (
    <>
      <Form disabled isLoading={status === Status.LOADING} onSubmit={() => {}}>
        <FormInput
          name="first_name"
          label="Nombre *"
          updatedValue={data?.firstName ?? ''}
          disabled
        />
        <FormInput
          name="father_last_name"
          label="Apellido paterno *"
          updatedValue={data?.fatherLastName ?? ''}
          disabled
        />
        <FormInput
          name="mother_last_name"
          label="Apellido materno *"
          updatedValue={data?.motherLastName ?? ''}
          disabled
        />
        {isSocia && (
          <BirthDateInput
            name="dob"
            label="Fecha de nacimiento *"
            defaultValue={data?.dob}
            disabled
          />
        )}
        <FormInput
          name="email"
          updatedValue={data?.email ?? ''}
          disabled
          textInputProps={{ label: 'Correo electrónico' }}
        />
        {isSocia && (
          <FormInput
            name="mobile_telephone"
            updatedValue={removeCountryNumber(data?.mobileTelephone ?? '')}
            disabled
            textInputProps={{ label: 'Número de celular' }}
          />
        )}
        <FormInput
          name="password"
          label="Crear contraseña *"
          defaultValue="********"
          secureTextEntry
          disabled
          accessoryRight={<LinkButton label="Editar" onPress={passwordSheet.open} />}
        />
      </Form>
      <UpdatePasswordModal isVisible={passwordSheet.isOpen} toggleVisible={passwordSheet.close} />
    </>
  );
};
