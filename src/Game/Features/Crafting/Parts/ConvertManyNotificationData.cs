using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <summary>A stack of parts that makes several wholes.</summary>
public sealed class ConvertManyNotificationData(IUserProduct product) : BaseNotificationData
{
    public IUserProduct Product => product;

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
