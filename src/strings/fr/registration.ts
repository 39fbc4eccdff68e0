import type { registration as english } from '../en/registration'

export const registration: Record<keyof typeof english, string> = {
  login_register_now: 'Inscrivez-vous maintenant',
  register_back_arrow_text: 'Retour',
  registration_zip_form_title: 'Souhaitez-vous vous inscrire à :',
  registration_zip_other_zip: 'Autres événements près de',
  registration_other_events: 'Autres événements',
  registration_zip_other_zip_search: "Trouvez un événement près d'un autre code postal :",
  registration_zip_other_zip_search_box: 'Entrez le code postal',
  registration_zip_other_zip_search_label: 'Rechercher',
  registration_view_all_events: 'Voir tous les événements',
  registration_zip_no_events:
    "Aucun événement n'a été trouvé près de ce code postal. Veuillez réessayer.",
  registration_no_events: "Aucun événement n'a été trouvé. Veuillez réessayer.",
  registration_info_description:
    "S'il s'agit de votre premier événement avec nous, votre inscription créera un compte. Si vous avez déjà participé à l'une de nos collectes de fonds, veuillez vous connecter à votre compte existant pour terminer votre inscription.",
  registration_info_create_account_and_register_button: "Créer un compte et s'inscrire",
  registration_info_login_and_register_button: "Se connecter et s'inscrire",
  registration_form_title: 'Vous vous inscrivez à :',
  registration_form_first_name: 'Prénom',
  registration_form_last_name: 'Nom de famille',
  registration_form_email: 'Adresse courriel',
  registration_form_country: 'Pays',
  registration_form_street: 'Adresse',
  registration_form_city: 'Ville',
  registration_form_state: 'Province ou État',
  registration_form_zip: 'Code postal',
  registration_form_username: "Nom d'utilisateur",
  registration_form_password: 'Mot de passe',
  registration_form_family_member_text:
    "Êtes-vous un patient de Kylmar ou un membre de la famille immédiate d'un patient ?",
  registration_form_accept_checkbox:
    'Je reconnais avoir lu et compris les conditions générales et je les accepte volontairement',
  registration_button: "S'inscrire",
  registration_form_validation_text: 'Veuillez saisir le champ requis.',
  registration_login_form_title: 'Vous vous inscrivez pour amasser des fonds pour :',
  registration_login_form_subtext: 'Connectez-vous à votre compte de collecte de fonds.',
  registration_login_form_username: "Nom d'utilisateur",
  registration_login_form_password: 'Mot de passe',
  registration_login_form_username_validation: "Le nom d'utilisateur est nécessaire",
  registration_login_form_password_validation: 'Mot de passe requis',
  registration_login_form_button: 'Connexion',
}
