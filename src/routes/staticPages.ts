/** The pages about the shop, as the screen that shows them is told their names. */
export const StaticPages = {
  AboutUs: 'AboutUs',
  WomenUniversity: 'WomenUniversity',
  ReturnPolicies: 'ReturnPolicies',
  TermsOfUse: 'TermsOfUse',
  NoticeOfPrivacy: 'NoticeOfPrivacy',
  HomeDelivery: 'HomeDelivery',
} as const;

export type StaticPageName = keyof typeof StaticPages;
