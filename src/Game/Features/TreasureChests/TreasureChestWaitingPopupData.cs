using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>A full treasure chest that the player is about to open.</summary>
public sealed class TreasureChestWaitingPopupData(VOTreasureChestTemplate template, TreasureChestModule chest) : BaseNotificationData
{
    public VOTreasureChestTemplate Template => template;
    public TreasureChestModule Chest => chest;
    public override WindowMode WindowMode => WindowMode.ShowOverlay;

    /// <summary>The wheel has to be turned.</summary>
    public override bool MayUseCloseButton { get; set; }

    public override bool Equals(INotificationData other) => other is TreasureChestWaitingPopupData { Chest: var same } && same == chest;
}
