import { DisplayNames } from "client/Scripts/Service/DisplayNames";

export enum ECustomPrivacyTextType {
  Authorize = 1,
  /** After a refusal. */
  Reconfirm,
}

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

/** Each opens by the method of `UiPrivacyRichText` that it names. */
const links = [
  link(`《${DisplayNames.product}隐私保护指引》`, "showWxPrivacy"),
  link("《隐私政策》", "showPolicy"),
  link("《用户协议》", "showTermsService"),
];

/** As markup for a rich text. */
export function consentText(type: ECustomPrivacyTextType): string {
  const [before, after] = texts[type];
  return `<color=#333333>${before}<color=#6658E3>${links.join("、")}</color>${after}</color>`;
}

function link(title: string, method: string): string {
  return `<on click='${method}'>${title}</on>`;
}
