/*
 * Tests the mappings between languages, cultures and the codes that different services expect. One
 * language can have up to three codes: a general one, one for the portal and one of the helper's
 * own. Lookups that find nothing fall back to English, so a missing entry shows as EN and not as
 * an exception.
 */
using System.Globalization;
using Halvorn.Engine.Device;
using Marvet.Languages;
using Marvet.Utility;
using static Halvorn.Engine.Device.SystemLanguage;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class LanguagesTests
{
    /// <summary>
    /// Danish is DA in general but DK for the other two, and Portuguese is BR just in the last
    /// column. Hindi and Unknown have no entry.
    /// </summary>
    [Theory]
    [InlineData(German, "DE", "DE", "DE")]
    [InlineData(Portuguese, "PT", "PT", "BR")]
    [InlineData(Korean, "KO", "KO", "KR")]
    [InlineData(Danish, "DA", "DK", "DK")]
    [InlineData(Arabic, "AR", "AE", "AR")]
    [InlineData(Hebrew, "IW", "IW", "IW")]
    [InlineData(Hindi, "EN", "EN", "EN")]
    [InlineData(Unknown, "EN", "EN", "EN")]
    public void Languages_have_codes_that_differ_on_the_portal(SystemLanguage language, string code, string portal, string own)
    {
        Assert.Equal((code, portal), (LanguageHelper.GetLanguageCode(language), LanguageHelper.GetLanguageCodeForPortal(language)));
        Assert.Equal(own, MarvetLanguageHelper.GetLanguageCode(language));
    }

    /// <summary>
    /// More codes are read than are written: both br and pt lead to Portuguese, though the way back
    /// gives BR. Upper and lower case are both accepted.
    /// </summary>
    [Theory]
    [InlineData("zh", Chinese)]
    [InlineData("EN", English)]
    [InlineData("", English)]
    [InlineData("xx", English)]
    [InlineData("br", Portuguese)]
    [InlineData("pt", Portuguese)]
    [InlineData("vn", Vietnamese)]
    [InlineData("vi", Vietnamese)]
    public void Codes_lead_back_to_languages(string code, SystemLanguage language) =>
        Assert.Equal(language, MarvetLanguageHelper.GetSystemLanguageForCode(code));

    /// <summary>
    /// The region plays no part, so de-CH is German. The portal code is narrower here than in the
    /// plain mapping: Hebrew has the code IW there, but a device set to it gets EN. Farsi keeps its
    /// name though its code falls back.
    /// </summary>
    [Theory]
    [InlineData("de-CH", "DE", "DE", "German")]
    [InlineData("pt-PT", "BR", "EN", "Portuguese")]
    [InlineData("da", "DK", "DK", "Danish")]
    [InlineData("he", "IW", "EN", "Hebrew")]
    [InlineData("fa-IR", "EN", "EN", "Farsi")]
    public void The_device_speaks_the_language_of_its_player(string culture, string code, string portal, string name)
    {
        // The language is set on the stage's machine before the helpers are asked, as they take no
        // culture themselves.
        new Stage().World.System<Machine>().Language = CultureInfo.GetCultureInfo(culture);
        Assert.Equal((code, portal), (MarvetLanguageHelper.GetSystemLanguageCode(), MarvetLanguageHelper.GetValidPortalLanguageCode()));
        Assert.Equal(name, MarvetLanguageTool.systemLanguage);
    }

    [Fact]
    public void Names_and_codes_of_cultures()
    {
        string[] codes = ["de-DE", "sr", "lt", "es"], names = ["english", "Azeri", "Norwegian", "Elvish"];
        Assert.Equal(["German", "English", "Azeri", "Spanish"], codes.Select(MarvetLanguageTool.GetLanguageByCode));
        Assert.Equal(["EN", "CY", "NB", "EN"], names.Select(MarvetLanguageTool.GetCodeByLanguage));
        // Steam's own name for the language is "koreana"; the usual English name isn't recognised
        // and falls back.
        Assert.Equal(("KO", "EN"), (LanguageHelper.GetSteamLanguageCode("koreana"), LanguageHelper.GetSteamLanguageCode("Korean")));
        Assert.Equal("de", LanguageHelper.GetDefaultCultureInfo(German)!.TwoLetterISOLanguageName);
    }
}
