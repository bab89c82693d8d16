/*
 * Checks how the language service settles on a language and tells others about it. The device's
 * language counts if all registered constraints know it, otherwise English is used, and a language
 * selected through UseLanguage goes before both. Load takes the service through its start, and
 * tests register their constraints before calling it, since the choice is made from them.
 */
using System.Globalization;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Marvet.Services.Core;
using Marvet.Services.Languages;

namespace Halvorn.Tests.Publisher.Services;

[Collection(LogRecorder.Turns)]
public sealed class LanguageServiceTests
{
    private readonly Stage stage = new();
    private readonly LanguageService service = ServiceManager.Register<LanguageService>();

    [Theory]
    [InlineData("de-DE", SystemLanguage.German)]
    [InlineData("fr-FR", SystemLanguage.English)]
    public void The_device_decides_within_what_all_services_know(string device, SystemLanguage language)
    {
        using var log = new LogRecorder();
        stage.World.System<Machine>().Language = CultureInfo.GetCultureInfo(device);
        ServiceManager.Register<Consent>();
        ServiceManager.Register<Video>();
        // There is no current language before loading, and asking for it throws instead of giving
        // a default.
        Assert.Throws<InvalidOperationException>(() => service.CurrentLanguage);
        Load();
        // Consent knows German and English, Video knows French as well. Only the two in common
        // remain, so a French device gets English and a warning.
        Assert.Equal([SystemLanguage.English, SystemLanguage.German], service.SupportedLanguages.Order());
        Assert.Equal(language, service.CurrentLanguage);
        var served = language == SystemLanguage.German;
        Assert.Equal(!served, log.Has(LogType.Warning, "Language French is not supported! Defaulting to English"));
        Assert.Equal(served ? "Hallo" : "Hello", Consent.Texts.GetForCurrentLanguage());
    }

    [Fact]
    public void A_selected_language_holds_over_that_of_the_device_also_later()
    {
        var heard = new List<string>();
        service.EventLoadedLanguageData += () => heard.Add("before");
        Load();
        // This handler is added after loading and is still called at once, so late subscribers
        // need no check of their own.
        service.EventLoadedLanguageData += () => heard.Add("after");
        Assert.Equal(["before", "after"], heard);

        service.EventUsedLanguageChanged += () => heard.Add("changed");
        // Set by hand so that the next call can be seen to reset it, which marks the new choice as
        // not yet saved.
        service.Serialized = true;
        service.UseLanguage(SystemLanguage.Hindi);
        Assert.Equal((SystemLanguage.Hindi, false, "changed"), (service.CurrentLanguage, service.Serialized, heard[^1]));

        var state = service.Serialize();
        // A service on a new stage stands for the next run. It has nothing but the saved state to
        // learn of Hindi from.
        var later = new Stage().World.Create("later").Add<LanguageService>();
        later.StartRoutine(later.Initialize());
        later.Deserialize(state);
        Assert.Equal(SystemLanguage.Hindi, later.SelectedLanguage);
    }

    [Fact]
    public void A_replacement_is_applied_when_the_language_is_known_and_when_it_changes()
    {
        var sign = stage.World.Create("sign").Add<Sign>();
        stage.Frame();
        Assert.Equal(0, sign.Applied);
        Load();
        service.UseLanguage(SystemLanguage.German);
        sign.Destroy();
        stage.Frame();
        service.UseLanguage(SystemLanguage.French);
        // Loading counts once and German once. French comes after the sign is destroyed and adds
        // nothing.
        Assert.Equal(2, sign.Applied);
    }

    [Fact]
    public void Only_languages_have_a_code()
    {
        // Hindi answers with the code for English, while Unknown is refused.
        Assert.Equal(("DE", "EN"), (SystemLanguage.German.GetLanguageCode(), SystemLanguage.Hindi.GetLanguageCode()));
        Assert.Throws<ArgumentOutOfRangeException>(() => SystemLanguage.Unknown.GetLanguageCode());
    }

    /// <summary>
    /// The order matters: the initializing routine gets a frame to run, and only then is the
    /// service told that saved data has been read.
    /// </summary>
    private void Load()
    {
        service.StartRoutine(service.Initialize());
        stage.Frame();
        service.OnAllDeserialized();
    }

    private sealed class Sign : LanguageReplacement
    {
        public int Applied { get; private set; }

        public override void TryApplyReplacement() => Applied++;
    }

    private sealed class Consent : IService, ILanguageConstraint
    {
        /// <summary>
        /// German is listed twice, and the first entry wins: the test expects "Hallo".
        /// </summary>
        public static readonly LanguageAsset<string> Texts =
            new("Hello", (SystemLanguage.German, "Hallo"), (SystemLanguage.German, "never"), (SystemLanguage.English, "Hello"));

        public void GetValidLanguages(Action<IReadOnlyCollection<SystemLanguage>> onCompletion) =>
            onCompletion([.. Texts.SupportedLanguages]);
    }

    private sealed class Video : IService, ILanguageConstraint
    {
        public void GetValidLanguages(Action<IReadOnlyCollection<SystemLanguage>> onCompletion) =>
            onCompletion([SystemLanguage.German, SystemLanguage.French, SystemLanguage.English]);
    }
}
