/*
 * Turns a bonus into a line with its text and two icons. Null hides the line and returns before
 * the widgets are filled, which lets the list pad a page with blank entries.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Breeding.Bonuses;

/// <summary>A line about something that helps pairs.</summary>
public sealed class BreedingBonusInfoItemViewModel : ViewModelBehavior
{
    public Element Line = null!;
    public Image Source = null!, Icon = null!;
    public Text InfoText = null!;

    /// <summary>None leaves its place empty.</summary>
    public BreedingBonus? Data
    {
        set
        {
            Line.Object.ActiveSelf = value is not null;
            if (value is null) return;
            InfoText.Content = value.Text;
            Icon.ShowIcon(value.Icon);
            Source.ShowIcon(value.Source);
        }
    }
}
