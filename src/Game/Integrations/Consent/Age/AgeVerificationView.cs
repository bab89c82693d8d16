/*
 * Asks for the player's age once and keeps it in the Preferences. Init fills in the texts and
 * calls CheckAge, which picks question or notice from the stored age; confirming a number stores
 * it and runs the same check. With a sufficient age already stored, EventClosed is raised within
 * Init, so listeners have to subscribe before calling it.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Integrations.Consent.Age;

/// <summary>The question for the age, and the notice for those who are too young.</summary>
public sealed class AgeVerificationView : Component
{
    public Window Frame = null!;
    public SceneObject ViewQuestion = null!, ViewResponse = null!;
    public TextField InpAge = null!;
    public Text TxtDataPrivacy = null!, TxtResponse = null!;
    public Button BtnConfirmAge = null!, BtnResponseOk = null!;

    /// <summary>The player is old enough.</summary>
    public event Action? EventClosed;

    private Preferences Preferences => World.System<Preferences>();

    public void Init(LanguageEntry entry)
    {
        (Frame.Title, InpAge.Hint) = (entry.COPPAAgeLabel, entry.COPPAEnterAge);
        (TxtDataPrivacy.Content, TxtResponse.Content) = (entry.LabelInfo, entry.COPPAResponse);
        BtnConfirmAge.Label = BtnResponseOk.Label = entry.ButtonOk;
        if (entry.Font is { } font) TxtDataPrivacy.Style = TxtResponse.Style = font;
        OnAgeChanged();
        CheckAge();
    }

    [Operation]
    public void OnAgeChanged() => (BtnConfirmAge.Object.ActiveSelf, InpAge.Wrong) = (InpAge.Value != "", false);

    /// <summary>It is kept at once: whoever is too young can't try another number by starting again.</summary>
    [Operation]
    public void OnConfirmClicked()
    {
        // NumberStyles.None takes digits only, so "-5", " 12" and numbers too large for an int
        // mark the field as wrong and nothing is stored.
        InpAge.Wrong = !int.TryParse(InpAge.Value, NumberStyles.None, CultureInfo.InvariantCulture, out var age);
        if (InpAge.Wrong) return;

        Preferences.Set(SDKConsentService.KeyAge, age);
        Preferences.Save();
        CheckAge();
    }

    [Operation]
    public void OnResponseOkClicked() => World.System<Lifecycle>().Quit();

    private void CheckAge()
    {
        // An age equal to LeastAge is enough. With nothing stored the player isn't young, so the
        // question shows, but EventClosed isn't raised either.
        var young = Preferences.Has(SDKConsentService.KeyAge)
            && Preferences.Whole(SDKConsentService.KeyAge, SDKConsentService.LeastAge) < SDKConsentService.LeastAge;
        (ViewQuestion.ActiveSelf, ViewResponse.ActiveSelf) = (!young, young);
        if (young) Frame.Title = "";
        if (Preferences.Has(SDKConsentService.KeyAge) && !young) EventClosed?.Invoke();
    }
}
