/*
 * Shows a group of equipment as one entry with the picture and name of its first piece; a click
 * hands that piece to StartColorSelection, which opens the group's colours.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Avatars;

/// <summary>A piece of the wardrobe, whatever its colour.</summary>
public sealed class EquipmentGroupViewModel : ViewModelBehavior
{
    public Image Picture = null!;
    public Text Name = null!;

    /// <summary>The first one of its group.</summary>
    public IEquipmentTemplate? Equipment
    {
        get;
        set
        {
            field = value;
            // Null hides the entry; picture and name then stay as they were.
            Object.ActiveSelf = value is not null;
            if (value is null) return;
            Picture.ShowIcon(ProductUtils.GetProductImageName(value.ProductTemplate));
            Name.Content = value.ProductTemplate.Translation;
        }
    }

    [Operation]
    public void OnClick() => Object.Call("StartColorSelection", Equipment);
}
