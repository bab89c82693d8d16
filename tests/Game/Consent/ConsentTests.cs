/*
 * Checks how stored consent is read and how the start and the popup wait for the consent dialog.
 * The first test puts a text into the preferences and asks the bridge what it makes of it. The
 * second uses a platform that does nothing until End raises one of its three events, so the test
 * decides when and how a dialog is over.
 */
using Halvorn.Engine.Device;
using Halvorn.Fennic.Integrations.Consent;
using Halvorn.Tests.Game.Ui;

namespace Halvorn.Tests.Game.Consent;

public sealed class ConsentTests : IDisposable
{
    private readonly GameScreen screen = new();
    private readonly Platform platform = new();

    [Theory]
    [InlineData(null, "DENIED DENIED DENIED DENIED", true)]
    [InlineData("""{"consentmode": {"AD_STORAGE": "GRANTED", "AD_USER_DATA": "DENIED"}, "gdprApplies": false}""", "- GRANTED DENIED -", false)]
    [InlineData("""{"consentmode": {"AD_STORAGE": "PERHAPS"}, "gdprApplies": "false"}""", "DENIED DENIED DENIED DENIED", true)]
    [InlineData("""{"consentmode": """, "DENIED DENIED DENIED DENIED", true)]
    [InlineData("[]", "DENIED DENIED DENIED DENIED", true)]
    public void Whoever_has_not_clearly_agreed_has_not_agreed(string? stored, string expected, bool eea)
    {
        // Null leaves the preference unset, which has to read like a refusal in the EEA.
        if (stored is not null) screen.World.System<Preferences>().Set(AndroidPlatformBridge.KeyConsent, stored);
        var bridge = new AndroidPlatformBridge(platform, "consent.example", "fennic");
        var consent = bridge.GetGoogleConsent();
        // A dash marks a type the result does not hold. In the second row only two types are
        // stored, so the other two show dashes; an unknown status or broken JSON gives four
        // refusals instead.
        var found = Enum.GetValues<ConsentType>().Select(type => consent.TryGetValue(type, out var status) ? $"{status}" : "-");
        Assert.Equal((expected, eea), (string.Join(' ', found), bridge.IsEea()));
    }

    [Theory]
    [InlineData("closed")]
    [InlineData("not opened")]
    [InlineData("failed")]
    public void The_start_waits_until_the_dialog_is_over_in_whatever_way(string end)
    {
        var bridge = new AndroidPlatformBridge(platform, "consent.example", "fennic");
        var start = screen.World.Routines.Start(bridge.Initialize());
        screen.Wait(1);
        // A second has passed without any event, so the start must still be waiting.
        Assert.False(start.Done);
        platform.End(end);
        // Gives the routine time to notice the event, as it goes on only when the world runs.
        screen.Wait(0.1);
        Assert.True(start.Done);

        var heard = new List<string>();
        bridge.TryShowConsentPopup(() => heard.Add("first"));
        bridge.TryShowConsentPopup(() => heard.Add("second"));
        platform.End(end);
        platform.End(end);
        // Two requests and two endings give two calls in order, so no callback is lost or heard
        // twice.
        Assert.Equal(["first", "second"], heard);
    }

    public void Dispose() => screen.Dispose();

    private sealed class Platform : IConsentPlatform
    {
        public event Action? DialogClosed, DialogNotOpened;
        public event Action<ConsentPlatformError, string>? Failed;

        public void Initialize(string host, string gameId, string productName, string languageCode) { }

        public void OpenDialogOnCheck() { }

        public void OpenDialog() { }

        public void End(string how)
        {
            switch (how)
            {
                case "closed": DialogClosed?.Invoke(); break;
                case "not opened": DialogNotOpened?.Invoke(); break;
                // Takes every other word too, so a misspelt ending counts as a failure.
                default: Failed?.Invoke(ConsentPlatformError.Timeout, "Nobody answers."); break;
            }
        }
    }
}
