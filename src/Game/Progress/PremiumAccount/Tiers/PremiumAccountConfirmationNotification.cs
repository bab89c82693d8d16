/*
 * Fills the popup for a change of tier: key images for the old and new tier, a warning, and a
 * price button that passes the popup on to OnConfirm.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>Asks whether the player wants another tier, with the price on the button.</summary>
public sealed class PremiumAccountConfirmationNotification : AbstractNotification<PremiumAccountConfirmationNotificationData>
{
    public Text Warning = null!;
    public SceneObject WarningBase = null!, OldBase = null!;
    public Image OldTier = null!, NewTier = null!;

    protected override void ProcessData(PremiumAccountConfirmationNotificationData data)
    {
        OldBase.ActiveSelf = data.OldTier is not null;
        // The 0 only fills the image when there is no old tier; its base is hidden then.
        OldTier.ShowKey(data.OldTier ?? 0);
        NewTier.ShowKey(data.NewTier);
        Warning.Content = data.WarningText;
        WarningBase.ActiveSelf = !string.IsNullOrWhiteSpace(data.WarningText);
        AddButtons([new PriceNotificationButton(data.Price, (popup, _) => data.OnConfirm?.Invoke(popup))]);
    }
}
