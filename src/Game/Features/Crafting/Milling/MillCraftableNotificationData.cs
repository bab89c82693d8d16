using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Crafting.Milling;

/// <summary>A product of which the player may mill up to so many.</summary>
public sealed class MillCraftableNotificationData(CraftableInfo craftable, int maxAmount) : BaseNotificationData
{
    public CraftableInfo Craftable => craftable;
    public int MaxAmount => maxAmount;

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
