/*
 * Hands over the stack itself, not a copy, so the popup sees its current count whenever it reads
 * it again.
 */
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <summary>A stack of parts to look at.</summary>
public sealed class ConvertibleDetailNotificationData(IUserProduct product) : BaseNotificationData
{
    public IUserProduct Product => product;

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
