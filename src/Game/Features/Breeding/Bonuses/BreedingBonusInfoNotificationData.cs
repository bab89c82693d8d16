using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Breeding.Bonuses;

/// <summary>The popup is to tell what helps pairs at present.</summary>
public sealed class BreedingBonusInfoNotificationData : BaseNotificationData
{
    public override PopupFlag AdditionalFlags { get; set; } = PopupFlag.StackPopup;
    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
