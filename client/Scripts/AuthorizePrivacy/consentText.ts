/*
 * Builds the markup of both consent texts, which differ only in the words before and after the
 * same three links.
 */
import { markup, type Markup } from "engine";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";

export enum ECustomPrivacyTextType {
  Authorize = 1,
  /** After a refusal. */
  Reconfirm,
}

/**
 * The Record type demands a pair for every text type, so a new one without its words does not
 * compile.
 */
const texts: Record<ECustomPrivacyTextType, [before: string, after: string]> = {
  [ECustomPrivacyTextType.Authorize]: [
    "在您使用我们的服务前，请仔细阅读",
    "。如您同意该内容，请点击“同意”开始使用本小程序",
  ],
  [ECustomPrivacyTextType.Reconfirm]: [
    "根据相关规定，您需同意",
    "我们才能为您服务，我们将保护您的隐私安全。若您仍不同意，很遗憾我们将无法继续为您提供服务",
  ],
};

/** Each link calls the method of `UiPrivacyRichText` that it names. */
const [guide, policy, terms] = [
  link(`《${DisplayNames.product}隐私保护指引》`, "showWxPrivacy"),
  link("《隐私政策》", "showPolicy"),
  link("《用户协议》", "showTermsService"),
];

export function consentText(type: ECustomPrivacyTextType): Markup {
  const [before, after] = texts[type];
  return markup`<color=#333333>${before}<color=#6658E3>${guide}、${policy}、${terms}</color>${after}</color>`;
}

/**
 * Stays a function declaration: the links above are built before this line is reached.
 */
function link(title: string, method: string): Markup {
  return markup`<on click='${method}'>${title}</on>`;
}
