using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>Asks whether a tier is to take the place of another, with the price on the button.</summary>
public sealed class PremiumAccountConfirmationNotification : AbstractNotification<PremiumAccountConfirmationNotificationData>
{
    public Text Warning = null!;
    public SceneObject WarningBase = null!;
    public Image OldTier = null!, NewTier = null!;

    protected override void ProcessData(PremiumAccountConfirmationNotificationData data)
    {
        OldTier.ShowKey(data.OldTier);
        NewTier.ShowKey(data.NewTier);
        Warning.Content = data.WarningText;
        WarningBase.ActiveSelf = !string.IsNullOrWhiteSpace(data.WarningText);
        AddButtons([new PriceNotificationButton(data.Price, (popup, _) => data.OnConfirm?.Invoke(popup))]);
    }
}
