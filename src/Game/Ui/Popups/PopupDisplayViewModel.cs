/*
 * Fills one row of a popup with the icon, value and description of a PopupDisplayData, all at once
 * when Data is set.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>The row in which a popup lists a value: the content file "popups/parts/value".</summary>
public sealed class PopupDisplayViewModel : ViewModelBehavior
{
    public Image Icon = null!;
    public Text Value = null!, Description = null!;

    public PopupDisplayData? Data
    {
        get;
        // Null empties both texts and hands ShowIcon null, so a row used again keeps no old text.
        // Xp, for example, leads to Icons.XP.
        set
        {
            field = value;
            (Value.Content, Description.Content) = (value?.Value ?? "", value?.Description ?? "");
            Icon.ShowIcon(value?.ValueType switch
            {
                PopupDisplayData.ValueTypes.Money => Icons.CURRENCY_DEFAULT,
                PopupDisplayData.ValueTypes.Premium => Icons.CURRENCY_PREMIUM,
                PopupDisplayData.ValueTypes.Xp => Icons.XP,
                PopupDisplayData.ValueTypes.BreedingChance => Icons.ICON_BREEDING,
                _ => null,
            });
        }
    }
}
